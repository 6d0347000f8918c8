using Assets.Framework.res;
using Assets.G.dynamic_asset;
using Assets.Lib.text;

namespace Assets.S.play.ui.common.order;

/// <summary>A thing on its place in an order. It glides when that changes.</summary>
public abstract class OrderTile<TItem> : UiBhv where TItem : class
{
    const float moveTime = 0.4f;

    readonly IntValue number;
    readonly Widget plate, lockIcon, numberBg, numberInactive;
    readonly Image face, inactive;
    readonly Label title, numberLabel;
    readonly UI2DSpriteBhv icon;
    readonly Node locked;
    Vector2 moveStart;
    float moveTimeLeft;
    int shownOrder;

    protected OrderTile()
    {
        Image picture;
        var root = new Widget { Width = OrderPlaces.Width, Height = OrderPlaces.Height };
        root.addChild(Con = new()
        {
            Children =
            [
                face = Style.piece("row", new(0, 0, OrderPlaces.Width, OrderPlaces.Height)),
                plate = Style.piece("plate", new(10, 14, 62, 62)),
                picture = Style.icon("", 41, 45, 56),
                title = Style.title("", 82, 58, 14, width: 126),
                locked = new() { Children = [lockIcon = Style.icon("lock", 41, 45, 34)] },
                inactive = Style.piece("row", new(0, 0, OrderPlaces.Width, OrderPlaces.Height)),
                numberBg = Style.piece("spell_count", new(82, 16, 34, 22)),
                numberLabel = Style.title("", 99, 27, 14, Ink.Bone, TextAlign.Center),
                numberInactive = Style.piece("spell_count", new(82, 16, 34, 22)),
            ],
        });
        inactive.Alpha = numberInactive.Alpha = 0.55f;
        icon = picture.add(new UI2DSpriteBhv());
        number = new(new LabelCore(numberLabel));
        root.add(new HoverLight(face, inactive));
        root.add(this);
    }

    /// <summary>Hidden while the tile's copy is dragged.</summary>
    public Node Con { get; }

    /// <summary>None while the tile waits for one to be dragged.</summary>
    public TItem? Item { get; private set; }

    /// <summary>Where the tile stands or is on its way to.</summary>
    public Vector2 ArrangePos { get; private set; }

    /// <summary>Counts from 1.</summary>
    public abstract int order { get; }

    protected abstract string? name { get; }

    protected abstract SpriteAssetHandle? picture { get; }

    protected abstract bool isLocked { get; }

    /// <summary>What the player can't use yet is pale.</summary>
    protected abstract bool isUsable { get; }

    public void show(TItem? item)
    {
        Item = item;
        shownOrder = 0;
        if (item == null) return;
        icon.Asset = picture;
        title.Text = name ?? "";
        updateUI();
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
        if (Item == null) return;
        if (shownOrder != order) setDepths(shownOrder = order);
        number.set(shownOrder);
        locked.Active = isLocked;
        inactive.Active = numberInactive.Active = !isUsable;
    }

    protected override void onCreate() => this.updateUIOnUpdate(true);

    protected override void onFrame(float dt)
    {
        if (moveTimeLeft <= 0) return;
        moveTimeLeft = Math.Max(0, moveTimeLeft - dt);
        var left = moveTimeLeft / moveTime;
        Node.LocalPosition = new(Vector2.Lerp(ArrangePos, moveStart, left * left), 0);
    }

    /// <summary>Earlier tiles lie over later ones while they pass each other.</summary>
    void setDepths(int order)
    {
        var first = OrderPlaces.FrontDepth - 10 * order;
        face.Depth = first;
        title.Depth = plate.Depth = first + 1;
        icon.Comp.Depth = first + 2;
        lockIcon.Depth = first + 3;
        inactive.Depth = first + 4;
        numberBg.Depth = first + 5;
        numberLabel.Depth = first + 6;
        numberInactive.Depth = first + 7;
    }
}
