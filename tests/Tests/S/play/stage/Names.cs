global using PlayBhv = Assets.S.play.Bhv;
global using StageBhv = Assets.S.play.stage.Bhv;
global using UnitBhv = Assets.S.play.stage.actor.unit.Bhv;
