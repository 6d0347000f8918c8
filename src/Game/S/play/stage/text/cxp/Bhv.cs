using Assets.Lib.textmp;

namespace Assets.S.play.stage.text.cxp;

/// <summary>Experience that a fallen monster brings the companions.</summary>
public sealed class Bhv : text.Bhv
{
    internal Bhv() : base(moss, 14, rise) => FMText = Text.add(new FormatText { UseTable = true, TableName = words, TextID = 10001 });

    /// <summary>Has a place "v".</summary>
    public FormatText FMText { get; }
}
