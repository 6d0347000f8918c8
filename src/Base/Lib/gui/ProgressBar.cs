using Assets.Lib.text;

namespace Assets.Lib.gui;

public enum ProgressLabel
{
    /// <summary>The owner writes the label.</summary>
    custom,
    percent,
}

/// <summary>Shows a fraction as the filled part of a picture, and as a percentage if wanted.</summary>
public sealed class ProgressBar : Component
{
    public Image? Bar { get; init; }

    public Label? Label { get; init; }

    public ProgressLabel LabelType { get; init; }

    /// <summary>Numeric format of the percentage, such as "F0".</summary>
    public string LabelFormat { get; init; } = "F0";

    /// <summary>0 to 1; -1 without a bar.</summary>
    public float FillAmount
    {
        get => Bar?.Fill ?? -1;
        set
        {
            if (Bar != null) Bar.Fill = value;
            if (LabelType == ProgressLabel.percent && Label != null) Label.Text = PercentFormat.fraction(value, LabelFormat);
        }
    }
}
