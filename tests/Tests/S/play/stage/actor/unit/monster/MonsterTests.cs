using Assets.data.table;
using Assets.S.play.stage.actor;
using Assets.S.play.stage.actor.unit.monster;

namespace Tests.S.play.stage.actor.unit.monster;

public class MonsterTests : IDisposable
{
    readonly MonsterStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_monster_comes_fights_falls_and_goes_back_to_its_pool()
    {
        var monster = stage.normal(level: 10, grade: MonsterGrade.boss);
        var ctrl = PlayBhv.StageBhv.MonsterCtrl;
        Assert.Equal((60_000 * 6, 10 * 6), (monster.hitPoints.current, monster.ai.goldBase));
        Assert.Equal([monster], ctrl.running.items);
        Assert.Equal(1, MonsterRunningCount.runningCount);
        Assert.InRange(monster.liveBhv.Size.Y, 50, 150);                   // in units of the stage

        stage.hit(monster, 400_000);
        Assert.Equal([monster], ctrl.ending.items);
        Assert.Equal((0, 0), (MonsterRunningCount.runningCount, ctrl.running.items.Count));
        stage.seconds(0.12f);
        Assert.Equal((true, null, 0), (monster.isEmpty, monster.data, ctrl.active.items.Count));

        MonsterStage.prepare(monster, MonsterStage.Goblin, 1, MonsterGrade.normal);
        monster.toRun();
        Assert.Equal((1000, 0, 0), (monster.hitPoints.current, monster.liveBhv.SwapColor, monster.depthBias));
    }

    [Fact]
    public void Every_kind_comes_is_hurt_and_falls()
    {
        var tables = GameTableRegistry.Inst;
        var casters = tables.l010.rows.Select(row => row.monsterId).Distinct().Select(id => (MonsterObj)stage.normal(id, 100));
        var walkers = tables.l020.rows.Select(row => row.monsterId).Distinct().Select(id => (MonsterObj)stage.walker(id, 100));
        foreach (var monster in casters.Concat(walkers))
        {
            stage.seconds(1);
            stage.hit(monster, 1);
            stage.seconds(0.5f);
            stage.hit(monster, monster.hitPoints.maximum, hit => hit.setPierce(true));
            stage.seconds(2);
            Assert.True(monster.isEmpty);
        }
    }

    [Fact]
    public void A_hit_shows_until_a_moment_after_the_last_one_and_death_waits_for_it()
    {
        var monster = stage.normal(level: 10);
        monster.finishTimes.setDeadFinish(1);
        stage.hit(monster, 100);
        stage.seconds(0.15f);
        stage.hit(monster, 100);
        stage.seconds(0.15f);
        Assert.Equal(MonsterAniStateKind.damaged, monster.aniCtrl.current);
        stage.hit(monster, 100_000);
        stage.seconds(0.15f);
        Assert.Equal(MonsterAniStateKind.damaged, monster.aniCtrl.current);
        stage.seconds(0.1f);
        Assert.Equal(MonsterAniStateKind.dead, monster.aniCtrl.current);
    }

    [Fact]
    public void Slowed_frozen_and_stunned_monsters_walk_as_long_as_they_can()
    {
        var monster = stage.walker(10001, level: 200);                  // 108 units a second
        var slow = monster.slow.factors.add(0.5f);
        Assert.Equal((54, 0.5f, MonsterAniStateKind.move), (monster.moves.mainMover!.speed, monster.castSpeed.castRate, monster.aniCtrl.current));

        var frozen = monster.freeze.flags.hold();
        Assert.Equal((0, 0, MonsterAniStateKind.frozen), (monster.moves.mainMover.speed, monster.aniSpeed.spriteAnimFactors.product, monster.aniCtrl.current));
        monster.freeze.flags.release(frozen);
        monster.slow.factors.remove(slow);
        Assert.Equal(108, monster.moves.mainMover.speed);

        monster.stun.applyStun(1);
        monster.stun.applyStun(0.2f);
        Assert.Equal((5, true, MonsterAniStateKind.stun), (monster.stun.progress, monster.disable.isDisabled, monster.aniCtrl.current));
        monster.daze.applyDaze();
        var x = monster.x;
        stage.seconds(0.9f);
        Assert.Equal(x, monster.x);
        stage.seconds(0.2f);
        Assert.True(monster.x < x);
        Assert.Equal((false, true, 4), (monster.stun.active, monster.disable.isDisabled, monster.daze.total));
    }

    [Theory]
    [InlineData(ActorKind.hero, 0, 7)]
    [InlineData(ActorKind.hero, 1000, 35)]
    [InlineData(ActorKind.monster, 1000, 0)]
    public void Only_the_players_side_earns_gold_and_with_luck_five_times(ActorKind killer, int luck, int gold)
    {
        var before = stage.Gold;
        var monster = stage.normal(level: 7);
        stage.Stats.rewardMultiplyChance.addModifier(_ => luck);
        monster.ai.onKilledBy(killer == ActorKind.hero ? stage.Hero : monster);
        Assert.Equal(gold, stage.Gold - before);
    }

    [Fact]
    public void Souls_grow_from_level_100_and_only_a_boss_can_change_its_kind()
    {
        var monster = stage.normal(level: 150, grade: MonsterGrade.boss);
        monster.setSoulDropKind(SoulKind.wallet);
        monster.setSoulDropKind(SoulKind.reincarnation);
        monster.ai.giveKillRewards(false);
        Assert.Equal((51, 0), (stage.Hero.user.reincarnation.pendingSouls, stage.Hero.user.wallet.getSouls()));
        Assert.False(PlayBhv.Current.RewardCtrl.gainSoul(1, SoulKind.none));
        stage.Stats.rewardMultiplyChance.addModifier(_ => 1000);
        monster.ai.giveKillRewards(true);
        Assert.Equal(51 + 5 * 51, stage.Hero.user.reincarnation.pendingSouls);
    }

    [Fact]
    public void The_dazed_take_more_damage_and_drop_more()
    {
        stage.Stats.castingDamageBonus.addModifier(_ => 500);
        stage.Stats.castInterruptGoldBonus.addModifier(_ => 500);
        var monster = stage.normal(level: 10);
        monster.daze.applyDaze();
        stage.hit(monster, 1000);
        Assert.Equal(58_500, monster.hitPoints.current);
        Assert.Equal(15, monster.ai.giveGold(1, 1, 0));
        stage.Stats.monsterCastTimeBonus.addModifier(_ => 1000);
        monster.daze.applyDaze();
        Assert.Equal(2 * 4.95f, monster.daze.total, 0.001f);
    }

    [Fact]
    public void The_heros_skills_weaken_monsters_but_never_below_one_point()
    {
        stage.Stats.monsterHpCut.addModifier(_ => 200);
        Assert.Equal([1000, 1600, 48_000], new long[] { 1, 2, 10 }.Select(level => stage.normal(level: level).hitPoints.maximum.toInt32()));
        stage.Stats.monsterDamageCut.addModifier(_ => 250);
        var hurt = stage.normal(level: 10);
        hurt.hitPoints.setCurrent(1000);
        hurt.healAmount(4000, continuous: false);
        Assert.Equal(1000 + 3000, hurt.hitPoints.current);
    }
}
