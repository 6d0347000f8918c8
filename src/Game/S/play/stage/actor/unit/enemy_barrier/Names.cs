global using EnemyBarrierBhv = Assets.S.play.stage.actor.unit.enemy_barrier.Bhv;
