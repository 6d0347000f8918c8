global using TutorialCompleteConfirmWin = Assets.S.play.ui.popup.tutorial_complete_confirm_win.Bhv;
