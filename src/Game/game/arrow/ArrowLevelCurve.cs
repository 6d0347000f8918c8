namespace Assets.game.arrow;

/// <summary>Rates that grow with an arrow's level, in thousandths of the bow's attack power.</summary>
public class ArrowLevelCurve : OwnedObj<ArrowSection>
{
    public BigInt currentAttackPercent => attackPercentAt(currentLevelValue);

    protected BigInt currentLevelValue => liveOwner.levelUpPlan.currentLevelValue;

    public virtual BigInt attackPercentAt(BigInt levelValue) => levelValue * liveOwner.stats.attackCoefficient;
}
