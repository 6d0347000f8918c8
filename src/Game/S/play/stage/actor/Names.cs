global using ActorBhv = Assets.S.play.stage.actor.Bhv;
