namespace Assets.S.play.stage.actor.unit.monster.defense;

/// <summary>A monster that marches to the left and hurts whom it touches.</summary>
public sealed class DefenseMonsterObj() : MonsterObj(MonsterType.defense)
{
    protected override MonsterAi createAi()
    {
        collisionShape(CollisionShape.line, true);
        finishTimes.setDeadFinish(1).setDeadFade(0.5f);
        return data!.boundRow.id switch
        {
            MonsterId.GoldThief => new WalkerGoldStepAi(),
            10002 => new BarrierLeaverAi(),
            10005 => new ZigzagWalkerAi(),
            11001 => new AcceleratingWalkerAi(),
            11005 => new EnragingWalkerAi(),
            11007 => new RecoilWalkerAi(),
            900101 => new BonusWalkerGoldStepAi(),
            900102 or 900103 => new FragileBonusWalkerAi(),
            901102 => new EliteWalkerAi(),
            _ => new WalkerMonsterAi(),
        };
    }
}
