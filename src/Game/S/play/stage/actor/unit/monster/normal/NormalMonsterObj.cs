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
            MonsterId.CoinSnail => new BonusCasterAi(),
            MonsterId.PurseMoth => new FragileBonusCasterAi(),
            MonsterId.ChestMimic => new SturdyBonusCasterAi(),
            MonsterId.GoldenPeacock => new GoldHitCasterAi(),
            MonsterId.CartThief => new BonusGoldStepAi(),
            MonsterId.TowerWarden => new ShieldCasterAi(),
            MonsterId.TowerSinger => new RegenCasterAi(),
            _ => new PatternCasterAi(),
        };
    }
}
