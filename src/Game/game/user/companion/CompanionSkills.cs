using Assets.game.tables;
using Assets.Lib.observable;
using static Assets.game.user.companion.EffectFormat;

namespace Assets.game.user.companion;

/// <summary>The swordfighter's cuts. Enough hits give him back some defence.</summary>
public sealed class CompanionSkill101001()
    : CompanionAttackSkill(101001, new(Cool: 3000), new(45_000, 1500, HitCount: 1, EffectTime: 40_000))
{
    public ReactValue<int> hitsForShield { get; private set; } = null!;

    public ReactValue<int> shieldGain { get; private set; } = null!;

    protected override int reach => 250;

    protected override void buildStats()
    {
        base.buildStats();
        hitsForShield = stats.addInt(() => 5);
        shieldGain = stats.addInt(() => 1);
    }

    protected override void fillText(LevelText text)
    {
        text.number("0", range.primary);
        attackStats.describeRatio(text, "1");
        text.set("2", attackStats.effectTime.primary, null, thousandths);
        text.number("3", hitsForShield.primary);
        text.number("4", shieldGain.primary);
    }
}

/// <summary>The swordfighter stands firm behind his defence.</summary>
public sealed class CompanionSkill101002() : CompanionSkill(101002, new(Charges: 0, IsEndless: true))
{
    /// <summary>In thousandths.</summary>
    public ReactValue<int> weightBonus { get; private set; } = null!;

    protected override void buildStats() => weightBonus = stats.addInt(() => 100_000);

    protected override void fillText(LevelText text) => text.set("0", weightBonus.primary, null, thousandths);
}

/// <summary>The wizard's fireball.</summary>
public sealed class CompanionSkill201001()
    : CompanionAttackSkill(201001, new(Casting: 2000), new(120_000, 4000, HitCount: 1, EffectTime: 90_000))
{
    protected override int reach => 600;

    protected override void fillText(LevelText text)
    {
        text.number("0", range.primary);
        attackStats.describeRatio(text, "1");
        text.set("2", attackStats.effectTime.primary, null, thousandths);
    }
}

/// <summary>The wizard's great fireball, which follows some usual ones.</summary>
public sealed class CompanionSkill201002()
    : CompanionAttackSkill(201002, new(Casting: 2000), new(300_000, 10_000, HitCount: 1, EffectTime: 120_000, BreakChance: 150))
{
    public ReactValue<int> fireballsNeeded { get; private set; } = null!;

    protected override int reach => 600;

    protected override void buildStats()
    {
        base.buildStats();
        fireballsNeeded = stats.addInt(() => 2);
    }

    protected override void fillText(LevelText text)
    {
        text.number("0", range.primary);
        attackStats.describeRatio(text, "1");
        text.set("2", attackStats.effectTime.primary, null, thousandths);
        text.number("3", fireballsNeeded.primary);
        text.percent("4", attackStats.breakChance.primary);
    }
}

/// <summary>The priest's curse, which adds up.</summary>
public sealed class CompanionSkill301001()
    : CompanionAttackSkill(301001, new(Casting: 1000), new(30_000, 1000, HitCount: 0))
{
    /// <summary>The cursed take so much more damage, in thousandths.</summary>
    public ReactValue<int> damageTakenBonus { get; private set; } = null!;

    /// <summary>In thousandths.</summary>
    public ReactValue<int> slow { get; private set; } = null!;

    /// <summary>Milliseconds.</summary>
    public ReactValue<long> duration { get; private set; } = null!;

    public ReactValue<int> maxCurses { get; private set; } = null!;

    protected override int reach => 600;

    protected override void buildStats()
    {
        base.buildStats();
        damageTakenBonus = stats.addInt(() => 50);
        slow = stats.addInt(() => 150);
        duration = stats.addLong(() => 1500);
        maxCurses = stats.addInt(() => 5);
    }

    protected override void fillText(LevelText text)
    {
        text.number("0", range.primary);
        text.seconds("1", duration.primary);
        attackStats.describeRatio(text, "2");
        text.percent("3", slow.primary);
        text.percent("4", damageTakenBonus.primary);
        text.number("5", maxCurses.primary);
    }
}

/// <summary>The priest heals a companion.</summary>
public sealed class CompanionSkill301002() : CompanionSkill(301002, new(Casting: 1000, Cool: 35_000))
{
    public ReactValue<int> range { get; private set; } = null!;

    /// <summary>In thousandths.</summary>
    public ReactValue<int> healing { get; private set; } = null!;

    protected override void buildStats()
    {
        range = stats.addInt(() => 1500);
        healing = stats.addInt(() => 5000);
    }

    protected override void fillText(LevelText text)
    {
        text.set("0", healing.primary, null, thousandths);
        text.number("1", range.primary);
    }
}

/// <summary>The vampire drinks from all monsters around.</summary>
public sealed class CompanionSkill401001()
    : CompanionAttackSkill(401001, new(Casting: 2000, Cool: 1000), new(100_000, 3500, HitCount: 1))
{
    /// <summary>In thousandths.</summary>
    public ReactValue<int> healing { get; private set; } = null!;

    protected override int reach => 400;

    protected override void buildStats()
    {
        base.buildStats();
        healing = stats.addInt(() => 1000);
    }

    protected override void fillText(LevelText text)
    {
        text.number("0", range.primary);
        attackStats.describeRatio(text, "1");
        text.set("2", healing.primary, null, thousandths);
    }
}

/// <summary>The vampire drinks faster for a while.</summary>
public sealed class CompanionSkill401002() : CompanionSkill(401002, new(Cool: 30_000))
{
    /// <summary>Milliseconds.</summary>
    public ReactValue<int> duration { get; private set; } = null!;

    /// <summary>By so much shorter, in thousandths.</summary>
    public ReactValue<int> timeCut { get; private set; } = null!;

    protected override void buildStats()
    {
        duration = stats.addInt(() => 10_000);
        timeCut = stats.addInt(() => 100);
    }

    protected override void fillText(LevelText text)
    {
        text.seconds("0", duration.primary);
        text.percent("1", timeCut.primary);
    }
}
