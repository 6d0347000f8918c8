using Assets.data.user;
using Assets.game.arrow;
using Assets.game.user;
using Assets.Lib.observable;

namespace Assets.game.hero;

/// <summary>The numbers of a spell at its level. Battle reads the secondary readings, descriptions the primary ones.</summary>
public class SpellStats : StatCtrl<Spell>
{
    public SpellStats(Spell spell, SpellLevelTable table) : base(spell)
    {
        effectValue = this.addInt(() => table.valueOfLevel(spell.level));
        maxCharges = this.addInt(() => table.chargesOfLevel(spell.level));
        cooldownMs = this.addLong(() => table.cooldownOfLevel(spell.level));
        secondaryValue = this.addInt(() => table.secondaryOfLevel(spell.level));
    }

    /// <summary>Milliseconds for which a cast works.</summary>
    public ReactValue<int> effectValue { get; }

    public ReactValue<int> maxCharges { get; }

    /// <summary>For one charge.</summary>
    public ReactValue<long> cooldownMs { get; }

    /// <summary>Strength against shields and other projectiles.</summary>
    public ReactValue<int> secondaryValue { get; }
}

public sealed class RootSpellStats : SpellStats
{
    public RootSpellStats(Spell spell, RootSpellLevelTable table) : base(spell, table) =>
        rootDurationMs = this.addInt(() => table.rootOfLevel(spell.level));

    public ReactValue<int> rootDurationMs { get; }
}

/// <summary>The numbers of a spell that hits, as hard as a share of somebody else's damage.</summary>
public abstract class DamageSpellStats : SpellStats
{
    protected DamageSpellStats(Spell spell, DamageSpellLevelTable table) : base(spell, table)
    {
        baseDamage = this.addBig(() => table.damageFactorOfLevel(spell.level));
        attack = this.addBig(() => sourceDamage).addModifier(baseDamage.combiner(ModifierOps.scalePerMille))!;
    }

    /// <summary>The share, in thousandths.</summary>
    public ReactValue<BigInt> baseDamage { get; }

    public ReactValue<BigInt> attack { get; }

    /// <summary>0 as long as the spell has no hero.</summary>
    protected abstract BigInt sourceDamage { get; }
}

/// <summary>Hits with the damage of the hero's first arrow.</summary>
public sealed class ArrowSpellStats : DamageSpellStats
{
    ReactValue<BigInt>? source;

    public ArrowSpellStats(Spell spell, ArrowSpellLevelTable table) : base(spell, table)
    {
        rechargeCreditMs = this.addInt(() => table.rechargeCreditMs);
        rechargeCreditAltMs = this.addInt(() => table.rechargeCreditAltMs);
    }

    public ReactValue<int> rechargeCreditMs { get; }

    public ReactValue<int> rechargeCreditAltMs { get; }

    protected override BigInt sourceDamage => source?.secondary ?? 0;

    protected override void onOwnerBuilt()
    {
        source = liveOwner.root.hero.arrows.findArrow(ArrowSection.FirstKind)?.stats.hitDamage;
        source?.addDependent(attack);
        attack.recompute();
    }

    public override void clearNodes()
    {
        source?.removeDependent(attack);
        source = null;
        base.clearNodes();
    }
}

/// <summary>Hits with the damage of all the hero's arrows together.</summary>
public sealed class HeroDamageSpellStats(Spell spell, DamageSpellLevelTable table) : DamageSpellStats(spell, table)
{
    HeroStats? hero;

    protected override BigInt sourceDamage => hero?.totalArrowDamage ?? 0;

    protected override void onOwnerStarted()
    {
        hero = liveOwner.root.hero.statsView;
        hero.eventTotalArrowDamageChanged += onDamageChanged;
    }

    public override void clearNodes()
    {
        if (hero != null) hero.eventTotalArrowDamageChanged -= onDamageChanged;
        hero = null;
        base.clearNodes();
    }

    void onDamageChanged(BigInt old, BigInt now) => attack.recompute();
}
