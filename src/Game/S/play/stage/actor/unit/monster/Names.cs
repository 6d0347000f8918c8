global using MonsterBhv = Assets.S.play.stage.actor.unit.monster.Bhv;
