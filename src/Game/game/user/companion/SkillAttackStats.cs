using Assets.data.user;
using Assets.game.hero;
using Assets.game.tables;
using Assets.Lib.observable;
using Assets.Lib.text;

namespace Assets.game.user.companion;

/// <summary>
/// How hard an attack is: its share of all arrows' damage, in millionths, grows with the companion's level. Force is
/// in thousandths.
/// </summary>
public sealed record AttackPower(int Ratio, int RatioPerLevel, int HitCount, int EffectTime = 0, int BreakChance = 0);

/// <summary>The numbers of a skill's hits. Chances are in thousandths; the companion's own are added.</summary>
public sealed class SkillAttackStats
{
    readonly CompanionSkill skill;
    readonly AttackPower power;

    internal SkillAttackStats(CompanionSkill skill, StatCtrl<CompanionSkill> stats, AttackPower power)
    {
        this.skill = skill;
        this.power = power;
        damageRatio = stats.addBig(() => ratioAt(skill.getCompanion().getLevel()));
        damage = stats.addBig(() => heroStats.totalArrowDamage);
        damage.addModifier(damageRatio.combiner(ModifierOps.scalePerMillion));
        hitCount = stats.addInt(() => power.HitCount);
        effectTime = stats.addInt(() => power.EffectTime);
        critChance = stats.addInt(() => 0);
        critDamage = stats.addInt(() => 0);
        pierceChance = stats.addInt(() => 0);
        breakChance = stats.addInt(() => power.BreakChance);
        goldDropChance = stats.addInt(() => 0);
    }

    public ReactValue<BigInt> damageRatio { get; }

    public ReactValue<BigInt> damage { get; }

    /// <summary>Shield points that one hit removes.</summary>
    public ReactValue<int> hitCount { get; }

    /// <summary>The force with which a hit throws monsters back. It isn't a time.</summary>
    public ReactValue<int> effectTime { get; }

    public ReactValue<int> critChance { get; }

    public ReactValue<int> critDamage { get; }

    /// <summary>A hit passes the target's guard.</summary>
    public ReactValue<int> pierceChance { get; }

    /// <summary>A hit breaks the target's guard.</summary>
    public ReactValue<int> breakChance { get; }

    public ReactValue<int> goldDropChance { get; }

    HeroStats heroStats => skill.root.hero.statsView;

    /// <summary>Follows the hero's arrows and the companion's chances, when both are there.</summary>
    internal void link()
    {
        heroStats.eventTotalArrowDamageChanged += (_, _) => damage.recompute();
        var own = skill.getCompanion().getStats();
        critChance.addModifier(own.critChanceLink);
        critDamage.addModifier(own.critDamageLink);
        pierceChance.addModifier(own.pierceChanceLink);
        breakChance.addModifier(own.breakChanceLink);
        goldDropChance.addModifier(own.goldDropChanceLink);
    }

    internal void describeRatio(LevelText text, string key) =>
        text.set(key, damageRatio.primary, damageRatio.applyPrimary(ratioAt(skill.getCompanion().getNextLevel())), PercentFormat.perMillion);

    BigInt ratioAt(long level) => level * power.RatioPerLevel + power.Ratio;
}

/// <summary>A skill that hurts monsters.</summary>
public abstract class CompanionAttackSkill(int id, SkillTiming timing, AttackPower power) : CompanionSkill(id, timing)
{
    public SkillAttackStats attackStats { get; private set; } = null!;

    /// <summary>How far it reaches.</summary>
    public ReactValue<int> range { get; private set; } = null!;

    protected abstract int reach { get; }

    protected override void buildStats()
    {
        attackStats = new(this, stats, power);
        range = stats.addInt(() => reach);
    }

    protected override void onStart()
    {
        base.onStart();
        attackStats.link();
    }
}
