global using DungeonRepeatCountWin = Assets.S.play.ui.popup.dungeon_repeat_count_win.Bhv;
