global using UnitBhv = Assets.S.play.stage.actor.unit.Bhv;
