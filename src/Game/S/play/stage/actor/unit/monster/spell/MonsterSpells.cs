using Assets.data.table;

namespace Assets.S.play.stage.actor.unit.monster.spell;

/// <summary>Which spell belongs to which id.</summary>
public static class MonsterSpells
{
    public const int EnergyBall = 1, Recovery = 101, Regen = 201, Shield = 301, GoldShield = 311,
        EnergyBallRegen = 1001, EnergyBallShield = 1011, EnergyBallShieldRegen = 1021,
        RecoveryRegen = 1101, RecoveryShield = 1111, RecoveryShieldRegen = 1121, RegenShield = 1201,
        Departure = 10001, EnergyBallAlt = 900001, SlowEnergyBall = 900099;

    /// <summary>None for an unknown id.</summary>
    public static MonsterSpell? create(MonsterSpellList owner, int id) => id switch
    {
        EnergyBall => new EnergyBallSpell(owner, id),
        Recovery => new RecoverySpell(owner, id),
        Regen => new RegenSpell(owner, id),
        Shield => new ShieldSpell(owner, id),
        GoldShield => new GoldShieldSpell(owner, id),
        EnergyBallRegen => new EnergyBallRegenSpell(owner, id),
        EnergyBallShield => new EnergyBallShieldSpell(owner, id),
        EnergyBallShieldRegen => new EnergyBallShieldRegenSpell(owner, id),
        RecoveryRegen => new RecoveryRegenSpell(owner, id),
        RecoveryShield => new RecoveryShieldSpell(owner, id),
        RecoveryShieldRegen => new RecoveryShieldRegenSpell(owner, id),
        RegenShield => new RegenShieldSpell(owner, id),
        Departure => new DepartureSpell(owner, id),
        EnergyBallAlt => new EnergyBallSpellAlt(owner, id),
        SlowEnergyBall => new SlowEnergyBallSpell(owner, id),
        _ => null,
    };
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
    public EnergyBallRegenSpell(MonsterSpellList owner, int id) : base(owner, id) => addModule(new RegenModule(this, Color.White));
}

public class EnergyBallShieldSpell : EnergyBallSpell
{
    public EnergyBallShieldSpell(MonsterSpellList owner, int id) : base(owner, id) => addModule(new ShieldModule(this, ShieldColor));
}

public sealed class EnergyBallShieldRegenSpell : EnergyBallShieldSpell
{
    public EnergyBallShieldRegenSpell(MonsterSpellList owner, int id) : base(owner, id) => addModule(new RegenModule(this, Color.White));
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
    public RecoveryRegenSpell(MonsterSpellList owner, int id) : base(owner, id) => addModule(new RegenModule(this, Color.White));
}

public class RecoveryShieldSpell : RecoverySpell
{
    public RecoveryShieldSpell(MonsterSpellList owner, int id) : base(owner, id) => addModule(new ShieldModule(this, ShieldColor));
}

public sealed class RecoveryShieldRegenSpell : RecoveryShieldSpell
{
    public RecoveryShieldRegenSpell(MonsterSpellList owner, int id) : base(owner, id) => addModule(new RegenModule(this, Color.White));
}

public class RegenSpell : SelfSpell
{
    public RegenSpell(MonsterSpellList owner, int id) : base(owner, id) => addModule(new RegenModule(this, Color.White));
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
