global using CompanionViewWin = Assets.S.play.ui.popup.companion_view_win.Bhv;
