using Assets.Lib.textmp;

namespace Assets.Lib.text;

/// <summary>Writes into a text on the stage.</summary>
public sealed class TextMeshCore(StageText renderer) : FormatCore
{
    protected override bool apply(string text)
    {
        renderer.Text = text;
        return true;
    }
}

/// <summary>A component of a label that needs the number behind its text.</summary>
public interface IValueReader { void read(FormatValue value); }

/// <summary>Writes into a label.</summary>
public sealed class LabelCore(Label label) : FormatCore
{
    internal override void hold(FormatValue value) => label.get<IValueReader>()?.read(value);

    protected override bool apply(string text)
    {
        label.Text = text;
        return true;
    }
}

/// <summary>Fills a named place of a stage text's template; its owner calls <see cref="FormatText.updateUI"/> after all values.</summary>
public sealed class FormatTextCore(FormatText ft, string freeName) : FormatCore
{
    protected override bool apply(string text)
    {
        ft.assignFree(freeName, text);
        return true;
    }
}

/// <summary>Fills a named place of a label's template; its owner calls <see cref="FormatLabel.updateUI"/> after all values.</summary>
public sealed class FormatLabelCore(FormatLabel label, string freeName) : FormatCore
{
    protected override bool apply(string text)
    {
        label.assignFree(freeName, text);
        return true;
    }
}
