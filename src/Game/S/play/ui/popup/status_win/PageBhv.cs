namespace Assets.S.play.ui.popup.status_win;

/// <summary>A list of titles and values. It is built when it is first shown; rows that change their height move those below.</summary>
public abstract class PageBhv : UiBhv, ILateFrame
{
    readonly List<PageEntry> entries = [];
    bool built;
    bool arrangePending;

    public ScrollView View { get; private set; } = null!;

    /// <summary>Upper edge of the first row, from the view's origin.</summary>
    protected virtual int ElementStartPosY => 155;

    internal static Node layout(PageBhv page)
    {
        const int margin = 14;
        var view = page.View = Style.list(new(24, 97, 734, 358), start: new(24, page.ElementStartPosY + margin));
        return new Node { Children = [view, Style.scrollbar(view, new(762, 96, 10, 360))], Components = [page] };
    }

    /// <summary>Stacks the rows anew at the end of the frame.</summary>
    public void needArrange() => arrangePending = built;

    /// <summary>Adds all rows with <see cref="addElement"/> and <see cref="addSpace"/>, which do nothing later.</summary>
    protected abstract void fillPage();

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
    protected void addGroup<TStat>(string icon, int titleId, params ReadOnlySpan<int> valueIds) where TStat : StatBhv, new()
    {
        addElement(TitleBhv.layout(icon), titleId, 0, 15);
        foreach (var id in valueIds) addElement(StatBhv.layout<TStat>(), id, 0, 5);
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
