global using PlayUi = Assets.S.play.ui.Bhv;
