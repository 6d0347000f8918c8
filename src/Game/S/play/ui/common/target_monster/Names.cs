global using TargetMonsterBhv = Assets.S.play.ui.common.target_monster.Bhv;
