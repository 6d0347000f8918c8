global using StageBhv = Assets.S.play.stage.Bhv;
