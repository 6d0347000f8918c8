using Assets.game.local;
using Assets.game.user.buff;
using Assets.Lib.text;
using Assets.Lib.time;

namespace Assets.S.play.ui.common.buff_item;

/// <summary>A bar that runs out with a buff's time, and the time in words.</summary>
public abstract class TimeBhv : UiBhv
{
    readonly DurationValue time;

    /// <param name="caption">Has a place "v" for the time.</param>
    protected TimeBhv(string color, Caption caption, Rect box)
    {
        var slot = Style.gauge(color, box, out var bar);
        var text = slot.addChild(Style.title(caption, box.Width / 2, box.Height / 2, 13, Ink.Bone, TextAlign.Center, box.Width - 12));
        text.Shadow = new(Ink.Edge);
        Bar = bar;
        Text = text.format();
        time = Text.time("v");
        slot.add(this);
    }

    public Image Bar { get; }

    public FormatLabel Text { get; }

    Bhv item => field ??= Node.findAbove<Bhv>()!;

    public override void updateUI()
    {
        if (item.BuffObj is not { } buff) return;
        var (ratio, ms) = left(buff);
        Bar.Fill = ratio;
        time.set(TimeUnits.roundUpToSecondMs(ms), DurationStyle.Hms);
        Text.updateUI();
    }

    protected abstract (float Ratio, long Ms) left(Buff buff);

    protected override void onCreate()
    {
        LocalDurationFormat.withUnits(time.format);
        this.updateUIOnUpdate(true);
    }
}

/// <summary>For how long the buff works.</summary>
public sealed class RunningTimeBhv(Rect box) : TimeBhv("moss", ("ui.buff", 104, "{v} to go"), box)
{
    protected override (float, long) left(Buff buff) => buff.isRunning ? (buff.getRunningRatio(), buff.getRemainingRunningMs()) : default;
}

/// <summary>When the buff can be had again.</summary>
public sealed class WaitingTimeBhv(Rect box) : TimeBhv("teal", ("ui.buff", 103, "Ready again in {v}"), box)
{
    protected override (float, long) left(Buff buff) =>
        buff.isWaiting ? (buff.getWaitingRatio(), buff.getRemainingWaitingMs())
        : buff.isPurchasePending ? (buff.getPurchaseRatio(), buff.getRemainingPurchaseMs())
        : default;
}
