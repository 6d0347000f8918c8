namespace Assets.Lib.tool;

/// <summary>A big amount between 0 and a maximum, above all hit points.</summary>
public sealed class BigIntGauge
{
    bool isRatioStale;
    float lastRatio;

    public BigInt maximum { get; private set; }

    public BigInt current { get; private set; }

    public bool isFull => current == maximum;

    /// <summary>Lowers the amount when it stood above.</summary>
    public void setMaximum(BigInt value)
    {
        if (value == maximum) return;
        maximum = value.isNegative ? 0 : value;
        change(current);
    }

    public void setCurrent(BigInt value)
    {
        if (value != current) change(value);
    }

    public void decrease(BigInt amount)
    {
        if (!current.isZero) change(current - amount);
    }

    public void increase(BigInt amount)
    {
        if (!isFull) change(current + amount);
    }

    /// <summary>By thousandths of the maximum.</summary>
    public void increaseByPermille(int rate) => increase(RateMath.mulPerMille(maximum, rate));

    public void fill()
    {
        if (!isFull) change(maximum);
    }

    /// <summary>0 to 1 in whole thousandths; only a full gauge answers 1, one without a maximum 0.</summary>
    public float ratio()
    {
        if (!isRatioStale) return lastRatio;
        isRatioStale = false;
        return lastRatio = partOf(current);
    }

    /// <summary>How much of the maximum an amount is, in whole thousandths.</summary>
    public float partOf(BigInt amount) => maximum.isZero ? 0 : RateMath.PerMille.toRatio((amount * 1000 / maximum).clampToInt32());

    void change(BigInt value)
    {
        current = value.isNegative ? 0 : value > maximum ? maximum : value;
        isRatioStale = true;
    }
}
