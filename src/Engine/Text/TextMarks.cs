using System.Globalization;

namespace Engine;

/// <summary>Reads the colour marks of a text: "[ffd552]" or "[ffd552c0]" begins a colour, "[-]" goes back to the one before.</summary>
struct TextMarks()
{
    readonly List<Color?> colors = [];

    /// <summary>The colour of what follows; none for the text's own.</summary>
    public readonly Color? Current => colors.Count == 0 ? null : colors[^1];

    public readonly void clear() => colors.Clear();

    /// <summary>When a mark begins at <paramref name="text"/>, takes it in and tells its length; else 0.</summary>
    public readonly int read(ReadOnlySpan<char> text)
    {
        if (text.StartsWith("[-]"))
        {
            if (colors.Count > 0) colors.RemoveAt(colors.Count - 1);
            return 3;
        }
        var end = text.IndexOf(']');
        if (end is not (7 or 9)) return 0;
        var digits = text[1..end];
        if (!uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var n)) return 0;
        if (digits.Length == 6) n = n << 8 | 0xFF;
        colors.Add(World.Current.Fonts.Tone(new((n >> 24) / 255f, (n >> 16 & 255) / 255f, (n >> 8 & 255) / 255f, (n & 255) / 255f)));
        return end + 1;
    }
}
