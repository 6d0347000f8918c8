namespace Assets.S.play.stage.actor.unit.monster.normal;

/// <summary>A monster of the normal stages: it neither walks nor gives way.</summary>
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

    int special => monster.isSpecial ? SpecialFactor : 1;
}

/// <summary>The usual monster: it casts whatever the pattern of its level says.</summary>
public sealed class PatternCasterAi : NormalMonsterAi;
