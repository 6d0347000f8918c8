namespace Assets.Lib.time;

/// <summary>One moment on the device clock, in ticks. 0 or less means "not set".</summary>
public sealed class TimeStamp(long ticks = 0)
{
    readonly MaskedLong value = new(ticks);

    /// <summary>Negative after the device clock was set back.</summary>
    public long elapsedTicks => TimeUnits.nowTicks - value.get();

    public long get() => value.get();

    public void set(long ticks) => value.set(ticks);

    public void setNow() => value.set(TimeUnits.nowTicks);

    public long getMs() => TimeUnits.ticksToMs(value.get());

    public DateTime toDateTime() => new(Math.Clamp(value.get(), 0, DateTime.MaxValue.Ticks), DateTimeKind.Local);

    public void copyFrom(TimeStamp other) => value.set(other.get());

    public void write(BinaryWriter writer) => writer.Write(value.get());

    public void read(BinaryReader reader) => value.set(reader.ReadInt64());
}
