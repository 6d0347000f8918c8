global using QuestWin = Assets.S.play.ui.popup.quest_win.Bhv;
