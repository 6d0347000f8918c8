global using SkinWin = Assets.S.play.ui.popup.skin_win.Bhv;
