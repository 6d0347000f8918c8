global using MercenBhv = Assets.S.play.stage.actor.unit.mercen.Bhv;
