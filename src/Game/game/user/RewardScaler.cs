using Assets.game.tables;

namespace Assets.game.user;

/// <summary>Turns the units of shop goods and gifts into gold and souls that fit how far the player got.</summary>
public sealed class RewardScaler(GameUserData user)
{
    /// <summary>Gold of a unit is what monsters drop in so many milliseconds.</summary>
    const long msPerUnit = 18_000_000;

    const int goldFactor = 12;

    public BigInt goldFor(int units)
    {
        var stage = user.stage.stageProgress.bestStage;
        if (units <= 0 || stage < 0) return 0;
        var each = user.hero.statsView.applyGoldGain(Math.Max(1, stage), true);
        var gold = each * (units * msPerUnit / StagePriceFormula.declineCurve(stage)) * goldFactor;
        return withBonus(gold, Math.Min(RateMath.mulCapped(stage, 8L), 8000));
    }

    /// <summary>At least 1 for any unit.</summary>
    public BigInt soulsFor(int units)
    {
        if (units < 1) return 0;
        var stage = user.stage.stageProgress.bestStage;
        BigInt k = Math.Max(1, stage - 99);
        var souls = user.hero.statsView.applySoulGain(k * (k + 1) / 2 + 2000, true);
        souls = withBonus(souls, Math.Min(RateMath.mulCapped(RateMath.mulCapped(stage, stage), 2L) / 1000, 2000));
        return (BigInt.isPositive(souls) ? souls : 1) * units;
    }

    static BigInt withBonus(BigInt amount, long permille) => amount + RateMath.mulPerMille(amount, permille);
}
