global using PjtBhv = Assets.S.play.stage.actor.projectile.Bhv;
global using ArrowBhv = Assets.S.play.stage.actor.projectile.arrow.Bhv;
