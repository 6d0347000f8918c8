namespace Assets.S.play.stage.actor.unit.monster.normal;

/// <summary>A monster of the normal stages: it neither walks nor gives way, and casts one spell after another.</summary>
public abstract class NormalMonsterAi : MonsterAi
{
    public override BigInt maxHp => hpByLevel(monster.level) * special;

    public override float moveSpeed => 0;

    public override int defense => monster.data!.spawnParamRow is { defense: >= 1 and var points } ? defenseByLevel(monster.level, points) : 0;

    public override int weight => 200_000;

    public override int knockbackResist => 1000;

    public override BigInt goldBase => goldByLevel(monster.level) * special;

    public override int goldCoinsPerCount => special;

    public override BigInt soulBase => soulsByLevel(monster.level);

    public override long cxpBase => cxpByLevel(monster.level) * special;

    protected bool canCast => canAct && monster.spells.canCastNow;

    int special => monster.isSpecial ? SpecialFactor : 1;

    public override void onRunEnter()
    {
        base.onRunEnter();
        NormalSpellDirector.Inst.setCaster(this);
    }

    public override void onRunExit()
    {
        base.onRunExit();
        if (NormalSpellDirector.Inst.caster == this) NormalSpellDirector.Inst.setCaster(null);
    }

    internal bool castSpell(int id) => monster.spells.castSpell(id);

    internal long level => monster.level;

    /// <summary>The hero's skills may daze a monster that wants to cast.</summary>
    protected bool dazeInsteadOfCast()
    {
        if (!RateMath.PerMille.rollChance(MonsterObj.heroStats.monsterCastChance.secondary)) return false;
        monster.daze.applyDaze();
        return true;
    }
}

/// <summary>The usual monster: it casts whatever the pattern of its level says.</summary>
public sealed class PatternCasterAi : NormalMonsterAi
{
    public override void updateRun(float dt, float stateTime)
    {
        base.updateRun(dt, stateTime);
        if (canCast && !dazeInsteadOfCast()) NormalSpellDirector.Inst.roll();
    }
}
