using System.Collections.Frozen;
using Assets.data.table;

namespace Assets.S.play.stage.actor.unit.monster.spell;

/// <summary>All kinds of spells, by their ids in the spell table.</summary>
public static class MonsterSpells
{
    public const int EnergyBall = 1, Recovery = 101, Regen = 201, Shield = 301, GoldShield = 311,
        EnergyBallRegen = 1001, EnergyBallShield = 1011, EnergyBallShieldRegen = 1021,
        RecoveryRegen = 1101, RecoveryShield = 1111, RecoveryShieldRegen = 1121, RegenShield = 1201,
        Departure = 10001, EnergyBallAlt = 900001, SlowEnergyBall = 900099;

    /// <summary>The colour of spells that can bring the hero down.</summary>
    public const string Dangerous = "ff0000";

    const string healing = "00ff00";

    static readonly FrozenDictionary<int, Kind> kinds = new Dictionary<int, Kind>
    {
        [EnergyBall] = new((owner, id) => new EnergyBallSpell(owner, id), Dangerous),
        [Recovery] = new((owner, id) => new RecoverySpell(owner, id), healing),
        [Regen] = new((owner, id) => new RegenSpell(owner, id), healing),
        [Shield] = new((owner, id) => new ShieldSpell(owner, id)),
        [GoldShield] = new((owner, id) => new GoldShieldSpell(owner, id), "FFC800"),
        [EnergyBallRegen] = new((owner, id) => new EnergyBallRegenSpell(owner, id), Dangerous),
        [EnergyBallShield] = new((owner, id) => new EnergyBallShieldSpell(owner, id), Dangerous),
        [EnergyBallShieldRegen] = new((owner, id) => new EnergyBallShieldRegenSpell(owner, id), Dangerous),
        [RecoveryRegen] = new((owner, id) => new RecoveryRegenSpell(owner, id), healing),
        [RecoveryShield] = new((owner, id) => new RecoveryShieldSpell(owner, id), healing),
        [RecoveryShieldRegen] = new((owner, id) => new RecoveryShieldRegenSpell(owner, id), healing),
        [RegenShield] = new((owner, id) => new RegenShieldSpell(owner, id)),
        [Departure] = new((owner, id) => new DepartureSpell(owner, id), "c8c8c8"),
        [EnergyBallAlt] = new((owner, id) => new EnergyBallSpellAlt(owner, id), Dangerous),
        [SlowEnergyBall] = new((owner, id) => new SlowEnergyBallSpell(owner, id), Dangerous),
    }.ToFrozenDictionary();

    /// <summary>None for an unknown id.</summary>
    public static MonsterSpell? create(MonsterSpellList owner, int id) => kinds.GetValueOrDefault(id)?.Create(owner, id);

    /// <summary>The colour of its name tells what a spell is for.</summary>
    public static string? nameColor(int id) => kinds.GetValueOrDefault(id)?.NameColor;

    sealed record Kind(Func<MonsterSpellList, int, MonsterSpell> Create, string? NameColor = null);
}

/// <summary>Throws an energy ball at the end of the cast.</summary>
public class EnergyBallSpell : MonsterSpell
{
    protected static readonly Color ShieldColor = new(1, 0, 0);

    public EnergyBallSpell(MonsterSpellList owner, int id) : base(owner, id) => addModule(new LaunchModule(this, ResNames.energyBall));

    protected override float castTime => castTimeModifier(standardCastTime);

    protected override float runSeconds => 0.4f;

    protected override void onCastBegin() => castRequest.beginCasting();

    protected override void onRunBegin() => castRequest.requestCast();

    protected override void onRunEnd() => castRequest.clear();
}

public sealed class EnergyBallSpellAlt(MonsterSpellList owner, int id) : EnergyBallSpell(owner, id);

public sealed class SlowEnergyBallSpell(MonsterSpellList owner, int id) : EnergyBallSpell(owner, id)
{
    protected override float castTime => 2 * base.castTime;
}

