global using ScreenBhv = Assets.S.play.stage.screen.Bhv;
