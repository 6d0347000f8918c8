global using PlayBhv = Assets.S.play.Bhv;