public sealed class EnergyBallRegenSpell : EnergyBallSpell
{
    public EnergyBallRegenSpell(MonsterSpellList owner, int id) : base(owner, id) => addModule(new RegenModule(this));
}

public class EnergyBallShieldSpell : EnergyBallSpell
{
    public EnergyBallShieldSpell(MonsterSpellList owner, int id) : base(owner, id) => addModule(new ShieldModule(this, ShieldColor));
}

public sealed class EnergyBallShieldRegenSpell : EnergyBallShieldSpell
{
    public EnergyBallShieldRegenSpell(MonsterSpellList owner, int id) : base(owner, id) => addModule(new RegenModule(this));
}

/// <summary>A spell on the monster itself, which takes effect during or at the end of the cast.</summary>
public abstract class SelfSpell(MonsterSpellList owner, int id) : MonsterSpell(owner, id)
{
    protected override float castTime => standardCastTime;

    protected override float runSeconds => 0;

    protected override void onCastBegin() => castRequest.beginCasting();

    protected override void onCastEnd() => castRequest.clear();
}

public class RecoverySpell : SelfSpell
{
    protected static readonly Color ShieldColor = new(0, 1, 0);

    public RecoverySpell(MonsterSpellList owner, int id) : base(owner, id) => addModule(new RecoveryModule(this));
}

public sealed class RecoveryRegenSpell : RecoverySpell
{
    public RecoveryRegenSpell(MonsterSpellList owner, int id) : base(owner, id) => addModule(new RegenModule(this));
}

public class RecoveryShieldSpell : RecoverySpell
{
    public RecoveryShieldSpell(MonsterSpellList owner, int id) : base(owner, id) => addModule(new ShieldModule(this, ShieldColor));
}

public sealed class RecoveryShieldRegenSpell : RecoveryShieldSpell
{
    public RecoveryShieldRegenSpell(MonsterSpellList owner, int id) : base(owner, id) => addModule(new RegenModule(this));
}

public class RegenSpell : SelfSpell
{
    public RegenSpell(MonsterSpellList owner, int id) : base(owner, id) => addModule(new RegenModule(this));
}

public sealed class RegenShieldSpell : RegenSpell
{
    public RegenShieldSpell(MonsterSpellList owner, int id) : base(owner, id) => addModule(new ShieldModule(this, new(0, 1, 1)));
}

public sealed class ShieldSpell : SelfSpell
{
    public ShieldSpell(MonsterSpellList owner, int id) : base(owner, id) => addModule(new ShieldModule(this, new(0, 0.5f, 1)));

    protected override float castTime => 3;
}

/// <summary>A shield that drops gold, once, when it breaks or its monster dies behind it.</summary>
public sealed class GoldShieldSpell : SelfSpell
{
    const int goldCount = 3;

    bool hasGold;

    public GoldShieldSpell(MonsterSpellList owner, int id) : base(owner, id)
    {
        var shield = new ShieldModule(this, new(1, 1, 0));
        shield.broken += dropGold;
        addModule(shield);
    }

    public override int shieldPoints => base.shieldPoints * 3 / 2;

    protected override float castTime => 6;

    public override void onOwnerDie()
    {
        base.onOwnerDie();
        if (isActive) dropGold();
    }

    protected override void onCastBegin()
    {
        base.onCastBegin();
        hasGold = true;
    }

    protected override void onCastEnd()
    {
        base.onCastEnd();
        hasGold = false;
    }

    void dropGold()
    {
        if (!hasGold) return;
        hasGold = false;
        monster.ai.giveGold(goldCount, 1, 0);
    }
}

/// <summary>Takes half a minute; then the monster is gone, alive.</summary>
public sealed class DepartureSpell(MonsterSpellList owner, int id) : SelfSpell(owner, id)
{
    const float fadeSeconds = 0.3f;

    protected override float castTime => 30;

    protected override float runSeconds => 0.1f;

    protected override void onRunBegin()
    {
        base.onRunBegin();
        monster.finishTimes.setAliveFinish(fadeSeconds).setAliveFade(fadeSeconds);
        monster.toFinish();
    }
}
