global using DungeonListWin = Assets.S.play.ui.popup.dungeon_list_win.Bhv;
