global using DungeonViewWin = Assets.S.play.ui.popup.dungeon_view_win.Bhv;
