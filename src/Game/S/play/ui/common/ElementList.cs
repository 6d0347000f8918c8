namespace Assets.S.play.ui.common;

/// <summary>
/// A scrolling list with an element for each thing. Elements are made once, when the list is first shown or asked for
/// one. What is asked of a hidden list happens when it is shown.
/// </summary>
public abstract class ElementList<TElement>(ScrollView view) : UiBhv, IForeseen where TElement : UiBhv
{
    readonly List<TElement> elements = [];
    bool isBuilt;
    bool pendingReset;
    TElement? pendingScroll;

    public ScrollView View => view;

    public IReadOnlyList<TElement> Elements
    {
        get
        {
            buildElements();
            return elements;
        }
    }

    /// <summary>Place of the first element, from the view's origin, y up.</summary>
    protected virtual Vector2 first => default;

    /// <summary>From one element to the next.</summary>
    protected abstract Vector2 pitch { get; }

    /// <summary>Makes the elements that the list doesn't have yet; false when it has them.</summary>
    public bool buildElements()
    {
        if (isBuilt) return false;
        isBuilt = true;
        foreach (var element in createElements()) add(element);
        return true;
    }

    public void foresee()
    {
        if (!buildElements()) return;
        foreach (var element in elements) element.Node.foresee();
    }

    /// <summary>Empties the list; it is built anew when it is next needed.</summary>
    public void destroyElements()
    {
        foreach (var element in elements) element.Node.destroy();
        elements.Clear();
        (isBuilt, pendingScroll) = (false, null);
    }

    public TElement? find(Predicate<TElement> match)
    {
        buildElements();
        return elements.Find(match);
    }

    /// <summary>Lets the list glide until the element stands at the view's origin, or as near as its ends allow.</summary>
    public void scrollToElement(TElement? element)
    {
        if (element == null) return;
        if (!isShown)
        {
            pendingScroll = element;
            return;
        }
        View.springTo(View.Horizontal ? element.Node.X : -element.Node.Y);
    }

    public void resetScrollPos()
    {
        if (isShown) View.reset();
        else pendingReset = true;
    }

    public void updateAllElementUIs()
    {
        foreach (var element in elements) element.updateUI();
    }

    /// <summary>One for each thing, in order. The list gives them their places.</summary>
    protected abstract IEnumerable<TElement> createElements();

    protected override void onCreate() => buildElements();

    protected override void onShown()
    {
        buildElements();
        if (pendingReset || pendingScroll != null) View.reset();
        var wanted = pendingScroll;
        (pendingReset, pendingScroll) = (false, null);
        scrollToElement(wanted);
    }

    void add(TElement element)
    {
        var place = first + elements.Count * pitch;
        element.Node.LocalPosition = new(place, 0);
        View.addChild(element.Node);
        elements.Add(element);
    }
}
