global using BowWin = Assets.S.play.ui.popup.bow_win.Bhv;
