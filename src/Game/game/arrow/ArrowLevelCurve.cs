namespace Assets.game.arrow;

/// <summary>Rates that grow with an arrow's level, in thousandths of the bow's attack power.</summary>
public class ArrowLevelCurve : OwnedObj<ArrowSection>
{
    public BigInt currentAttackPercent => attackPercentAt(currentLevelValue);

    protected BigInt currentLevelValue => owner!.levelUpPlan.currentLevelValue;

    public virtual BigInt attackPercentAt(BigInt levelValue) => levelValue * owner!.stats.attackCoefficient;
}
