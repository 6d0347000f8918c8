namespace Assets.game.hero;

/// <summary>What the levels of a spell give. Times are in milliseconds, rates in thousandths.</summary>
public abstract class SpellLevelTable
{
    /// <summary>For how long a cast works.</summary>
    public virtual int valueOfLevel(int level) => 0;

    public virtual int chargesOfLevel(int level) => 1;

    public abstract long cooldownOfLevel(int level);

    /// <summary>Strength against shields and other projectiles.</summary>
    public virtual int secondaryOfLevel(int level) => 1;
}

public abstract class DamageSpellLevelTable : SpellLevelTable
{
    public abstract BigInt damageFactorOfLevel(int level);
}

public sealed class ArrowSpellLevelTable : DamageSpellLevelTable
{
    /// <summary>What a hit of an arrow saves of the cooldown.</summary>
    public int rechargeCreditMs => 2000;

    /// <summary>What a hit of the energy wave saves.</summary>
    public int rechargeCreditAltMs => 10_000;

    public override int chargesOfLevel(int level) => level + 4;

    public override long cooldownOfLevel(int level) => 10_000;

    public override BigInt damageFactorOfLevel(int level) => 250 * (BigInt)level + 750;
}

public sealed class HeroStrikeSpellLevelTable : DamageSpellLevelTable
{
    public override long cooldownOfLevel(int level) => 600_000;

    public override int secondaryOfLevel(int level) => 1000;

    public override BigInt damageFactorOfLevel(int level) => 500 * (BigInt)level + 2500;
}

public sealed class RootSpellLevelTable : SpellLevelTable
{
    public override long cooldownOfLevel(int level) => 300_000;

    public int rootOfLevel(int level) => 500 * level + 2500;
}

public sealed class TimedSpellLevelTable : SpellLevelTable
{
    const long perLevel = 120_000;

    public override int valueOfLevel(int level) => (int)Math.Clamp(level * perLevel, perLevel, int.MaxValue);

    public override long cooldownOfLevel(int level) => 3_600_000;
}
