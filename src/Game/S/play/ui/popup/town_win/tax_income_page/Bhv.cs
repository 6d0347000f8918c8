using Assets.data.table;
using Assets.game.user;
using Assets.Lib.text;
using Assets.Lib.time;

namespace Assets.S.play.ui.popup.town_win.tax_income_page;

/// <summary>The gold that the town pays every few hours.</summary>
public sealed class Bhv : UiBhv
{
    const int nothingToCollect = 80001;

    static readonly Emitter fountain = new()
    {
        Sprites = ["icons/gold"], Bursts = [(0.08f, 28)], Seconds = 0.3f, Most = 28, Area = new(16, 4), Direction = (55, 125), Speed = (200, 480),
        Gravity = new(0, -640), Life = (0.9f, 1.4f), Size = (16, 26), Tumble = (0.8f, 2), SizeOverLife = [(0, 1), (0.85f, 1), (1, 0)],
    };

    /// <summary>Fly out of the cart.</summary>
    readonly ParticleView coins = new(fountain);

    internal Bhv()
    {
        var cart = Style.icon("gold_cart", 178, 430, 50);
        cart.Name = "Cart";
        Label time;
        TownPage.layout("TaxIncomePage",
            TownPage.view("harvest", new(560, 30), new Townsfolk()),
            ("ui.town", 101, "Taxes"),
            ("ui.town", 1202, "The more people and influence, the more gold. People whom you rescue settle here."),
            [
                .. TownPage.rule(cart), new Widget { Box = new(178, 418, 0, 0), Depth = 30, Children = [coins] },
                Style.hollow(TownPage.Amount, Style.amount(Style.icon("gold", 0, 0, 38), GoldValue = Style.title("", 0, 0, 28), 184, 28, space: 10)),
                Gain = Style.button(Card.saffron, ("ui.town", 1211, "Collect"), TownPage.Action, 20),
                Waiting = Style.hollow(TownPage.Action, Style.amount(Style.icon("clock", 0, 0, 30), time = Style.title(("ui.town", 1212, "The next taxes in {v}"), 0, 0, 16), 184, 25)),
                Pending = Style.hollow(TownPage.Action, Style.title(("ui.town", 1221, "Asking the theatre clock…"), 184, 25, 16, Ink.Soft, TextAlign.Center, 350)),
            ]).add(this);
        WaitingRemainTime = time.format();
    }

    public Label GoldValue { get; }
    public Node Waiting { get; }
    public FormatLabel WaitingRemainTime { get; }
    public Button Gain { get; }

    /// <summary>Shown until the server has told its time.</summary>
    public Node Pending { get; }

    public TownWin TownWin => field ??= Node.findAbove<TownWin>()!;

    BigIntShortValue gold => field ??= GoldValue.amount();
    DurationValue remainTime => field ??= WaitingRemainTime.time("v");

    public override void updateUI()
    {
        var town = TownWin.town;
        gold.set(town.taxGold);
        var isPending = town.isTaxPending;
        var isWaiting = !isPending && town.isTaxCounting;
        Pending.Active = isPending;
        Waiting.Active = isWaiting;
        Gain.Node.Active = !isPending && !isWaiting;
        ((Widget)Gain.Node).Enabled = town.canCollectTax;
        if (!isWaiting) return;
        remainTime.set(TimeUnits.ticksToMs(town.taxRemaining), DurationStyle.ClockCeil);
        WaitingRemainTime.updateUI();
    }

    protected override void onCreate()
    {
        this.updateUIOnUpdate(true);
        Gain.onClick(() => TownWin.town.collectTax(onCollected));
    }

    void onCollected(QueryResult result)
    {
        if (!result.isSuccess)
        {
            if (result.@is(RefusalCode.NothingToCollect)) PlayBhv.Notices?.showMsg(nothingToCollect);
            else PlayBhv.Notices?.showResultOf(result);
            return;
        }
        TownWin.conAni.play("collectTax");
        coins.play();
        if (result.Context.get<BigInt?>(ResNames.amount, null) is { } amount) Node.findAbove<PlayPopup>()?.StatusBar.GainGold.play(amount);
    }
}
