global using SelectLevelWin = Assets.S.play.ui.popup.select_level_win.Bhv;
