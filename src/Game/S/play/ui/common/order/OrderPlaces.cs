namespace Assets.S.play.ui.common.order;

/// <summary>Numbered places in rows of three, counted from 1. They stand in a scrolling list, y up.</summary>
public sealed class OrderPlaces(int count, float top)
{
    public const float Width = 217, Height = 92;

    /// <summary>Above all tiles.</summary>
    public const int FrontDepth = 500;

    const int columns = 3;
    const float left = -250, stepX = 225, stepY = 100;

    public int Count => count;

    /// <summary>Middles of the outermost places, lower left and upper right.</summary>
    public (Vector2 Least, Vector2 Most) Limits => (new(left, placeOf(count).Y), new(left + (columns - 1) * stepX, top));

    public Vector2 placeOf(int order) => new(left + (order - 1) % columns * stepX, top - (order - 1) / columns * stepY);

    /// <summary>The nearest place; 0 when there is none.</summary>
    public int orderAt(Vector2 point)
    {
        if (count == 0) return 0;
        var column = Math.Clamp((int)((point.X - left + Width / 2) / stepX), 0, columns - 1);
        var row = Math.Clamp((int)((top + Height / 2 - point.Y) / stepY), 0, (count - 1) / columns);
        return Math.Min(column + columns * row + 1, count);
    }
}
