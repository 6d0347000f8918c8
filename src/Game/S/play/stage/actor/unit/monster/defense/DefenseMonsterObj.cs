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
            MonsterId.BeetleKnight => new BarrierLeaverAi(),
            MonsterId.RibbonHare => new ZigzagWalkerAi(),
            MonsterId.ConeRoller => new AcceleratingWalkerAi(),
            MonsterId.MaskBear => new EnragingWalkerAi(),
            MonsterId.SpringJack => new RecoilWalkerAi(),
            MonsterId.CartThief => new BonusWalkerGoldStepAi(),
            MonsterId.MineMole or MonsterId.LampDigger => new FragileBonusWalkerAi(),
            MonsterId.HollowBearer => new EliteWalkerAi(),
            _ => new WalkerMonsterAi(),
        };
    }
}
