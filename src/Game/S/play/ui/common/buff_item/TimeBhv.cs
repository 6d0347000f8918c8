using Assets.G.local;
using Assets.game.user.buff;
using Assets.Lib.text;
using Assets.Lib.time;

namespace Assets.S.play.ui.common.buff_item;

/// <summary>A bar that runs out with a buff's time, and the time in words.</summary>
public abstract class TimeBhv : UiBhv
{
    public required Image Bar { get; init; }

    /// <summary>Has a place "v" for the time.</summary>
    public required FormatLabel Text { get; init; }

    DurationValue time => field ??= new(new FormatLabelCore(Text, "v"));

    public override void updateUI()
    {
        if (Node.findAbove<Bhv>()?.BuffObj is not { } buff) return;
        var (ratio, ms) = left(buff);
        Bar.Fill = ratio;
        time.set(TimeUnits.roundUpToSecondMs(ms), DurationStyle.Hms);
        Text.updateUI();
    }

    protected static Node layout(string color, Caption caption, Rect box, out Image bar, out Label text)
    {
        var root = Style.gauge(color, box, out bar);
        root.addChild(text = Style.title(caption, box.Width / 2, box.Height / 2, 13, Ink.Bone, TextAlign.Center, box.Width - 12));
        text.Shadow = new(Ink.Edge);
        return root;
    }

    protected abstract (float Ratio, long Ms) left(Buff buff);

    protected override void onCreate()
    {
        LocalDurationFormat.withUnits(time.format);
        this.updateUIOnUpdate(true);
    }
}

/// <summary>For how long the buff works.</summary>
public sealed class RunningTimeBhv : TimeBhv
{
    internal static RunningTimeBhv layout(Rect box) =>
        layout("moss", ("ui.buff", 104, "{v} to go"), box, out var bar, out var text).add(new RunningTimeBhv { Bar = bar, Text = text.format() });

    protected override (float, long) left(Buff buff) => buff.isRunning ? (buff.getRunningRatio(), buff.getRemainingRunningMs()) : default;
}

/// <summary>When the buff can be had again.</summary>
public sealed class WaitingTimeBhv : TimeBhv
{
    internal static WaitingTimeBhv layout(Rect box) =>
        layout("teal", ("ui.buff", 103, "Ready again in {v}"), box, out var bar, out var text).add(new WaitingTimeBhv { Bar = bar, Text = text.format() });

    protected override (float, long) left(Buff buff) =>
        buff.isWaiting ? (buff.getWaitingRatio(), buff.getRemainingWaitingMs())
        : buff.isPurchasePending ? (buff.getPurchaseRatio(), buff.getRemainingPurchaseMs())
        : default;
}
