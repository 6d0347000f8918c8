using System.Numerics;

namespace Engine;

/// <summary>A text on the stage, around its own place: damage numbers, names, rewards.</summary>
public class StageText : Node
{
    readonly TextBlock block = new();

    public string Text { get => block.Text; set => block.Text = value ?? ""; }

    /// <summary>As that of a <see cref="Label"/>.</summary>
    public string? Font { get; set; }

    /// <summary>In units of the stage.</summary>
    public float Size { get; set; } = 13;

    /// <summary>Units between two lines.</summary>
    public float LineSpacing { get; set; }

    public FontStyle Style { get => block.Style; set => block.Style = value; }

    public bool Markup { get; set; } = true;

    public Color Color { get; set; } = Color.White;

    /// <summary>Opacity beside that of the colour, for animations.</summary>
    public float Alpha { get; set; } = 1;

    public TextOutline? Outline { get => block.Outline; set => block.Outline = value; }

    public TextShadow? Shadow { get => block.Shadow; set => block.Shadow = value; }

    public SortingLayer Layer { get; set; } = SortingLayer.StageFx;

    public int Order { get; set; }

    /// <summary>The point of the text that sits on the object's place, in parts of its size from the lower left.</summary>
    public Vector2 Pivot { get; set; } = new(0.5f, 0.5f);

    TextLayout arrange() => block.arrange(new(Font, Size, LineSpacing, 0, 0, Pivot.X, Markup));

    protected internal override void draw(DrawList list, in Matrix3x2 place)
    {
        var printed = arrange().Printed;
        var corner = new Vector2(-Pivot.X, 1 - Pivot.Y) * printed;
        block.draw(list, place, corner, Color.withAlpha(Color.A * Alpha), new(Order, Layer));
    }
}
