global using CompanionBhv = Assets.S.play.stage.actor.unit.companion.Bhv;
