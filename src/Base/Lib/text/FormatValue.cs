namespace Assets.Lib.text;

/// <summary>
/// A value bound to the place that shows it. Windows set it at every refresh; it is formatted and written only
/// when it changed or when the place is still empty.
/// </summary>
public abstract class FormatValue
{
    protected FormatValue(FormatCore? core)
    {
        this.core = core;
        core?.hold(this);
    }

    public FormatCore? core { get; }

    protected bool written => target.written;

    FormatCore target => core ?? throw new InvalidOperationException("The value has no place to be shown in.");

    /// <summary>Makes the next value write itself even when it is the same.</summary>
    public void invalidate() => core?.invalidate();

    protected void write(string text) => target.write(text);
}

/// <summary>A bound value of one type; what derives from it knows the format.</summary>
public abstract class FormatValue<T>(FormatCore? core) : FormatValue(core) where T : struct, IEquatable<T>
{
    /// <summary>The last value set.</summary>
    public T value { get; private set; }

    public void set(T value)
    {
        if (written && value.Equals(this.value)) return;
        this.value = value;
        show(value);
    }

    /// <summary>Writes a value that changed.</summary>
    protected abstract void show(T value);
}
