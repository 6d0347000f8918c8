global using StatusWin = Assets.S.play.ui.popup.status_win.Bhv;
