global using CompanionSelectWin = Assets.S.play.ui.popup.companion_select_win.Bhv;
