using Assets.game.user;
using Assets.Lib.text;

namespace Assets.S.play.ui.bottom.tutorial_mission;

/// <summary>What the player is asked to do now, and how far he has come.</summary>
public sealed class Bhv : UiBhv
{
    readonly LongValue current, goal;
    readonly BigIntGauge purse = new();
    readonly Image purseBar;
    readonly BigIntShortValue saved, price;

    Bhv()
    {
        new Widget
        {
            Width = 100, Height = 45,
            Children =
            [
                Style.piece("menu", new(0, 0, 100, 45),
                    Desc = Style.heading("", new(4, 2, 92, 28), 10.5f),
                    Title = Style.text("{c} / {m}", 50, 38, 10, align: TextAlign.Center, width: 90).format()),
                Savings = new()
                {
                    Children =
                    [
                        Style.gauge("saffron", new(18, -23, 78, 18), out purseBar), Style.icon("gold", 10, -14, 26),
                        SavingsValue = Style.title("{v} / {p}", 59, -14, 11, Ink.Bone, TextAlign.Center, 70).format(),
                    ],
                },
            ],
        }.add(this);
        SavingsValue.Label.Outline = new(Ink.Edge);
        (current, goal) = (Title.number("c"), Title.number("m"));
        (saved, price) = (SavingsValue.amount("v", "N0"), SavingsValue.amount("p", "N0"));
    }

    public FormatLabel Title { get; }

    public Label Desc { get; }

    /// <summary>Shown while the player can't pay yet what he is asked to buy.</summary>
    public Node Savings { get; }

    public FormatLabel SavingsValue { get; }

    [Template("play/ui/bottom/TutorialMission")]
    static Node layout() => new Bhv();

    public Bhv processValue(int done, int all)
    {
        current.set(done);
        goal.set(all);
        Title.updateUI();
        return this;
    }

    /// <summary>Shows how the gold for a purchase comes together.</summary>
    public Bhv saveFor(BigInt gold)
    {
        purse.setMaximum(gold);
        purse.setCurrent(UserDataHolder.user.wallet.getGold());
        Savings.Active = !purse.isFull;
        if (!Savings.Active) return this;
        purseBar.Fill = purse.ratio();
        saved.set(purse.current);
        price.set(gold);
        SavingsValue.updateUI();
        return this;
    }

    /// <summary>One of the tutorial's texts.</summary>
    public Bhv desc(int textId) => desc(TextTableHook.Inst.lookup("ui.tutorial", textId) ?? "");

    public Bhv desc(string text)
    {
        Desc.Text = text;
        return this;
    }
}
