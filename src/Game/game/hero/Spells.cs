using Assets.data.table;
using Assets.game.tables;
using Assets.Lib.text;

namespace Assets.game.hero;

/// <summary>A spell that sends out a projectile.</summary>
public abstract class DamageSpell(int id) : Spell(id)
{
    public abstract override DamageSpellStats stats { get; }

    public BigInt attack => stats.attack.secondary;

    public int secondaryValue => stats.secondaryValue.secondary;

    protected abstract DamageSpellLevelTable levelTable { get; }

    protected override void fillText(LevelText text) =>
        text.percent("0", stats.baseDamage.primary, stats.baseDamage.applyPrimary(levelTable.damageFactorOfLevel(level + 1)));
}

/// <summary>An arrow of magic, which comes back sooner while the hero hits.</summary>
public sealed class ArrowSpell : DamageSpell
{
    /// <summary>Tells of more charges.</summary>
    const int chargesNote = 1000001;

    public ArrowSpell(int id) : base(id) => stats = new(this, levelTable);

    public override ArrowSpellStats stats { get; }

    public int rechargeCreditMs => stats.rechargeCreditMs.secondary;

    public int rechargeCreditAltMs => stats.rechargeCreditAltMs.secondary;

    protected override ArrowSpellLevelTable levelTable { get; } = new();

    protected override void fillText(LevelText text)
    {
        base.fillText(text);
        text.seconds("1", stats.rechargeCreditMs.primary);
        text.seconds("2", stats.rechargeCreditAltMs.primary);
        var moreCharges = stats.maxCharges.applyPrimary(levelTable.chargesOfLevel(level + 1)) - stats.maxCharges.primary;
        if (moreCharges != 0) text.addNote(chargesText(moreCharges));
    }

    static string chargesText(int count)
    {
        var note = new TextFormatter(GameTableRegistry.Inst.textRegistry.u110.getText(chargesNote));
        note.setFree("v", count.ToString());
        return note.build();
    }
}

/// <summary>A wave of energy that rolls over all monsters.</summary>
public sealed class HeroStrikeSpell : DamageSpell
{
    public HeroStrikeSpell(int id) : base(id) => stats = new(this, levelTable);

    public override HeroDamageSpellStats stats { get; }

    protected override HeroStrikeSpellLevelTable levelTable { get; } = new();
}

/// <summary>Holds all monsters.</summary>
public sealed class RootSpell : Spell
{
    readonly RootSpellLevelTable levelTable = new();

    public RootSpell(int id) : base(id) => stats = new(this, levelTable);

    public override RootSpellStats stats { get; }

    public int rootDurationMs => stats.rootDurationMs.secondary;

    protected override void fillText(LevelText text) =>
        text.seconds("0", stats.rootDurationMs.primary, stats.rootDurationMs.applyPrimary(levelTable.rootOfLevel(level + 1)));
}

/// <summary>Calls companions, who fight until its time is over.</summary>
public sealed class TimedSpell : Spell
{
    readonly TimedSpellLevelTable levelTable = new();

    public TimedSpell(int id) : base(id) => stats = new(this, levelTable);

    public override SpellStats stats { get; }

    protected override void fillText(LevelText text) =>
        text.duration("0", stats.effectValue.primary, stats.effectValue.applyPrimary(levelTable.valueOfLevel(level + 1)));

    protected override void onActiveEnd() => root.companions.setParty(null);
}
