using Assets.S.play.stage.actor.unit.monster.spell;

namespace Assets.S.play.stage.actor.unit.monster.normal;

// Monsters that come for the sake of what they drop.

/// <summary>Loses gold as its hit points fall, and flees with the rest when it isn't killed in time.</summary>
public class GoldStepAi : NormalMonsterAi
{
    readonly HpGoldSteps goldSteps;

    public GoldStepAi() => goldSteps = new HpGoldSteps(this).configure(5).setKillMultiplier(1);

    public override void onRunEnter()
    {
        base.onRunEnter();
        goldSteps.rearm();
    }

    public override void updateRun(float dt, float stateTime)
    {
        base.updateRun(dt, stateTime);
        if (canCast) castSpell(MonsterSpells.Departure);
    }

    public override void onDamaged(BigInt amount, DamageInfo info)
    {
        base.onDamaged(amount, info);
        goldSteps.onDamaged();
    }

    protected override int goldDropCount(int count) => goldSteps.killGoldCount(count);

    protected override void onRewarded()
    {
        base.onRewarded();
        goldSteps.clear();
    }
}

public sealed class BonusGoldStepAi : GoldStepAi
{
    public override BigInt goldBase => applyBonusGoldFactor(base.goldBase);
}

/// <summary>Casts one spell again and again.</summary>
public abstract class SingleCasterAi(int spell) : NormalMonsterAi
{
    public override void updateRun(float dt, float stateTime)
    {
        base.updateRun(dt, stateTime);
        if (canCast && !dazeInsteadOfCast()) castSpell(spell);
    }
}

/// <summary>As strong and as rich as its factors say, whatever its grade.</summary>
public abstract class TreasureCasterAi(int spell, int health, int gold) : SingleCasterAi(spell)
{
    public override BigInt maxHp => hpByLevel(monster.level) * health;

    public override BigInt goldBase => applyBonusGoldFactor(goldByLevel(monster.level) * gold);

    public override int goldCoinsPerCount => gold;
}

public sealed class BonusCasterAi() : TreasureCasterAi(MonsterSpells.EnergyBallAlt, health: 3, gold: 6);

public sealed class SturdyBonusCasterAi() : TreasureCasterAi(MonsterSpells.EnergyBallAlt, health: 4, gold: 6);

public sealed class FragileBonusCasterAi() : SingleCasterAi(MonsterSpells.EnergyBallAlt)
{
    public override BigInt maxHp => RateMath.mulPerMille(base.maxHp, 650);

    public override BigInt goldBase => applyBonusGoldFactor(base.goldBase);
}

/// <summary>Every hit knocks gold out of it.</summary>
public sealed class GoldHitCasterAi() : TreasureCasterAi(MonsterSpells.SlowEnergyBall, health: 8, gold: 12)
{
    public override void onDamaged(BigInt amount, DamageInfo info)
    {
        base.onDamaged(amount, info);
        if (!info.effectDamage) giveGold(1, 2, 5);
    }
}

/// <summary>A champion's strength and worth, whatever its grade. It nearly always throws and seldom only heals itself.</summary>
public abstract class ChampionCasterAi(int throwing, int healing) : NormalMonsterAi
{
    const int throwChance = 900;

    public override BigInt maxHp => hpByLevel(monster.level) * SpecialFactor;

    public override BigInt goldBase => goldByLevel(monster.level) * SpecialFactor;

    public override int goldCoinsPerCount => SpecialFactor;

    public override long cxpBase => cxpByLevel(monster.level) * SpecialFactor;

    public override void updateRun(float dt, float stateTime)
    {
        base.updateRun(dt, stateTime);
        if (canCast && !dazeInsteadOfCast()) castSpell(RateMath.PerMille.rollChance(throwChance) ? throwing : healing);
    }
}

public sealed class ShieldCasterAi() : ChampionCasterAi(MonsterSpells.EnergyBallShield, MonsterSpells.RecoveryShield);

public sealed class RegenCasterAi() : ChampionCasterAi(MonsterSpells.EnergyBallRegen, MonsterSpells.RecoveryRegen);
