using Assets.data.table;
using Assets.game.user;
using Assets.Lib.text;
using Assets.Lib.time;

namespace Assets.S.play.ui.popup.town_win.tax_income_page;

/// <summary>The gold that the town pays every few hours.</summary>
public sealed class Bhv : UiBhv
{
    const int nothingToCollect = 80001;

    public required Label GoldValue { get; init; }
    public required Node Waiting { get; init; }
    public required FormatLabel WaitingRemainTime { get; init; }
    public required Button Gain { get; init; }

    /// <summary>Shown until the server has told its time.</summary>
    public required Node Pending { get; init; }

    public TownWin TownWin => field ??= Node.findAbove<TownWin>()!;

    BigIntShortValue gold => field ??= new(new LabelCore(GoldValue), "N0");
    DurationValue remainTime => field ??= new(new FormatLabelCore(WaitingRemainTime, "v"));

    internal static Bhv layout()
    {
        Label gold, time;
        Button gain;
        Node waiting, pending;
        var root = TownWin.page("TaxIncomePage", "gold_cart", ("ui.town", 1202, "People times influence: that is what the town pays you."),
            Style.title(("ui.town", 101, "Taxes"), 308, 178, 20, width: 460),
            Style.hollow(new(308, 256, 460, 104), Style.amount(Style.icon("gold", 0, 0, 52), gold = Style.title("", 0, 0, 34), 230, 52, space: 10)),
            gain = Style.button(Card.saffron, ("ui.town", 1211, "Collect"), new(308, 384, 460, 64), 22),
            waiting = Style.hollow(new(308, 384, 460, 64), Style.amount(Style.icon("clock", 0, 0, 32), time = Style.title(("ui.town", 1212, "The next taxes in {v}"), 0, 0, 16), 230, 32)),
            pending = Style.hollow(new(308, 384, 460, 64), Style.title(("ui.town", 1221, "Asking the theatre clock…"), 230, 32, 16, Ink.Soft, TextAlign.Center, 440)));
        return root.add(new Bhv { GoldValue = gold, Waiting = waiting, WaitingRemainTime = time.format(), Gain = gain, Pending = pending });
    }

    public override void updateUI()
    {
        var town = TownWin.town;
        gold.set(town.taxGold);
        var isPending = town.isTaxPending;
        var isWaiting = !isPending && town.isTaxCounting;
        Pending.Active = isPending;
        Waiting.Active = isWaiting;
        Gain.Node.Active = !isPending && !isWaiting;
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
            if (result.@is(RefusalCode.NothingToCollect)) TownWin.notices?.showMsg(nothingToCollect);
            else TownWin.notices?.showResultOf(result);
            return;
        }
        TownWin.conAni.play("collectTax");
        if (result.Context.get<BigInt?>(ResNames.amount, null) is { } amount) Node.findAbove<PlayPopup>()?.StatusBar.GainGold.play(amount);
    }
}
