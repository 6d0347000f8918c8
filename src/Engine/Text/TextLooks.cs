using System.Numerics;

namespace Engine;

public enum FontStyle
{
    /// <summary>Running text, captions.</summary>
    Bold,

    /// <summary>Titles, buttons, numbers: bold with a line of its own colour around it.</summary>
    Heavy,
}

public enum TextAlign { Left, Center, Right }

/// <summary>An edge around the letters; the width is part of the font size, at most 0.15.</summary>
public readonly record struct TextOutline(Color Color, float Width = 0.12f);

/// <summary>A copy of the letters behind them. The blur is part of the font size.</summary>
public readonly record struct TextShadow(Color Color, Vector2 Offset, float Blur = 0)
{
    /// <summary>The shade of letters that are cut into card.</summary>
    public TextShadow(Color color) : this(color, new(0, -0.9f)) { }
}
