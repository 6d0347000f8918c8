global using ArrowWin = Assets.S.play.ui.popup.arrow_win.Bhv;
