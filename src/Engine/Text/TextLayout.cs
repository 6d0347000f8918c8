using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;

namespace Engine;

/// <summary>What decides where the letters of a text stand. A width or height of 0 leaves it free, no font takes the usual one.</summary>
readonly record struct TextShape(string? Font, float Size, float LineSpacing, float Width, float Height, float Align, bool Markup);

/// <summary>A letter in its place: the pen on the base line, from the top left of the text, y up.</summary>
struct PlacedGlyph
{
    public Glyph Glyph;
    public Vector2 Pen;
    public Color? Color;
}

/// <summary>Breaks a text into lines and measures it. Buffers are kept, so that a new text of usual length costs no memory.</summary>
sealed class TextLayout
{
    /// <summary>How many units a text may shrink to fit its box before it is cut.</summary>
    const float mostShrink = 2;

    const float shrinkStep = 0.5f, tolerance = 0.01f;

    readonly List<Letter> letters = [];
    readonly List<PlacedGlyph> placed = [];
    readonly TextMarks marks = new();
    TextShape shape;
    float size, widest, capMiddle;
    int lines;

    /// <summary>The box is too small for the whole text.</summary>
    bool isCut;

    /// <summary>Lines end with a sentence or a phrase, which takes a little more room.</summary>
    bool keepsPhrases;

    public ReadOnlySpan<PlacedGlyph> Glyphs => CollectionsMarshal.AsSpan(placed);

    /// <summary>The width of the widest line, and the height of all lines.</summary>
    public Vector2 Printed { get; private set; }

    /// <summary>The font size after shrinking.</summary>
    public float Size => size;

    bool isCentred => shape.Align == 0.5f;

    float lineHeight => lineHeightOf(size);

    /// <summary>A line without spacing.</summary>
    public static float lineHeightOf(float size) => size * 1.2f;

    public void build(Fonts fonts, string text, in TextShape shape)
    {
        this.shape = shape;
        capMiddle = fonts.capMiddle(shape.Font);
        read(fonts, text);
        (size, keepsPhrases) = (shape.Size, true);
        while (!arrange(null) && (keepsPhrases || size > shape.Size - mostShrink))
        {
            if (keepsPhrases) keepsPhrases = false;
            else size -= shrinkStep;
        }
        if (isCut) arrange(fonts.find('.', shape.Font));
        Printed = new(widest, lines == 0 ? 0 : lines * lineHeight + (lines - 1) * shape.LineSpacing);
        align();
    }

    void read(Fonts fonts, string text)
    {
        letters.Clear();
        marks.clear();
        var before = default(Letter);
        for (var i = 0; i < text.Length;)
        {
            if (shape.Markup && text[i] == '[' && marks.read(text.AsSpan(i)) is > 0 and var length)
            {
                i += length;
                continue;
            }
            Rune.DecodeFromUtf16(text.AsSpan(i), out var rune, out var used);
            i += used;
            if (rune.Value == '\r') continue;
            var letter = new Letter { Code = rune.Value, Color = marks.Current };
            if (rune.Value != '\n')
            {
                letter.Glyph = fonts.find(rune.Value, shape.Font);
                letter.Advance = letter.Glyph.Advance;
                if (before.Glyph?.Font == letter.Glyph.Font) letter.Kerning = letter.Glyph.Font.kerning(before.Code, letter.Code);
            }
            letters.Add(letter);
            before = letter;
        }
    }

    /// <summary>Places all letters at the present size. False when the box cuts some off; then three <paramref name="dot"/>s end the last line.</summary>
    bool arrange(Glyph? dot)
    {
        placed.Clear();
        (lines, widest, isCut) = (0, 0, false);
        var most = shape.Height > 0
            ? Math.Max(1, (int)((shape.Height + shape.LineSpacing + tolerance) / (lineHeight + shape.LineSpacing)))
            : int.MaxValue;
        for (var i = 0; i < letters.Count;)
        {
            if (lines == most)
            {
                isCut = true;
                break;
            }
            i = line(i, isLast: lines == most - 1, dot);
        }
        return !isCut;
    }

