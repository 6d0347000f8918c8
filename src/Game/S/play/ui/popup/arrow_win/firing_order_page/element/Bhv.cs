using Assets.game.arrow;
using Assets.G.dynamic_asset;
using Assets.Lib.text;

namespace Assets.S.play.ui.popup.arrow_win.firing_order_page.element;

/// <summary>An arrow on its place in the firing order. It glides when that changes.</summary>
public sealed class Bhv : UiBhv
{
    internal const float Width = 217, Height = 92;

    const float moveTime = 0.4f;

    Vector2 moveStart;
    float moveTimeLeft;
    int shownOrder;

    public required Node Con { get; init; }
    public required Widget Bg { get; init; }
    public required Label Title { get; init; }
    public required Widget ModelBg { get; init; }
    public required UI2DSpriteBhv ModelIcon { get; init; }
    public required Node Lock { get; init; }
    public required Widget LockIcon { get; init; }

    /// <summary>Pales an arrow that the player doesn't own.</summary>
    public required Widget Inactive { get; init; }

    public required Widget OrderBg { get; init; }
    public required Label OrderLabel { get; init; }
    public required Widget OrderInactive { get; init; }

    /// <summary>None while the tile waits for one to be dragged.</summary>
    public ArrowSection? ArrowObj { get; private set; }

    public Vector2 ArrangePos { get; private set; }

    IntValue order => field ??= new(new LabelCore(OrderLabel));

    internal static Bhv layout()
    {
        Widget bg, plate, lockIcon, inactive, orderBg, orderInactive;
        Label title, number;
        Image icon;
        Node con, locked;
        var root = new Widget
        {
            Width = Width, Height = Height,
            Children =
            [
                con = new()
                {
                    Children =
                    [
                        bg = Style.piece("row", new(0, 0, Width, Height)),
                        plate = Style.piece("plate", new(10, 14, 62, 62)),
                        icon = Style.icon("", 41, 45, 56),
                        title = Style.title("", 82, 58, 14, width: 126),
                        locked = new() { Children = [lockIcon = Style.icon("lock", 41, 45, 34)] },
                        inactive = Style.piece("row", new(0, 0, Width, Height)),
                        orderBg = Style.piece("spell_count", new(82, 16, 34, 22)),
                        number = Style.title("", 99, 27, 14, Ink.Bone, TextAlign.Center),
                        orderInactive = Style.piece("spell_count", new(82, 16, 34, 22)),
                    ],
                },
            ],
        };
        inactive.Alpha = orderInactive.Alpha = 0.55f;
        return root.add(new Bhv
        {
            Con = con, Bg = bg, Title = title, ModelBg = plate, ModelIcon = icon.add(new UI2DSpriteBhv()), Lock = locked, LockIcon = lockIcon,
            Inactive = inactive, OrderBg = orderBg, OrderLabel = number, OrderInactive = orderInactive,
        });
    }

    public Bhv arrowObj(ArrowSection? arrow)
    {
        ArrowObj = arrow;
        if (arrow == null) shownOrder = 0;
        else
        {
            ModelIcon.Asset = arrow.info.icon;
            Title.Text = arrow.info.textRow?.name ?? "";
            updateUI();
        }
        return this;
    }

    public void arrange(Vector2 place, bool immediate)
    {
        ArrangePos = place;
        var now = new Vector2(Node.X, Node.Y);
        moveTimeLeft = immediate || now == place ? 0 : moveTime;
        moveStart = now;
        if (immediate) Node.LocalPosition = new(place, 0);
    }

    public override void updateUI()
    {
        if (ArrowObj is not { } arrow) return;
        if (shownOrder != arrow.firingOrder) setDepths(shownOrder = arrow.firingOrder);
        order.set(shownOrder);
        Lock.Active = arrow.isLocked;
        Inactive.Active = OrderInactive.Active = !arrow.hasOwnedState;
    }

    protected override void onCreate() => this.updateUIOnUpdate(true);

    protected override void onFrame(float dt)
    {
        if (moveTimeLeft <= 0) return;
        moveTimeLeft = Math.Max(0, moveTimeLeft - dt);
        var left = moveTimeLeft / moveTime;
        Node.LocalPosition = new(Vector2.Lerp(ArrangePos, moveStart, left * left), 0);
    }

    /// <summary>Earlier arrows lie over later ones while they pass each other.</summary>
    void setDepths(int firingOrder)
    {
        var first = (ArrowObj!.collection.arrows.Count - firingOrder) * 10 + 10;
        Bg.Depth = first;
        Title.Depth = ModelBg.Depth = first + 1;
        ModelIcon.Comp.Depth = first + 2;
        LockIcon.Depth = first + 3;
        Inactive.Depth = first + 4;
        OrderBg.Depth = first + 5;
        OrderLabel.Depth = first + 6;
        OrderInactive.Depth = first + 7;
    }
}
