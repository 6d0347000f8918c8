namespace Engine;

/// <summary>Puts its active children into cells, row by row from the top left; one column makes a list.</summary>
public sealed class Grid : Widget
{
    public int Columns { get; init; } = 1;

    /// <summary>From one cell to the next.</summary>
    public float StepX { get; init; }

    public float StepY { get; init; }

    /// <summary>To be called after children were added, shown or hidden. The grid grows with its rows.</summary>
    public void arrange()
    {
        var cell = 0;
        foreach (var child in Children)
        {
            if (child is not Widget { Active: true, IsDestroyed: false } widget) continue;
            widget.Box = new(cell % Columns * StepX, cell / Columns * StepY, widget.Width, widget.Height);
            cell++;
        }
        Width = Math.Max(Width, Columns * StepX);
        Height = (cell + Columns - 1) / Columns * StepY;
    }

    protected override void onParentChanged()
    {
        arrange();
        base.onParentChanged();
    }
}
