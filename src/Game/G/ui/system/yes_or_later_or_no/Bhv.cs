using Assets.G.ui.system.yes_or_no;

namespace Assets.G.ui.system.yes_or_later_or_no;

/// <summary>A question that can be put off.</summary>
public class Bhv : YesOrNoBhv
{
    readonly Answer later = new(hidesByDefault: false);

    Bhv() : this(answer(Card.teal, ("ui", 111, "Later"), 129, 94)) { }

    Bhv(Button later) : base(
        Style.heading("", new(24, 28, 304, 96)),
        answer(Card.vermilion, ("ui", 102, "No"), 24, 94),
        answer(Card.moss, ("ui", 101, "Yes"), 234, 94),
        later) => Later = later;

    public Button Later { get; }

    protected virtual bool canLater => true;

    [Template("g/ui_imp/system_yes_or_later_or_no/Obj")]
    static Node layout() => new Bhv();

    public Bhv onLater(Action callback)
    {
        later.callback = callback;
        return this;
    }

    public Bhv onLater(Action<YesOrNoBhv> callback)
    {
        later.dialogCallback = callback;
        return this;
    }

    public Bhv hideOnLater(bool hide)
    {
        later.hides = hide;
        return this;
    }

    protected override void onCreate()
    {
        base.onCreate();
        Later.onClick(() => answer(later, canLater, null));
    }

    protected override void onReset()
    {
        base.onReset();
        later.reset();
    }
}
