namespace Assets.G.ui.style;

// Texts. The place is x and the middle of the capitals.
public static partial class Style
{
    /// <summary>Running text, 13 to 15; captions 10, descriptions 11 and labels 12. Never smaller than 10.</summary>
    public static Label text(Caption caption, float x, float y, float size = 13, Color? color = null, TextAlign align = TextAlign.Left, float width = 0) =>
        write(caption, FontStyle.Bold, x, y, size, color, align, width);

    /// <summary>Titles, 14 in rows and 18 on pages, and numbers.</summary>
    public static Label title(Caption caption, float x, float y, float size = 14, Color? color = null, TextAlign align = TextAlign.Left, float width = 0) =>
        write(caption, FontStyle.Heavy, x, y, size, color, align, width);

    /// <summary>
    /// Several lines from the top of a box, <paramref name="step"/> apart; a box without a height grows with them.
    /// Words that code colours need a <see cref="slate"/> behind them.
    /// </summary>
    public static Label paragraph(Caption caption, Rect box, float size = 13, Color? color = null, float step = 0)
    {
        if (step == 0) step = MathF.Round(size * 1.5f);
        return fill(new Label { Color = color ?? Ink.Dark, Box = box, Pivot = new(0, 1) }.lines(size, step), caption);
    }

    /// <summary>Sets a paragraph in letters of this size, with so much from one line to the next.</summary>
    public static Label lines(this Label paragraph, float size, float step)
    {
        const float letterHeight = 1.2f;
        (paragraph.Size, paragraph.LineSpacing) = (size, step - size * letterHeight);
        return paragraph;
    }

    /// <summary>A question or a heading of several lines, centred in a box.</summary>
    public static Label heading(Caption caption, Rect box, float size = 18, Color? color = null) =>
        fill(new() { Size = size, Style = FontStyle.Heavy, LineSpacing = size * 0.25f, Color = color ?? Ink.Dark, Align = TextAlign.Center, Box = box }, caption);

    /// <summary>The template of a label whose text code fills: its places look like "{v}".</summary>
    public static FormatLabel format(this Label label) => label.get<FormatLabel>() ?? label.add(new FormatLabel());

    static Label write(Caption caption, FontStyle style, float x, float y, float size, Color? color, TextAlign align, float width)
    {
        var height = MathF.Ceiling(size * 1.5f);
        var left = align switch { TextAlign.Left => 0, TextAlign.Center => width / 2, _ => width };
        return fill(new Label { Size = size, Style = style, Color = color ?? Ink.Dark, Align = align, Box = new(x - left, y - height / 2, width, height) }, caption);
    }

    static Label fill(Label label, Caption caption)
    {
        label.Text = caption.Text;
        if (caption.Table != "") label.add(new FormatLabel { UseTable = true, TableName = caption.Table, TextID = caption.Id });
        return label;
    }
}
