using Assets.game.local;
using Assets.game.user.buff;
using Assets.Lib.text;
using Assets.Lib.time;

namespace Assets.S.play.ui.popup.bow_win.forge.legendary;

/// <summary>The legendary fire, and how long it burns.</summary>
public sealed class Bhv : UiBhv
{
    Buff? fire;

    internal Bhv()
    {
        new Node("Legendary")
        {
            Active = false,
            Children =
            [
                Style.title(("ui.bow", 20101, "Legendary forge"), 90, 29, 16),
                CooltimeValue = Style.text(("ui.bow", 20102, "One try every {v} second"), 90, 51, 13, Ink.Soft, width: 330).format(),
                Style.text(("ui.bow", 20103, "The fire burns for"), 542, 41, 12, align: TextAlign.Right, width: 150),
                Style.gauge("vermilion", new(552, 28, 200, 24), out var bar),
                RunningTimeText = Style.title("", 652, 40, 13, Ink.Bone, TextAlign.Center, 190),
            ],
        }.add(this);
        RunningTimeText.Shadow = new(Ink.Edge);
        RunningTimeGauge = bar;
    }

    public FormatLabel CooltimeValue { get; }
    public Image RunningTimeGauge { get; }
    public Label RunningTimeText { get; }

    MilliValue interval => field ??= CooltimeValue.thousandths("v", 3);
    DurationValue runningTime => field ??= RunningTimeText.time();

    public override void updateUI()
    {
        fire ??= forge.Bhv.buff;
        if (fire is not { isRunning: true }) return;
        RunningTimeGauge.Fill = fire.getRunningRatio();
        runningTime.set(TimeUnits.roundUpToSecondMs(fire.getRemainingRunningMs()), DurationStyle.Hms);
        interval.set(view.Bhv.bow.forge.forgeIntervalMs);
        CooltimeValue.updateUI();
    }

    protected override void onCreate()
    {
        this.updateUIOnUpdate(true);
        LocalDurationFormat.withUnits(runningTime.format);
    }
}
