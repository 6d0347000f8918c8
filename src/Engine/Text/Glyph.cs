using System.Numerics;

namespace Engine;

/// <summary>Pictures letters that the packed fonts hold no field of, such as those of a name that a player typed.</summary>
public interface IGlyphSource
{
    /// <summary>The letter of the font at <see cref="DistanceField.PictureEm"/> pixels, or none.</summary>
    GlyphPicture? picture(string font, int code);
}

/// <summary>A character of a font in the running game. It comes onto an atlas page when it is first drawn.</summary>
sealed class Glyph(Font font, int code, float advance)
{
    bool isReady;

    public Font Font { get; } = font;

    public int Code { get; } = code;

    /// <summary>The way to the next character in parts of the font size.</summary>
    public float Advance { get; } = advance;

    /// <summary>The drawn rectangle from the pen on the base line, y up, in parts of the font size; empty when there is nothing to see.</summary>
    public Rect Box { get; private set; }

    public int Page { get; private set; }

    public Vector4 Uv { get; private set; }

    /// <summary>Puts the letter onto a page, once.</summary>
    public void prepare(World world)
    {
        if (isReady) return;
        isReady = true;
        if (Font.fieldOf(this, world.Fonts.Source) is not { } field) return;
        var (page, x, y) = world.GlyphPages.add(field.Texels, field.Width, field.Height);
        Page = page;
        Uv = new(x, y, x + field.Width, y + field.Height);
        var texel = Font.Scale / DistanceField.Em;
        Box = new(field.Left * texel, field.Bottom * texel, field.Width * texel, field.Height * texel);
    }
}

/// <summary>One font of the running game. Without a file it stands in where no content is loaded: texts have sizes, but nothing is seen.</summary>
sealed class Font(string path, FontFile? file)
{
    readonly Dictionary<int, Glyph?> glyphs = [];

    public float Scale => file?.Scale ?? 1;

    public float CapMiddle => file?.CapMiddle ?? 0.345f;

    public float HeavyLine => file?.HeavyLine ?? 0;

    public Glyph? glyph(int code)
    {
        if (glyphs.TryGetValue(code, out var found)) return found;
        if (file == null) return glyphs[code] = new(this, code, code < 0x1100 ? 0.5f : 1);
        var i = file.find(code);
        return glyphs[code] = i < 0 ? null : new(this, code, file.Glyphs[i].Advance);
    }

    public float kerning(int left, int right) => file?.kerning(left, right) ?? 0;

    public GlyphField? fieldOf(Glyph glyph, IGlyphSource? source)
    {
        if (file == null) return null;
        ref readonly var record = ref file.Glyphs[file.find(glyph.Code)];
        if (record.Length > 0) return new(file.field(record), record.Width, record.Height, record.Left, record.Bottom);
        return source?.picture(path, glyph.Code) is { Width: > 0 } picture ? DistanceField.from(picture) : null;
    }
}
