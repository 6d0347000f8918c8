global using ReincarWin = Assets.S.play.ui.popup.reincar_win.Bhv;
