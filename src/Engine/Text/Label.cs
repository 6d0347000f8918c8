using System.Numerics;

namespace Engine;

/// <summary>
/// A text of the interface. A width or height of 0 follows the text: without both it stands free, with a width alone
/// it wraps and grows downwards, and in a box of fixed size it shrinks a little before it is cut. All sizes are
/// right as soon as the text is set, also on inactive objects.
/// </summary>
public class Label : Widget
{
    readonly TextBlock block = new();

    public string Text { get => block.Text; set => block.Text = value ?? ""; }

    /// <summary>Path of the font in which letters are looked for first; none follows the game's.</summary>
    public string? Font { get; set; }

    public float Size { get; set; } = 13;

    public FontStyle Style { get => block.Style; set => block.Style = value; }

    /// <summary>Units between two lines.</summary>
    public float LineSpacing { get; set; }

    /// <summary>The side on which lines begin; a boxed label without a width stands on that side of its box's x.</summary>
    public TextAlign Align { get; set; }

    /// <summary>Colours words: "[ffff00]gain[-]".</summary>
    public bool Markup { get; set; } = true;

    public TextOutline? Outline { get => block.Outline; set => block.Outline = value; }

    public TextShadow? Shadow { get => block.Shadow; set => block.Shadow = value; }

    public override float Width { get => base.Width > 0 ? base.Width : PrintedWidth; set => base.Width = value; }

    public override float Height { get => base.Height > 0 ? base.Height : PrintedHeight; set => base.Height = value; }

    /// <summary>The width of the longest line.</summary>
    public float PrintedWidth => arrange().Printed.X;

    public float PrintedHeight => arrange().Printed.Y;

    /// <summary>Where the last letter stands: the pen on its base line, from the top left of the text, y up.</summary>
    internal Vector2 LastPen => arrange().Glyphs is [.., var last] ? last.Pen : default;

    public override Rect Area
    {
        get
        {
            // In a box, what follows the text grows away from the box's corner and not around the pivot.
            var x = IsBoxed && base.Width == 0 ? (float)Align / 2 : Pivot.X;
            var y = IsBoxed && base.Height == 0 ? 1 : Pivot.Y;
            return new(-Width * x, -Height * y, Width, Height);
        }
    }

    protected internal override void draw(DrawList list, in Matrix3x2 place)
    {
        base.draw(list, place);
        var area = Area;
        // In a higher box the text stands where the pivot is: at the top, in the middle, or at the bottom.
        var spare = (area.Height - PrintedHeight) * (1 - Pivot.Y);
        block.draw(list, place, new(area.X, area.Top - spare), Color, new(Depth));
    }

    TextLayout arrange() => block.arrange(new(Font, Size, LineSpacing, base.Width, base.Height, (float)Align / 2, Markup));
}
