namespace Assets.S.play.ui.popup.status_win;

/// <summary>What is seen of a row.</summary>
public abstract class RowFace : Widget
{
    protected const float width = 546;

    protected RowFace(float height, FormatLabel text, params Node[] children)
    {
        (Width, Height, Pivot, Text) = (width, height, new(0, 1), text);
        addChild(Con = new() { Children = children });
    }

    public Node Con { get; }

    public FormatLabel Text { get; }

    /// <summary>The text has changed, or may have.</summary>
    public virtual void fit() { }
}

/// <summary>Heads a group of values.</summary>
public sealed class TitleFace : RowFace
{
    public TitleFace(string icon) : this(icon, Style.title("", 34, 13, 17, width: width - 34)) { }

    TitleFace(string icon, Label title) : base(28, title.format(), Style.icon(icon, 13, 12, 28), title, Style.rule(0, 28, width)) { }
}

/// <summary>A value at the end of a dashed line from its caption.</summary>
public sealed class ValueFace : RowFace
{
    const float besideLeader = 8, margin = 6;

    readonly Label caption = Style.text("", 0, 11, 12, Ink.Soft), value = Style.title("", width, 11, 15, align: TextAlign.Right, width: 360);
    readonly Widget leader = Style.rule(0, 14, width);
    string said = "";

    public ValueFace() : base(24, new Label { Active = false }.format())
    {
        // A fortune has more digits than a line.
        value.Box = value.Box with { Y = margin / 2 - 1, Height = 0 };
        foreach (var part in (ReadOnlySpan<Node>)[Text.Node, leader, caption, value]) Con.addChild(part);
    }

    /// <summary>"Attack: 156317003808 (156c)" becomes a caption and a value.</summary>
    public override void fit()
    {
        if (Text.Label.Text == said) return;
        said = Text.Label.Text;
        var colon = said.AsSpan().IndexOfAny(':', '：');
        (caption.Text, value.Text) = (said[..Math.Max(0, colon)], said[(colon + 1)..].Trim());
        Height = margin + value.PrintedHeight;
        leader.X = (width + caption.PrintedWidth - value.PrintedWidth) / 2;
        leader.Width = width - caption.PrintedWidth - value.PrintedWidth - 2 * besideLeader;
    }
}
