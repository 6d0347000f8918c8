namespace Assets.S.play.ui.dynamic.tutorial_highlight;

/// <summary>
/// A frame with arrows that points at any widget, follows it and is seen only while it is. A free one waits among the
/// scene's passing things.
/// </summary>
public sealed class Bhv : UiBhv
{
    /// <summary>Over everything that the target is made of.</summary>
    const int depthAbove = 1000;

    /// <summary>From the frame to the arrow's tip.</summary>
    const float gap = 4;

    /// <summary>A wider target has room for the arrow beside its caption, so that no words above it are covered.</summary>
    const float wide = 180;

    /// <summary>A target of some width bears the arrow over its right end, where words above it have mostly ended.</summary>
    const float broad = 120;

    /// <summary>How far the middle of an arrow in a wide target stands inside.</summary>
    const float dip = 20;

    /// <summary>What is lower than this is a tab, which has other things close above it. The arrow's tip sinks so far into it.</summary>
    const float low = 36, sink = 12;

    static readonly Clip beckon = new Clip("show", 0.9f) { Loop = true }
        .at("Box").alpha([(0, 1), (0.45f, 0.45f, Ease.InOut), (0.9f, 1, Ease.InOut)])
        .at("ArrowDown").y([(0, 0), (0.45f, 6, Ease.InOut), (0.9f, 0, Ease.InOut)])
        .at("ArrowUp").y([(0, 0), (0.45f, -6, Ease.InOut), (0.9f, 0, Ease.InOut)]);

    Bhv()
    {
        new Widget
        {
            Children = [Con = new("Con") { Children = [Box = Style.piece("focus", default), ArrowDown = Style.piece("point", new(0, 0, 34, 34)), ArrowUp = Style.piece("point", new(0, 0, 34, 34))] }],
        }.add(this);
        (Box.Name, ArrowDown.Name, ArrowUp.Name) = ("Box", "ArrowDown", "ArrowUp");
        Box.Color = Color.hex("FFC83D");
        ArrowUp.Angle = 180;
        Con.add(new Animator(beckon));
    }

    public Node Con { get; }
    public Widget Box { get; }

    /// <summary>Stands over the target and points down at it.</summary>
    public Widget ArrowDown { get; }

    public Widget ArrowUp { get; }

    /// <summary>None while it is free.</summary>
    public Node? TargetUI { get; private set; }

    public bool isFree => TargetUI == null;

    public Animator conAni => field ??= Con.get<Animator>()!;

    Widget own => (Widget)Node;

    [Template("play/ui/dynamic/TutorialHighlight")]
    static Node layout() => new Bhv();

    /// <summary>Points at this object. None leaves the highlight where it is, unseen.</summary>
    public Bhv targetUI(Node? target)
    {
        if (target == TargetUI) return this;
        TargetUI = target;
        if (target == null) return this;
        stand(target);
        if (target is Widget widget) (own.Width, own.Height) = (widget.Width, widget.Height);
        own.Depth = ArrowDown.Depth = ArrowUp.Depth = Box.Depth = Math.Max(0, (target as Widget)?.Depth ?? 0) + depthAbove;
        arrange();
        return this;
    }

    public Bhv showArrowDown() => showArrows(down: true, up: false);

    public Bhv pointArrowDown() => showArrowDown();

    public Bhv showArrowUp() => showArrows(down: false, up: true);

    public Bhv showBothArrows() => showArrows(down: true, up: true);

    public Bhv hideAllArrows() => showArrows(down: false, up: false);

    public Bhv free()
    {
        TargetUI = null;
        if (PlayBhv.UIBhv?.Dynamic is { } parking) stand(parking.Node);
        hide();
        return this;
    }

    public override void updateUI() => Con.Active = TargetUI is { ActiveInHierarchy: true } && PlayBhv.UIBhv is not { Center.isCurtainDown: true };

    protected override void onCreate() => this.updateUIOnUpdate(true);

    void stand(Node parent)
    {
        Node.setParent(parent);
        Node.LocalScale = Vector2.One;
        Node.LocalPosition = default;
    }

    /// <summary>Fits the frame round the target, whose pivot need not be its middle.</summary>
    void arrange()
    {
        var area = TargetUI is Widget widget ? widget.Area : default;
        own.Pivot = (TargetUI as Widget)?.Pivot ?? own.Pivot;
        (Box.Width, Box.Height) = (area.Width + 8, area.Height + 8);
        Box.LocalPosition = new(area.Center, 0);
        var (x, distance) = area.Width < wide
            ? (area.Width < broad ? area.Center.X : area.Right - ArrowDown.Width / 2, (area.Height < low ? -sink : gap) + ArrowDown.Height / 2)
            : (area.Right - ArrowDown.Width, -dip);
        ArrowDown.LocalPosition = new(x, area.Top + distance, 0);
        ArrowUp.LocalPosition = new(x, area.Y - distance, 0);
    }

    Bhv showArrows(bool down, bool up)
    {
        ArrowDown.Active = down;
        ArrowUp.Active = up;
        return this;
    }
}
