using ForgeBuff = Assets.game.user.buff.Buff;
using Assets.game.local;
using Assets.Lib.text;
using Assets.Lib.time;

namespace Assets.S.play.ui.popup.bow_win.forge.normal;

/// <summary>The usual fire. A better one can be lit, but not twice in a row.</summary>
public sealed class Bhv : UiBhv
{
    ForgeBuff? fire;

    internal Bhv()
    {
        new Node("Normal")
        {
            Children =
            [
                Style.title(("ui.bow", 20001, "Forge"), 90, 29, 16),
                CooltimeValue = Style.text(("ui.bow", 20002, "One try every {v} seconds"), 90, 51, 13, Ink.Soft, width: 330).format(),
                Buff = Style.button(Card.saffron, ("ui.bow", 20003, "Light the legendary forge"), new(440, 16, 312, 46), 14, "forge_legend"),
                BuffWaiting = new()
                {
                    Children =
                    [
                        Style.text(("ui.bow", 20004, "The legendary forge rests."), 752, 18, 11, Ink.Soft, TextAlign.Right, 330),
                        Style.text(("ui.bow", 20005, "Ready again in"), 542, 44, 12, align: TextAlign.Right, width: 130),
                        Style.gauge("teal", new(552, 32, 200, 22), out var bar),
                        BuffWaitingTime = Style.title("", 652, 43, 12, Ink.Bone, TextAlign.Center, 190),
                    ],
                },
            ],
        }.add(this);
        BuffWaitingTime.Shadow = new(Ink.Edge);
        BuffWaitingBar = bar;
    }

    public FormatLabel CooltimeValue { get; }
    public Button Buff { get; }
    public Node BuffWaiting { get; }
    public Label BuffWaitingTime { get; }
    public Image BuffWaitingBar { get; }

    MilliValue interval => field ??= CooltimeValue.thousandths("v", 3);
    DurationValue waitingTime => field ??= BuffWaitingTime.time();

    public override void updateUI()
    {
        interval.set(view.Bhv.bow.forge.forgeIntervalMs);
        CooltimeValue.updateUI();
        fire ??= forge.Bhv.buff;
        var isWaiting = fire is { isWaiting: true } or { isPurchasePending: true };
        BuffWaiting.Active = isWaiting;
        Buff.Node.Active = !isWaiting;
        if (isWaiting) updateWaiting(fire!);
    }

    protected override void onCreate()
    {
        this.updateUIOnUpdate(true);
        LocalDurationFormat.withUnits(waitingTime.format);
        Buff.onClick(onBuffClicked);
    }

    void updateWaiting(ForgeBuff fire)
    {
        BuffWaitingBar.Fill = fire.isWaiting ? fire.getWaitingRatio() : fire.getPurchaseRatio();
        waitingTime.set(TimeUnits.roundUpToSecondMs(fire.isWaiting ? fire.getRemainingWaitingMs() : fire.getRemainingPurchaseMs()), DurationStyle.Hms);
    }

    void onBuffClicked() => Node.findAbove<PlayPopup>()?.popupBuffPurchaseWin().buffObj(ForgeBuff.Forge);
}
