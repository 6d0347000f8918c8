namespace Assets.Lib.observable;

/// <summary>A derived int32 whose results are never stored plain.</summary>
public sealed class MaskedObservableInt : ReactValue<int>
{
    readonly MaskedInt firstHolder = new(), secondHolder = new();

    public override int primary => firstHolder.get();

    public override int secondary => secondHolder.get();

    protected override void storePrimary(int value) => firstHolder.set(value);

    protected override void storeSecondary(int value) => secondHolder.set(value);
}

/// <summary>A derived int64 whose results are never stored plain.</summary>
public sealed class MaskedObservableLong : ReactValue<long>
{
    readonly MaskedLong firstHolder = new(), secondHolder = new();

    public override long primary => firstHolder.get();

    public override long secondary => secondHolder.get();

    protected override void storePrimary(long value) => firstHolder.set(value);

    protected override void storeSecondary(long value) => secondHolder.set(value);
}

/// <summary>A derived big integer whose results are never stored plain.</summary>
public sealed class MaskedObservableBigInt : ReactValue<BigInt>
{
    readonly MaskedBigInt firstHolder = new(0), secondHolder = new(0);

    public override BigInt primary => firstHolder.get() ?? 0;

    public override BigInt secondary => secondHolder.get() ?? 0;

    protected override void storePrimary(BigInt value) => firstHolder.set(value);

    protected override void storeSecondary(BigInt value) => secondHolder.set(value);
}
