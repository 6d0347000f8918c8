using Assets.Lib.text;

namespace Assets.G.ui.system.use_gem_confirm;

/// <summary>Asks whether to spend gems.</summary>
public class Bhv : YesOrNoBhv
{
    readonly LongValue price;

    Bhv() : this(Style.title("0", 0, 0, 28)) { }

    Bhv(Label gems) : base(
        Style.heading(("ui", 10001, "Spend gems?"), new(24, 21, 304, 46)),
        answer(Card.vermilion, ("ui", 102, "No"), 24),
        answer(Card.moss, ("ui", 101, "Yes"), 182),
        Style.amount(Style.icon("gem", 0, 0, 46), gems, 176, 92))
    {
        GemValue = gems;
        price = gems.number("N0");
    }

    public Label GemValue { get; }

    [Template("g/ui_imp/system_use_gem_confirm/Obj")]
    static Node layout() => new Bhv();

    public Bhv gem(int value)
    {
        price.set(value);
        return this;
    }

    protected override void onReset()
    {
        base.onReset();
        this.title("ui", 10001);
        gem(0);
    }
}
