global using TownWin = Assets.S.play.ui.popup.town_win.Bhv;
