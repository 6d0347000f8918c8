namespace Assets.S.play.ui.popup.companion_view_win;

/// <summary>Rows as high as their texts, one below the other in a scrolling list.</summary>
public sealed class RowStack<TRow>(ScrollView view, float gap) where TRow : UiBhv
{
    readonly List<TRow> rows = [];
    bool isStale;

    public IReadOnlyList<TRow> Rows => rows;

    public float ContentHeight { get; private set; }

    public bool isScrollable => view.Height < ContentHeight;

    public void rebuild(IEnumerable<TRow> made)
    {
        clear();
        foreach (var row in made)
        {
            view.addChild(row.Node);
            row.updateUI();
            rows.Add(row);
        }
        arrange();
    }

    public void clear()
    {
        foreach (var row in rows) row.Node.destroy();
        rows.Clear();
        ContentHeight = 0;
    }

    public void updateAllElementUIs()
    {
        foreach (var row in rows) row.updateUI();
    }

    /// <summary>A row got another height. The others make room at the end of the frame.</summary>
    public void onElementUpdateSize() => isStale = true;

    public void arrangeIfStale()
    {
        if (isStale) arrange();
    }

    void arrange()
    {
        isStale = false;
        var y = 0f;
        foreach (var row in rows)
        {
            row.Node.LocalPosition = new(0, y, 0);
            y -= ((Widget)row.Node).Height + gap;
        }
        ContentHeight = -y;
    }
}
