namespace Assets.Lib.text;

/// <summary>Where a bound value writes its text: a label, a place in a template, a plain string.</summary>
public abstract class FormatCore
{
    /// <summary>False until a text has arrived, and again after <see cref="invalidate"/>.</summary>
    public bool written { get; private set; }

    public void write(string text)
    {
        if (apply(text)) written = true;
    }

    /// <summary>Makes the next value write itself even when it is the same. For an owner that replaced the text.</summary>
    public virtual void invalidate() => written = false;

    /// <summary>Hears of the value that is shown here.</summary>
    internal virtual void hold(FormatValue value) { }

    /// <summary>Puts the text in its place; false when there is no such place.</summary>
    protected abstract bool apply(string text);
}

/// <summary>Fills a named place of a template.</summary>
public sealed class FormatterCore(TextFormatter formatter, string name) : FormatCore
{
    protected override bool apply(string text) => formatter.setFree(name, text);
}

/// <summary>Keeps the text for whoever reads it.</summary>
public sealed class StringCore : FormatCore
{
    public string? text { get; private set; }

    protected override bool apply(string text)
    {
        this.text = text;
        return true;
    }
}
