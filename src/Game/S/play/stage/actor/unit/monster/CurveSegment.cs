namespace Assets.S.play.stage.actor.unit.monster;

/// <summary>One rule of a growth curve: what a level makes of the value so far.</summary>
public abstract class CurveSegment
{
    public abstract BigInt apply(long level, BigInt value);
}

/// <summary>Multiplies by a whole number that grows by <paramref name="wf"/> every <paramref name="uf"/> levels.</summary>
/// <param name="sl">First level.</param>
/// <param name="sf">Factor at the first level.</param>
public sealed class FactorSegment(long sl, long sf, long uf, long wf) : CurveSegment
{
    public override BigInt apply(long level, BigInt value) => level < sl ? value : value * (sf + wf * ((level - sl) / uf));
}

/// <summary>Multiplies by thousandths: the product of all steps that have begun, each cut to whole thousandths.</summary>
public sealed class PermilleSegment : CurveSegment
{
    readonly List<PermilleStep> steps = [];

    /// <summary>From the start level on, the factor rises every <paramref name="unitFactor"/> levels, at most <paramref name="limitLength"/> times.</summary>
    public PermilleSegment addStep(long startLevel, long unitFactor, long limitLength, long startP, long weightP)
    {
        steps.Add(new(startLevel, unitFactor, limitLength, startP, weightP));
        return this;
    }

    public override BigInt apply(long level, BigInt value)
    {
        long permille = 1000;
        foreach (var step in steps) permille = step.scalePermille(level, permille);
        return permille > 1000 ? RateMath.mulPerMille(value, (BigInt)permille) : value;
    }
}

readonly record struct PermilleStep(long StartLevel, long UnitFactor, long LimitLength, long StartP, long WeightP)
{
    public long scalePermille(long level, long permille)
    {
        if (level < StartLevel) return permille;
        var p = StartP + Math.Min(LimitLength, (level - StartLevel) / UnitFactor) * WeightP;
        return p <= 1000 ? permille : RateMath.mulCapped(permille, p) / 1000;
    }
}
