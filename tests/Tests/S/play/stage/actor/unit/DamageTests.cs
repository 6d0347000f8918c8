using Assets.S.play.stage.actor.unit;

namespace Tests.S.play.stage.actor.unit;

public class DamageTests : IDisposable
{
    readonly ActorStage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>The hit's flags are p(ierce), b(reak), e(ffect); "block" raises a block before.</summary>
    [Theory]
    // hit points, shield | damage, shield damage, flags | outcome, hurt, hit points and shield left | what the target noticed
    [InlineData(1000, 0, 300, 1, "", DamageOutcome.damaged, true, 700, 0, "damaged 300")]
    [InlineData(1000, 0, 1000, 1, "", DamageOutcome.killed, true, 0, 0, "damaged 1000, die, ran, finish, killed")]
    [InlineData(1000, 0, 0, 1, "", DamageOutcome.zero_dmg, false, 1000, 0, "")]
    [InlineData(1000, 5, 300, 1, "", DamageOutcome.defended, false, 1000, 4, "shield hit")]
    [InlineData(1000, 5, 300, 0, "", DamageOutcome.defended, false, 1000, 5, "shield hit")]
    [InlineData(1000, 2, 1000, 3, "", DamageOutcome.damaged, true, 667, 0, "shield hit, damaged 333")]
    [InlineData(1000, 5, 300, 1, "p", DamageOutcome.damaged, true, 700, 5, "damaged 300")]
    [InlineData(1000, 5, 300, 1, "e", DamageOutcome.damaged, true, 700, 5, "damaged 300")]
    [InlineData(1000, 5, 300, 1, "b", DamageOutcome.damaged, true, 700, 0, "shield broken, damaged 300")]
    [InlineData(1000, 0, 300, 1, "block", DamageOutcome.shielded, false, 1000, 0, "blocked")]
    [InlineData(1000, 0, 300, 1, "block p", DamageOutcome.damaged, true, 700, 0, "damaged 300")]
    [InlineData(1000, 0, 300, 1, "block b", DamageOutcome.damaged, true, 700, 0, "shield broken, damaged 300")]
    [InlineData(0, 5, 300, 3, "", DamageOutcome.defended, true, 0, 2, "shield hit")]
    [InlineData(0, 3, 300, 3, "", DamageOutcome.killed, true, 0, 0, "shield hit, die, ran, finish, killed")]
    [InlineData(0, 5, 300, 3, "p", DamageOutcome.ignored, false, 0, 5, "")]
    [InlineData(0, 5, 300, 0, "", DamageOutcome.zero_dmg, false, 0, 5, "")]
    [InlineData(0, 5, 300, 1, "b", DamageOutcome.killed, true, 0, 0, "shield broken, die, ran, finish, killed")]
    public void Block_and_shield_stand_before_the_hit_points(int hp, int shield, int damage, int shieldDamage, string flags,
        DamageOutcome outcome, bool hurt, int hpLeft, int shieldLeft, string noticed)
    {
        var (hero, target) = (stage.unit(), unit(hp, shield));
        if (flags.Contains("block")) target.Block = target.raiseBlock();
        var hit = new DamageInfo().setBaseDamage(damage).setShieldDamage(shieldDamage)
            .setPierce(flags.Contains('p')).setShieldBreak(flags.EndsWith('b')).setEffectDamage(flags.Contains('e'));
        var told = DamageOutcome.error;

        Assert.Equal(hurt, hero.dealDamage(target, hit, (_, report) => told = report.outcome));

        Assert.Equal((outcome, hpLeft, shieldLeft), (told, target.hitPoints.current, target.shieldGauge.getCur()));
        Assert.Equal(noticed, string.Join(", ", target.Log));
        Assert.Equal(outcome == DamageOutcome.killed, hero.Log.Contains("kill"));
    }

    [Fact]
    public void Who_cannot_be_hit_is_left_alone()
    {
        var (hero, target) = (stage.unit(), unit(0, 0));
        var answers = new List<string>();
        void hit(UnitObj? on) => Assert.False(hero.dealDamage(on, new DamageInfo().setBaseDamage(1), (check, report) => answers.Add($"{check} {report.outcome}")));

        hit(null);
        hit(target);                                        // neither hit points nor shield
        Assert.Equal((true, false), (target.isInvulnerable, target.isDead));
        target.hitPoints.setMaximum(5);
        hit(target);                                        // dead
        target.hitPoints.fill();
        target.invulnerableFlags.hold();
        hit(target);
        Assert.Equal(Enumerable.Repeat("can_not none", 4), answers);
    }

    [Fact]
    public void A_hit_within_a_hit_leaves_the_outer_one_its_callback()
    {
        var (hero, first, second) = (stage.unit(), unit(1000, 0), unit(1000, 0));
        var told = new List<string>();
        first.Damaged = () => hero.dealDamage(second, new DamageInfo().setBaseDamage(200), (_, r) => told.Add($"splash {r.damage}"));
        hero.dealDamage(first, new DamageInfo().setBaseDamage(300), (_, r) => told.Add($"hit {r.damage}"));
        Assert.Equal(["splash 200", "hit 300"], told);
    }

    [Fact]
    public void Bonuses_apply_in_turn_and_a_critical_hit_is_decided_once()
    {
        var (hero, target) = (stage.unit(), unit(10_000, 0));
        target.damageTakenMods.add(100);
        target.damageTakenMods.add(100);
        var hit = new DamageInfo().setBaseDamage(1000).setCritChance(1000).setCritBonus(500);
        hero.dealDamage(target, hit);
        Assert.Equal((1815, true), (target.damageReport.damage, hit.isCritical));
        hit.setCritChance(0);
        hero.dealDamage(target, hit);
        Assert.Equal(10_000 - 2 * 1815, target.hitPoints.current);
        Assert.False(hit.recalculate().isCritical);
        Assert.InRange(hit.reset().setBaseDamage(100).rollDamageRange(200).baseDamage.toInt32(), 100, 200);
    }

    [Theory]
    [InlineData(100, HealOutcome.healed, 600)]
    [InlineData(100, HealOutcome.healed, 525, 500, 500)]
    [InlineData(100, HealOutcome.completely_reduced, 500, 1000)]
    [InlineData(5000, HealOutcome.healed, 1000)]
    public void Heals_are_reduced_in_turn_and_stop_at_the_maximum(int amount, HealOutcome outcome, int left, params int[] reductions)
    {
        var target = unit(1000, 0);
        target.decreaseHp(500);
        foreach (var reduction in reductions) target.healTakenMods.add(reduction);
        Assert.Equal(outcome == HealOutcome.healed, stage.unit().healAmount(target, amount, continuous: false));
        Assert.Equal((outcome, left), (target.healReport.outcome, target.hitPoints.current));
    }

    TestUnit unit(int hp, int shield)
    {
        var unit = stage.unit();
        unit.hitPoints.setMaximum(hp);
        unit.hitPoints.fill();
        unit.shieldGauge.setMax(shield);
        unit.shieldGauge.fill();
        unit.Log.Clear();
        return unit;
    }
}