    /// <summary>Places a line from letter <paramref name="first"/> on and tells where the next one begins.</summary>
    int line(int first, bool isLast, Glyph? dot)
    {
        var all = CollectionsMarshal.AsSpan(letters);
        int end = first, next = -1, mayBreak = -1;
        float x = 0;
        for (; end < all.Length; end++)
        {
            ref var letter = ref all[end];
            if (letter.Code == '\n')
            {
                next = end + 1;
                break;
            }
            if (end > first && LineBreaks.allowed(all[end - 1].Code, letter.Code)) mayBreak = end;
            var advance = advanceOf(letter, end == first);
            if (shape.Width > 0 && x + advance > shape.Width + tolerance && letter.Code != ' ' && end > first)
            {
                if (isLast) next = all.Length;
                else next = end = bestEnd(first, mayBreak > first ? mayBreak : end);
                break;
            }
            x += advance;
        }
        if (next < 0) next = end;
        var endsByWidth = end < all.Length && all[end].Code != '\n';
        var cutsHere = isLast && (endsByWidth || next < all.Length);
        if (cutsHere)
        {
            isCut = true;
            next = all.Length;
            if (dot != null && shape.Width > 0)
                while (end > first + 1 && widthOf(first, end) + 3 * dot.Advance * size > shape.Width + tolerance) end--;
        }
        if (endsByWidth) while (end > first + 1 && all[end - 1].Code == ' ') end--;
        place(first, end, cutsHere ? dot : null);
        return next;
    }

    /// <summary>The letters of a line, and three dots behind them if there is one.</summary>
    void place(int first, int end, Glyph? dot)
    {
        var all = CollectionsMarshal.AsSpan(letters);
        var top = lines * (lineHeight + shape.LineSpacing);
        var pen = new Vector2(0, -(top + lineHeight / 2 + capMiddle * size));
        for (var i = first; i < end; i++)
        {
            ref var letter = ref all[i];
            if (i > first) pen.X += letter.Kerning * size;
            if (letter.Code is not (' ' or 0x3000 or 0xA0)) placed.Add(new() { Glyph = letter.Glyph, Pen = pen, Color = letter.Color });
            pen.X += letter.Advance * size;
        }
        if (dot != null)
        {
            for (var i = 0; i < 3; i++, pen.X += dot.Advance * size)
                placed.Add(new() { Glyph = dot, Pen = pen, Color = end > first ? all[end - 1].Color : null });
        }
        lines++;
        widest = Math.Max(widest, pen.X);
    }

    /// <summary>
    /// Where a line that can't go beyond <paramref name="end"/> ends best. No short word is to stand alone on the last line.
    /// </summary>
    int bestEnd(int first, int end)
    {
        if (!shape.Markup) return end;      // a player's own words, which mustn't jump while he writes
        var last = end;
        while (last < letters.Count && letters[last].Code != '\n') last++;
        var least = Math.Min(LineBreaks.isJapanese(letters[end].Code) ? 4 : 6, (last - first) / 3);
        var (best, most) = (end, 0);
        for (var i = Math.Min(end, last - least); i >= Math.Max(first + least, (first + end) / 2); i--)
            if (breakWorth(i) is var worth && worth > most) (best, most) = (i, worth);
        return best;
    }

    /// <summary>How well a new line begins at a letter: best, in a question below a title, with a sentence, and else with a phrase.</summary>
    int breakWorth(int i)
    {
        var (earlier, before, after) = (i < 2 ? ' ' : letters[i - 2].Code, letters[i - 1].Code, letters[i].Code);
        return !LineBreaks.allowed(before, after) ? 0
            : !keepsPhrases ? 1
            : isCentred && LineBreaks.endsSentence(before == ' ' ? earlier : before) ? 4
            : LineBreaks.beginsPhrase(earlier, before, after) ? 3
            : LineBreaks.beginsVerb(before, after) ? 2
            : 1;
    }

    float advanceOf(in Letter letter, bool isFirst) => (letter.Advance + (isFirst ? 0 : letter.Kerning)) * size;

    float widthOf(int first, int end)
    {
        float width = 0;
        for (var i = first; i < end; i++) width += advanceOf(letters[i], i == first);
        return width;
    }

    /// <summary>Moves centred and right-aligned lines within the text's width.</summary>
    void align()
    {
        if (shape.Align == 0) return;
        var width = shape.Width > 0 ? shape.Width : widest;
        var all = CollectionsMarshal.AsSpan(placed);
        for (var first = 0; first < all.Length;)
        {
            var end = first;
            while (end < all.Length && all[end].Pen.Y == all[first].Pen.Y) end++;
            var right = all[end - 1].Pen.X + all[end - 1].Glyph.Advance * size;
            for (; first < end; first++) all[first].Pen.X += (width - right) * shape.Align;
        }
    }

    struct Letter
    {
        public Glyph Glyph;
        public int Code;

        /// <summary>In parts of the font size; the kerning is that with the letter before.</summary>
        public float Advance, Kerning;

        public Color? Color;
    }
}
