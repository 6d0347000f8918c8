namespace Assets.S.play.stage.actor.unit.monster.defense;

// Walkers that come for the sake of what they drop.

/// <summary>Loses gold as its hit points fall, and halts each time.</summary>
public class WalkerGoldStepAi : WalkerMonsterAi
{
    readonly HpGoldSteps goldSteps;

    public WalkerGoldStepAi() => goldSteps = new HpGoldSteps(this).configure(5).setKillMultiplier(1);

    public override void onRunEnter()
    {
        base.onRunEnter();
        goldSteps.rearm();
    }

    public override void onDamaged(BigInt amount, DamageInfo info)
    {
        base.onDamaged(amount, info);
        if (goldSteps.onDamaged() > 0) monster.stun.applyStun(HaltSeconds);
    }

    protected override int goldDropCount(int count) => goldSteps.killGoldCount(count);

    protected override void onRewarded()
    {
        base.onRewarded();
        goldSteps.clear();
    }
}

public sealed class BonusWalkerGoldStepAi : WalkerGoldStepAi
{
    public override BigInt maxHp => base.maxHp / 10;

    public override BigInt goldBase => applyBonusGoldFactor(base.goldBase);
}

public sealed class FragileBonusWalkerAi : WalkerMonsterAi
{
    public override BigInt maxHp => base.maxHp / 10;

    public override BigInt goldBase => applyBonusGoldFactor(base.goldBase);
}

/// <summary>Worth and as strong as two.</summary>
public sealed class EliteWalkerAi : WalkerMonsterAi
{
    public override BigInt maxHp => base.maxHp * 2;

    public override BigInt goldBase => base.goldBase * 2;

    public override int goldCoinsPerCount => base.goldCoinsPerCount * 2;

    public override BigInt soulBase => base.soulBase * 2;

    public override int soulCoinsPerCount => base.soulCoinsPerCount * 2;

    public override long cxpBase => base.cxpBase * 2;

    public override BigInt attackDamage => 5000;
}
