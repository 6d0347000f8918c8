namespace Assets.Lib.tool;

/// <summary>A masked amount between 0 and a maximum, such as a shield.</summary>
public sealed class BoundedGauge
{
    readonly MaskedLong max = new();
    readonly MaskedLong cur = new();

    public bool isFull => getCur() == getMax();

    public long getMax() => max.get();

    public long getCur() => cur.get();

    /// <summary>Lowers the amount when it stood above.</summary>
    public void setMax(long value)
    {
        max.set(Math.Max(value, 0));
        setCur(getCur());
    }

    public void setCur(long value) => cur.set(Math.Clamp(value, 0, getMax()));

    public void add(long amount) => setCur(getCur() + amount);

    public void sub(long amount) => setCur(getCur() - amount);

    public void addPerMilleOfMax(int rate) => add(RateMath.mulPerMille(getMax(), rate));

    public void fill() => cur.set(getMax());

    /// <summary>0 to 1 in whole thousandths.</summary>
    public float ratio() => PlainGauge.ratio(getCur(), getMax());
}

/// <summary>An unmasked amount between two bounds.</summary>
public sealed class PlainGauge
{
    public long min;
    public long max;
    public long cur;

    public long missing => max - cur;

    public bool isFull => cur == max;

    public void sub(long amount) => add(-amount);

    public void addPerMilleOfMax(int rate) => add(RateMath.mulPerMille(max, rate));

    /// <summary>In whole thousandths.</summary>
    public float ratio() => ratio(cur, max);

    internal static float ratio(long cur, long max) =>
        max == 0 ? 0 : RateMath.PerMille.toRatio(((BigInt)cur * 1000 / max).clampToInt32());

    void add(long amount) => cur = Math.Max(Math.Min(cur + amount, max), min);
}
