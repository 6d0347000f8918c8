using System.Numerics;

namespace Engine;

/// <summary>A laid-out text and how it is drawn; the common part of <see cref="Label"/> and <see cref="StageText"/>.</summary>
sealed class TextBlock
{
    readonly TextLayout layout = new();
    bool isValid;
    int version;
    TextShape shape;

    public string Text
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            isValid = false;
        }
    } = "";

    public FontStyle Style { get; set; }

    public TextOutline? Outline { get; set; }

    public TextShadow? Shadow { get; set; }

    /// <summary>Lays the text out when something changed since the last call.</summary>
    public TextLayout arrange(in TextShape shape)
    {
        var fonts = World.Current.Fonts;
        fonts.refresh();
        if (isValid && version == fonts.Version && this.shape == shape) return layout;
        (isValid, version, this.shape) = (true, fonts.Version, shape);
        layout.build(fonts, Text, shape);
        return layout;
    }

    /// <summary>Draws the text that <see cref="arrange"/> laid out, its top left corner at <paramref name="corner"/>.</summary>
    public void draw(DrawList list, in Matrix3x2 place, Vector2 corner, Color color, in TextSlot slot)
    {
        var alpha = color.A * list.State.Alpha;
        if (alpha <= 0 || layout.Glyphs.IsEmpty) return;
        // Whole layers, so that the edge of one letter never covers the next one.
        if (Shadow is { } shadow)
            letters(list, place, corner + shadow.Offset, shadow.Color, false, alpha, Outline?.Width ?? 0, shadow.Blur, slot);
        if (Outline is { } outline)
            letters(list, place, corner, outline.Color, false, alpha, outline.Width, 0, slot);
        letters(list, place, corner, World.Current.Fonts.Tone(color).withAlpha(1), true, alpha, 0, 0, slot);
    }

    void letters(DrawList list, in Matrix3x2 place, Vector2 corner, Color color, bool isMarked, float alpha, float growth, float blur, in TextSlot slot)
    {
        var world = World.Current;
        var size = layout.Size;
        var own = color.withAlpha(color.A * alpha).packed();
        var x = new Vector2(place.M11, place.M12) * size;
        var y = new Vector2(place.M21, place.M22) * size;
        foreach (ref readonly var letter in layout.Glyphs)
        {
            var glyph = letter.Glyph;
            glyph.prepare(world);
            var box = glyph.Box;
            if (box.Width == 0) continue;
            ref var item = ref slot.add(list);
            item.Corner = Vector2.Transform(corner + letter.Pen, place) + x * box.X + y * box.Y;
            item.AxisX = x * box.Width;
            item.AxisY = y * box.Height;
            item.Uv = glyph.Uv;
            item.Page = glyph.Page;
            item.Kind = SpriteInstance.Text;
            item.Color = isMarked && letter.Color is { } mark ? mark.withAlpha(mark.A * alpha).packed() : own;
            var texels = DistanceField.Em / glyph.Font.Scale;
            // Half of the line around heavy letters lies outside of them.
            var edge = growth + (Style == FontStyle.Heavy ? glyph.Font.HeavyLine / 2 : 0);
            item.Extra = new(DistanceField.valueAt(edge * texels), DistanceField.Outside + DistanceField.Inside, blur * texels, 0);
        }
    }
}

/// <summary>Where a text's letters are sorted in: among widgets, or on the stage.</summary>
readonly record struct TextSlot(int Depth, SortingLayer? Layer = null)
{
    public ref SpriteInstance add(DrawList list)
    {
        if (Layer is { } layer) return ref list.addStage(layer, Depth);
        return ref list.addWidget(Depth);
    }
}
