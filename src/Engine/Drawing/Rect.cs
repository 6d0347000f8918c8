using System.Numerics;

namespace Engine;

/// <summary>A rectangle by its corner with the smallest coordinates.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;

    public float Top => Y + Height;

    public Vector2 Center => new(X + Width / 2, Y + Height / 2);

    public bool contains(Vector2 p) => p.X >= X && p.X < Right && p.Y >= Y && p.Y < Top;

    public Rect intersect(Rect o)
    {
        var x = Math.Max(X, o.X);
        var y = Math.Max(Y, o.Y);
        return new(x, y, Math.Max(0, Math.Min(Right, o.Right) - x), Math.Max(0, Math.Min(Top, o.Top) - y));
    }

    /// <summary>The smallest rectangle around both.</summary>
    public Rect unite(Rect o)
    {
        var (x, y) = (Math.Min(X, o.X), Math.Min(Y, o.Y));
        return new(x, y, Math.Max(Right, o.Right) - x, Math.Max(Top, o.Top) - y);
    }
}

/// <summary>Widths along the four sides, in pixels of a picture or in canvas units.</summary>
public readonly record struct Borders(float Left, float Top, float Right, float Bottom);
