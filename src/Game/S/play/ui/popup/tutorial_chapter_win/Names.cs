global using TutorialChapterWin = Assets.S.play.ui.popup.tutorial_chapter_win.Bhv;
