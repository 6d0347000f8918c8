using Assets.Lib.text;

namespace Assets.G.ui.system.use_gem_confirm;

/// <summary>Asks whether to spend gems.</summary>
public class Bhv : YesOrNoBhv
{
    IntValue? price;

    public required Label GemValue { get; init; }

    [Template("g/ui_imp/system_use_gem_confirm/Obj")]
    static Node layout()
    {
        Label title, gems;
        Button yes, no;
        var window = WindowFrame.question(
            title = Style.title(("ui", 10001, "Spend gems?"), 176, 50, 18, align: TextAlign.Center, width: 304),
            Style.amount(Style.icon("gem", 0, 0, 46), gems = Style.title("0", 0, 0, 28), 176, 92),
            no = Style.button(Card.vermilion, ("ui", 102, "No"), new(24, 132, 146, 44), 16),
            yes = Style.button(Card.moss, ("ui", 101, "Yes"), new(182, 132, 146, 44), 16));
        window.add(new Bhv { Title = title.format(), GemValue = gems, Yes = yes, No = no });
        return window;
    }

    public Bhv gem(int value)
    {
        (price ??= new(new LabelCore(GemValue), "N0")).set(value);
        return this;
    }

    protected override void onReset()
    {
        base.onReset();
        this.title("ui", 10001);
        gem(0);
    }
}
