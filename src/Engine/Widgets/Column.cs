namespace Engine;

/// <summary>Puts its active children below each other, so that hidden ones leave no gaps.</summary>
/// <param name="step">From one to the next.</param>
public sealed class Column(float step) : Widget
{
    /// <summary>To be called after children were added, shown or hidden.</summary>
    public void arrange()
    {
        var y = 0f;
        foreach (var child in Children)
        {
            if (child is not Widget { Active: true, IsDestroyed: false } widget) continue;
            widget.Box = new(0, y, widget.Width, widget.Height);
            y += step;
        }
    }

    protected override void onParentChanged()
    {
        arrange();
        base.onParentChanged();
    }
}
