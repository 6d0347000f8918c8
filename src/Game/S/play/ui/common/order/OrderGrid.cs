using Assets.G.ui.system;
using Assets.Lib.sound;

namespace Assets.S.play.ui.common.order;

/// <summary>A sheet with things in an order. The player drags one to another place, or puts all back into the first order.</summary>
public abstract class OrderGrid<TItem, TTile> : UiBhv where TItem : class where TTile : OrderTile<TItem>, new()
{
    /// <summary>So many tiles need buttons for scrolling.</summary>
    const int manyTiles = 10;

    /// <summary>Beyond this distance from the sheet's middle a dragged tile scrolls the list.</summary>
    const float edge = 145;

    /// <summary>What the list is pushed by in each frame, in steps of the wheel.</summary>
    const float push = 0.25f;

    /// <summary>Keeps the dragged tile in sight above the pointer.</summary>
    static readonly Vector2 dragOffset = new(0, 30);

    readonly List<TTile> tiles = [];
    readonly Widget mark;
    OrderPlaces places = new(0, 0);
    TTile? source;
    Vector2 touchPoint;
    bool isDirty;

    /// <param name="height">Of the list, before it is scaled.</param>
    /// <param name="more">Stands below it or beside it.</param>
    protected OrderGrid(string name, DraggedTile<TTile> dragged, Vector2 corner, float height, float scale, Button up, Button down, Button reset, params Node[] more)
    {
        ViewDragging = dragged;
        (ScrollUp, ScrollDown, Reset) = (up, down, reset);
        View = Style.list(new(0, 0, 674, height), start: new(361, 0));
        View.addChild(mark = new Image { Path = "kit/focus", Width = OrderPlaces.Width, Height = OrderPlaces.Height, Color = Color.hex("F5B83D"), Depth = OrderPlaces.FrontDepth });
        View.addChild(dragged.Node);
        var grid = new Widget { Box = new(corner.X, corner.Y, 0, 0), LocalScale = new(scale), Children = [View] };
        var sheet = Style.sheet(WindowFrame.Page, [grid, up, down, reset, .. more]);
        sheet.Name = name;
        sheet.add(this);
    }

    public ScrollView View { get; }

    public DraggedTile<TTile> ViewDragging { get; }

    public Button ScrollUp { get; }
    public Button ScrollDown { get; }
    public Button Reset { get; }

    /// <summary>Asks before all things are put back.</summary>
    protected abstract Caption resetQuestion { get; }

    /// <summary>The window's, which shows that the order has changed.</summary>
    protected abstract Animator motion { get; }

    protected abstract int placeCount { get; }

    protected abstract IEnumerable<TItem> items { get; }

    protected abstract void move(TItem item, int order);

    protected abstract void putBack();

    public TTile? find(TItem item) => tiles.find(item, static (tile, item) => tile.Item == item);

    protected override void onCreate()
    {
        showDragged(false);
        buildTiles();
        Reset.onClick(onResetClicked);
    }

    protected override void onShown()
    {
        if (isDirty) arrangeAll(immediate: true);
    }

    protected override void onHidden() => drop();

    protected override void onFrame(float dt)
    {
        updateDragged();
        if (isDirty) arrangeAll(immediate: false);
        if (ScrollUp.isPressed) View.scroll(push);
        else if (ScrollDown.isPressed) View.scroll(-push);
    }

    /// <summary>Scrolls the list for as long as it is held.</summary>
    protected static Button scroller(Rect box, bool isUp)
    {
        var mark = Style.piece("more", new(box.Width / 2 - 9, box.Height / 2 - 7, 18, 14));
        mark.Angle = isUp ? 180 : 0;
        mark.Values.AddColor = Ink.Bone;
        return Style.button(Card.teal, box, mark);
    }

    /// <summary>The tiles glide to their new places in the next frame.</summary>
    protected void onOrderChanged() => isDirty = true;

    void buildTiles()
    {
        const float margin = 4;
        places = new(placeCount, -margin - OrderPlaces.Height / 2);
        for (var order = 1; order <= places.Count; order++) View.addChild(hole(places.placeOf(order)));
        foreach (var item in items)
        {
            var tile = new TTile();
            tile.show(item);
            View.addChild(tile.Node);
            tiles.Add(tile);
            var touches = tile.Node.touches();
            touches.DragStarted += () => onDragStart(tile);
            touches.Dragged += _ => onDrag();
            touches.DragEnded += () => onDragEnd(tile);
        }
        arrangeAll(immediate: true);
        View.reset();
        ScrollUp.Node.Active = ScrollDown.Node.Active = tiles.Count >= manyTiles && View.MaxScroll > 0;
    }

    /// <summary>What is seen of a place without a tile.</summary>
    static Widget hole(Vector2 place)
    {
        var hole = Style.hollow(new(0, 0, OrderPlaces.Width, OrderPlaces.Height - 4));
        hole.LocalPosition = new(place, 0);
        return hole;
    }

    void arrangeAll(bool immediate)
    {
        isDirty = false;
        foreach (var tile in tiles) tile.arrange(places.placeOf(tile.order), immediate);
    }

    bool readTouch()
    {
        if (World.Current.Touch.Current is not { } touch) return false;
        touchPoint = touch;
        return true;
    }

    void showDragged(bool shown) => ViewDragging.Node.Active = mark.Active = shown;

    void updateDragged()
    {
        if (!ViewDragging.Node.Active) return;
        var (least, most) = places.Limits;
        var place = Vector2.Clamp(View.toLocal(touchPoint) + dragOffset, least, most);
        ViewDragging.Con.LocalPosition = new(place, 0);
        mark.LocalPosition = new(places.placeOf(places.orderAt(place)), 0);
    }

    void onDragStart(TTile tile)
    {
        if (!readTouch()) return;
        source = tile;
        showDragged(true);
        tile.Con.Active = false;
        ViewDragging.Element.show(tile.Item);
        updateDragged();
    }

    void onDrag()
    {
        if (source == null || !readTouch()) return;
        var (least, most) = places.Limits;
        var (onSheet, inView) = (Node.toLocal(touchPoint).Y, View.toLocal(touchPoint).Y);
        if (onSheet > edge && inView < most.Y + OrderPlaces.Height / 2 - 5) View.scroll(push);
        else if (onSheet < -edge && inView > least.Y - OrderPlaces.Height / 2 + 5) View.scroll(-push);
        updateDragged();
    }

    void onDragEnd(TTile tile)
    {
        // The window was closed over it.
        if (source != tile) return;
        if (readTouch()) updateDragged();
        var order = places.orderAt(new(ViewDragging.Con.X, ViewDragging.Con.Y));
        if (order != tile.order)
        {
            move(tile.Item!, order);
            tile.arrange(places.placeOf(tile.order), immediate: true);
            playOrdered();
        }
        drop();
    }

    void drop()
    {
        if (source != null) source.Con.Active = true;
        source = null;
        showDragged(false);
        ViewDragging.Element.show(null);
    }

    void onResetClicked() => SystemUIMgr.Inst.yesOrNo.title(resetQuestion.Table, resetQuestion.Id).onYes(onResetConfirmed).hideOnYes(true).show();

    void onResetConfirmed()
    {
        putBack();
        arrangeAll(immediate: true);
        playOrdered();
    }

    void playOrdered()
    {
        SoundManager.Inst.playFx(SoundId.Select);
        motion.play("select");
    }
}
