using Assets.G.ui.system.yes_or_no;

namespace Assets.G.ui.system.yes_or_later_or_no;

/// <summary>A question that can be put off.</summary>
public class Bhv : YesOrNoBhv
{
    readonly Answer later = new(hidesByDefault: false);

    public required Button Later { get; init; }

    protected virtual bool canLater => true;

    [Template("g/ui_imp/system_yes_or_later_or_no/Obj")]
    static Node layout()
    {
        Label title;
        Button yes, later, no;
        var window = WindowFrame.question(
            title = Style.heading("", new(24, 28, 304, 96)),
            no = Style.button(Card.vermilion, ("ui", 102, "No"), new(24, 132, 94, 44), 15),
            later = Style.button(Card.teal, ("ui", 111, "Later"), new(129, 132, 94, 44), 15),
            yes = Style.button(Card.moss, ("ui", 101, "Yes"), new(234, 132, 94, 44), 15));
        window.add(new Bhv { Title = title.format(), Yes = yes, Later = later, No = no });
        return window;
    }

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
