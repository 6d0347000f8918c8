namespace Assets.S.play.ui.popup.status_win;

/// <summary>A list of titles and values. It is built when it is first shown; rows that change their height move those below.</summary>
public abstract class PageBhv : UiBhv, ILateFrame
{
    readonly List<PageEntry> entries = [];
    bool built;
    bool arrangePending;

    protected PageBhv()
    {
        const int margin = 14;
        View = Style.list(new(184, 97, 574, 358), start: new(14, ElementStartPosY + margin));
        new Node { Children = [View, Style.scrollbar(View, new(762, 96, 10, 360))] }.add(this);
    }

    public ScrollView View { get; }

    /// <summary>Upper edge of the first row, from the view's origin.</summary>
    protected virtual int ElementStartPosY => 155;

    /// <summary>Stacks the rows anew at the end of the frame.</summary>
    public void needArrange() => arrangePending = built;

    /// <summary>Adds all rows with <see cref="addElement"/> and <see cref="addSpace"/>, which do nothing later.</summary>
    protected abstract void fillPage();

    protected abstract ElementBhv titleRow(string icon);

    protected abstract ElementBhv valueRow();

    protected void addElement(ElementBhv element, int textId, int spaceBefore, int spaceAfter)
    {
        if (built) return;
        View.addChild(element.Node);
        element.build(this, textId);
        entries.Add(new(element, spaceBefore, spaceAfter));
    }

    protected void addSpace(int space)
    {
        if (!built) entries.Add(new(null, 0, space));
    }

    /// <summary>A title with its values, and the gap to the next group.</summary>
    protected void addGroup(string icon, int titleId, params ReadOnlySpan<int> valueIds)
    {
        addElement(titleRow(icon), titleId, 0, 15);
        foreach (var id in valueIds) addElement(valueRow(), id, 0, 5);
        addSpace(25);
    }

    protected override void onCreate()
    {
        if (built) return;
        fillPage();
        built = true;
        arrangeElements();
    }

    void ILateFrame.lateFrame(float dt)
    {
        if (!arrangePending) return;
        arrangePending = false;
        arrangeElements();
    }

    void arrangeElements()
    {
        var y = ElementStartPosY;
        foreach (var (row, spaceBefore, spaceAfter) in entries)
        {
            if (row is { Visible: false }) continue;
            y -= spaceBefore;
            if (row != null)
            {
                row.Node.Y = y;
                y -= row.Height;
            }
            y -= spaceAfter;
        }
    }

    /// <summary>A row, or a gap without one.</summary>
    readonly record struct PageEntry(ElementBhv? Row, int SpaceBefore, int SpaceAfter);
}
