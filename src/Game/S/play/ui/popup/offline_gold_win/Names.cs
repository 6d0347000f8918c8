global using OfflineGoldWin = Assets.S.play.ui.popup.offline_gold_win.Bhv;
