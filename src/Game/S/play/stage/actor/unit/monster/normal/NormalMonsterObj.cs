namespace Assets.S.play.stage.actor.unit.monster.normal;

/// <summary>A monster that stands where it came in and fights with spells.</summary>
public sealed class NormalMonsterObj() : MonsterObj(MonsterType.normal)
{
    protected override MonsterAi createAi()
    {
        collisionShape(CollisionShape.line, true);
        return data!.boundRow.id switch
        {
            MonsterId.GoldThief => new GoldStepAi(),
            900001 => new BonusCasterAi(),
            900002 => new FragileBonusCasterAi(),
            900003 => new SturdyBonusCasterAi(),
            900099 => new GoldHitCasterAi(),
            900101 => new BonusGoldStepAi(),
            902001 => new ShieldCasterAi(),
            902002 => new RegenCasterAi(),
            _ => new PatternCasterAi(),
        };
    }
}
