using Assets.game.user.buff;
using Assets.G.local;
using Assets.Lib.text;

namespace Assets.S.play.ui.popup.bow_win.forge.legendary;

/// <summary>The legendary fire, and how long it burns.</summary>
public sealed class Bhv : UiBhv
{
    public required FormatLabel CooltimeValue { get; init; }
    public required Image RunningTimeGauge { get; init; }
    public required Label RunningTimeText { get; init; }

    Buff? fire;

    MilliValue interval => field ??= new(new FormatLabelCore(CooltimeValue, "v"), 3);
    DurationValue runningTime => field ??= new(new LabelCore(RunningTimeText));

    internal static Bhv layout()
    {
        Label interval, time;
        Image bar;
        var root = new Node("Legendary")
        {
            Active = false,
            Children =
            [
                Style.title(("ui.bow", 20101, "Legendary forge"), 90, 29, 16),
                interval = Style.text(("ui.bow", 20102, "One try every {v} second"), 90, 51, 13, Ink.Soft, width: 330),
                Style.text(("ui.bow", 20103, "The fire burns for"), 542, 41, 12, align: TextAlign.Right, width: 150),
                Style.gauge("vermilion", new(552, 28, 200, 24), out bar),
                time = Style.title("", 652, 40, 13, Ink.Bone, TextAlign.Center, 190),
            ],
        };
        time.Shadow = new(Ink.Edge);
        return root.add(new Bhv { CooltimeValue = interval.format(), RunningTimeGauge = bar, RunningTimeText = time });
    }

    public override void updateUI()
    {
        fire ??= forge.Bhv.buff;
        if (fire is not { isRunning: true }) return;
        RunningTimeGauge.Fill = fire.getRunningRatio();
        runningTime.set(forge.Bhv.wholeSeconds(fire.getRemainingRunningMs()), DurationStyle.Hms);
        interval.set(view.Bhv.bow.forge.forgeIntervalMs);
        CooltimeValue.updateUI();
    }

    protected override void onCreate()
    {
        this.updateUIOnUpdate(true);
        LocalDurationFormat.withUnits(runningTime.format);
    }
}
