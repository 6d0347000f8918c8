global using HeroBhv = Assets.S.play.stage.actor.unit.hero.Bhv;
