namespace Assets.Framework.gui.popup;

public readonly record struct LayerEntry(PopupWindowBhv window, int depth);

/// <summary>The windows that were opened together, each with the depth it got.</summary>
public sealed class Layer
{
    readonly List<LayerEntry> entries = new(4);

    public IReadOnlyList<LayerEntry> all => entries;

    public int minDepth => entries.Count == 0 ? 0 : entries.Min(static e => e.depth);

    public int maxDepth => entries.Count == 0 ? 0 : entries.Max(static e => e.depth);

    /// <summary>Places the window; false when the layer holds it already, which changes nothing.</summary>
    public bool add(PopupWindowBhv window, int depth)
    {
        if (find(window) != null) return false;
        window.Depth = depth;
        entries.Add(new(window, depth));
        return true;
    }

    public LayerEntry? find(PopupWindowBhv window)
    {
        foreach (var entry in entries)
            if (entry.window == window) return entry;
        return null;
    }

    /// <summary>Puts the window back to the depth that it got here; false when it isn't here.</summary>
    public bool applyDepth(PopupWindowBhv window)
    {
        if (find(window) is not { } entry) return false;
        window.Depth = entry.depth;
        return true;
    }

    public void clear() => entries.Clear();
}
