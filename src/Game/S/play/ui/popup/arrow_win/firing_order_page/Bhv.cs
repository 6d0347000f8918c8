using Assets.game.arrow;
using Assets.G.ui.system;
using Assets.Lib.sound;
using Element = Assets.S.play.ui.popup.arrow_win.firing_order_page.element.Bhv;

namespace Assets.S.play.ui.popup.arrow_win.firing_order_page;

/// <summary>The arrows in the order in which the hero fires them. The player drags one to another place.</summary>
public sealed class Bhv : UiBhv
{
    const int orderSound = 100110, columns = 3;

    /// <summary>Places of the tiles in the view, y up.</summary>
    const float left = -250, right = 200, stepX = 225, stepY = 100;

    /// <summary>Beyond this distance from the page's middle a dragged tile scrolls the list.</summary>
    const float edge = 145;

    /// <summary>What the list is pushed by in each frame, in steps of the wheel.</summary>
    const float push = 0.25f;

    /// <summary>Keeps the dragged tile in sight above the pointer.</summary>
    static readonly Vector2 dragOffset = new(0, 30);

    readonly List<Element> elements = [];
    Vector2 touchPoint;
    float top, bottom;
    bool isDirty;

    public required Button Reset { get; init; }
    public required Button ScrollUp { get; init; }
    public required Button ScrollDown { get; init; }
    public required ScrollView View { get; init; }
    public required Widget ViewTopPadding { get; init; }
    public required Widget ViewBottomPadding { get; init; }
    public required view.dragging.Bhv ViewDragging { get; init; }

    /// <summary>Marks the place that the dragged tile would take.</summary>
    public required Widget ViewDraggingFocused { get; init; }

    public ArrowWin ArrowWin => field ??= Node.findAbove<ArrowWin>()!;

    static float halfWidth => Element.Width / 2;

    static float halfHeight => Element.Height / 2;

    internal static Bhv layout()
    {
        const float width = 680, height = 360;
        Widget topPadding, bottomPadding, focused;
        view.dragging.Bhv dragging;
        Button up, down, reset;
        var list = Style.list(new(18, 8, width, height), start: new(366, 0));
        list.addChild(topPadding = new() { Width = width, Height = 4, Pivot = new(0.5f, 1) });
        list.addChild(bottomPadding = new() { Width = width, Height = 4, Pivot = new(0.5f, 1) });
        list.addChild(focused = new Image { Path = "kit/focus", Width = Element.Width, Height = Element.Height, Color = Color.hex("F5B83D"), Depth = 500 });
        list.addChild((dragging = firing_order_page.view.dragging.Bhv.layout()).Node);
        var page = Style.sheet(new(16, 88, 768, 376),
            list,
            up = Style.button(Card.teal, new(700, 8, 60, 40), arrow(180)),
            down = Style.button(Card.teal, new(700, 60, 60, 40), arrow(0)),
            Style.paragraph(("ui.arrow", 1351, "Drag the arrows into the order in which they fly."), new(699, 116, 64, 0), 10.5f, Ink.Soft, step: 15),
            reset = Style.button(Card.teal, ("ui.arrow", 1352, "Reset"), new(700, 324, 60, 40), 12));
        page.Name = "FiringOrderPage";
        return page.add(new Bhv
        {
            Reset = reset, ScrollUp = up, ScrollDown = down, View = list, ViewTopPadding = topPadding, ViewBottomPadding = bottomPadding,
            ViewDragging = dragging, ViewDraggingFocused = focused,
        });

        static Widget arrow(float angle)
        {
            var mark = Style.piece("more", new(21, 13, 18, 14));
            mark.Angle = angle;
            mark.Values.AddColor = Ink.Bone;
            return mark;
        }
    }

    public Element? findElementByArrowObj(ArrowSection arrow) => elements.Find(element => element.ArrowObj == arrow);

    protected override void onCreate()
    {
        buildElements();
        Reset.onClick(onResetClicked);
        showDragging(false);
        ArrowWin.arrows.firingOrderChanged += onFiringOrderChanged;
    }

    protected override void onShown()
    {
        ViewDragging.Layer.updateDepth();
        if (isDirty) arrangeElements(immediate: true);
    }

    protected override void onHidden() => showDragging(false);

    protected override void onRelease() => ArrowWin.arrows.firingOrderChanged -= onFiringOrderChanged;

