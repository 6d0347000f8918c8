using System.Globalization;

namespace Engine;

/// <summary>A colour in parts of 1, not premultiplied.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    /// <summary>From "RRGGBB" or "RRGGBBAA", with or without "#".</summary>
    public static Color hex(string text)
    {
        var digits = text.AsSpan().TrimStart('#');
        var n = uint.Parse(digits, NumberStyles.HexNumber, CultureInfo.InvariantCulture);
        if (digits.Length <= 6) n = n << 8 | 0xFF;
        return new((n >> 24) / 255f, (n >> 16 & 255) / 255f, (n >> 8 & 255) / 255f, (n & 255) / 255f);
    }

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static Color operator +(Color a, Color b) => new(a.R + b.R, a.G + b.G, a.B + b.B, a.A + b.A);

    public Color withAlpha(float a) => this with { A = a };

    public static Color lerp(Color a, Color b, float t) =>
        new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);

    /// <summary>Four bytes, red lowest, as the vertex stream wants them.</summary>
    public uint packed() => part(R) | part(G) << 8 | part(B) << 16 | part(A) << 24;

    static uint part(float v) => (uint)(Math.Clamp(v, 0f, 1f) * 255f + 0.5f);
}