    protected override void onFrame(float dt)
    {
        updateDragView();
        if (isDirty) arrangeElements(immediate: false);
        if (ScrollUp.isPressed) View.scroll(push);
        else if (ScrollDown.isPressed) View.scroll(-push);
    }

    void buildElements()
    {
        foreach (var arrow in ArrowWin.arrows.arrows)
        {
            var element = Element.layout();
            View.addChild(element.Node);
            element.arrowObj(arrow);
            elements.Add(element);
            var touches = element.Node.touches();
            touches.DragStarted += () => onDragStart(element);
            touches.Dragged += _ => onDrag();
            touches.DragEnded += () => onDragEnd(element);
        }
        top = ViewTopPadding.LocalPosition.Y - ViewTopPadding.Height - halfHeight;
        bottom = cellOf(elements.Count).Y;
        ViewBottomPadding.LocalPosition = new(0, bottom - halfHeight, 0);
        arrangeElements(immediate: true);
        View.reset();
    }

    void arrangeElements(bool immediate)
    {
        isDirty = false;
        foreach (var element in elements) element.arrange(cellOf(element.ArrowObj!.firingOrder), immediate);
    }

    /// <summary>Orders count from 1.</summary>
    Vector2 cellOf(int order) => new(left + (order - 1) % columns * stepX, top - (order - 1) / columns * stepY);

    int orderAt(Vector2 place)
    {
        if (elements.Count == 0) return 0;
        var column = Math.Clamp((int)((place.X - (left - halfWidth)) / stepX), 0, columns - 1);
        var row = Math.Clamp((int)((top + halfHeight - place.Y) / stepY), 0, (elements.Count - 1) / columns);
        return Math.Clamp(column + columns * row + 1, 1, elements.Count);
    }

    bool readTouch()
    {
        if (World.Current.Touch.Current is not { } touch) return false;
        touchPoint = touch.Position;
        return true;
    }

    void showDragging(bool shown) => ViewDragging.Con.Active = ViewDraggingFocused.Active = shown;

    void updateDragView()
    {
        if (!ViewDragging.Con.Active) return;
        var place = Vector2.Clamp(View.toLocal(touchPoint) + dragOffset, new(left, bottom), new(right, top));
        ViewDragging.Con.LocalPosition = new(place, 0);
        ViewDraggingFocused.LocalPosition = new(cellOf(orderAt(place)), 0);
    }

    void onDragStart(Element source)
    {
        if (!readTouch()) return;
        showDragging(true);
        source.Con.Active = false;
        ViewDragging.Element.arrowObj(source.ArrowObj);
        ViewDragging.Element.updateUI();
        updateDragView();
    }

    void onDrag()
    {
        if (!readTouch()) return;
        var (onPage, inView) = (Node.toLocal(touchPoint).Y, View.toLocal(touchPoint).Y);
        if (onPage > edge && inView < top + halfHeight - 5) View.scroll(push);
        else if (onPage < -edge && inView > bottom - halfHeight + 5) View.scroll(-push);
        updateDragView();
    }

    void onDragEnd(Element source)
    {
        if (readTouch()) updateDragView();
        var arrow = source.ArrowObj!;
        var order = orderAt(new(ViewDragging.Con.X, ViewDragging.Con.Y));
        if (order != arrow.firingOrder)
        {
            arrow.setFiringOrder(order, order > arrow.firingOrder ? FiringOrderMode.insertAfter : FiringOrderMode.insertBefore);
            source.arrange(cellOf(order), immediate: true);
            playOrdered();
        }
        source.Con.Active = true;
        showDragging(false);
        ViewDragging.Element.arrowObj(null);
    }

    void onFiringOrderChanged(ArrowSection arrow, FiringOrderMode mode) => isDirty |= mode != FiringOrderMode.assign;

    void onResetClicked() => SystemUIMgr.Inst.yesOrNo.title("ui.arrow", 10001).onYes(onResetConfirmed).hideOnYes(true).show();

    void onResetConfirmed()
    {
        ArrowWin.arrows.renumberFiringOrder();
        arrangeElements(immediate: true);
        playOrdered();
    }

    void playOrdered()
    {
        SoundManager.Inst.playFx(orderSound);
        ArrowWin.conAni.play("select");
    }
}
