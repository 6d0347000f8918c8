using Assets.game.user.companion;
using Assets.Lib.text;

namespace Assets.S.play.ui.popup.companion_view_win.equip_page.element.auto_levelup;

/// <summary>Shows on the hourglass's row when the companion gains his next level alone.</summary>
public sealed class Bhv : UiBhv
{
    public required CompanionEquipment501 EquipObj { get; init; }

    public required Node NextLevel { get; init; }
    public required Image NextLevelBar { get; init; }
    public required FormatLabel NextLevelCurrent { get; init; }
    public required FormatLabel NextLevelRemainTime { get; init; }

    /// <summary>While the server hasn't told its time.</summary>
    public required Node NextLevelRemainTimePending { get; init; }

    public Color NextLevelBarColor { get; init; } = Color.White;
    public Color LimitLevelBarColor { get; init; } = Color.hex("FFD979");

    LongValue level => field ??= new(new FormatLabelCore(NextLevelCurrent, "c"));
    LongValue mostLevel => field ??= new(new FormatLabelCore(NextLevelCurrent, "m"));
    DurationValue remainTime => field ??= new(new FormatLabelCore(NextLevelRemainTime, "v"));

    internal static void addTo(Widget row, CompanionEquipment501 hourglass, float x)
    {
        Image bar;
        Label level, time, pending;
        var next = new Node
        {
            Children =
            [
                level = Style.title(("ui.companion", 1030201, "Level {c} / {m}"), x, 52, 14, align: TextAlign.Center, width: 136),
                Style.gauge("teal", new(x - 66, 64, 132, 18), out bar),
                time = Style.heading(("ui.companion", 1041001, "Next level in {v}"), new(x - 68, 86, 136, 34), 11, Ink.Soft),
                pending = Style.heading(("ui.companion", 1041002, "Asking the theatre clock…"), new(x - 68, 86, 136, 34), 11, Ink.Soft),
            ],
        };
        row.addChild(next);
        row.add(new Bhv
        {
            EquipObj = hourglass, NextLevel = next, NextLevelBar = bar, NextLevelCurrent = level.format(),
            NextLevelRemainTime = time.format(), NextLevelRemainTimePending = pending,
        });
    }

    public override void updateUI()
    {
        NextLevel.Active = EquipObj.isBought;
        if (!EquipObj.isBought) return;
        var companion = EquipObj.getCompanion();
        level.set(companion.getLevel());
        mostLevel.set(EquipObj.getMaxLevel());
        NextLevelCurrent.updateUI();

        var isRunning = companion.getLevel() < EquipObj.getMaxLevel();
        var isPending = isRunning && EquipObj.isWaitingServer;
        NextLevelRemainTimePending.Active = isPending;
        NextLevelRemainTime.Node.Active = isRunning && !isPending;
        NextLevelBar.Color = isRunning ? NextLevelBarColor : LimitLevelBarColor;
        NextLevelBar.Fill = !isRunning ? 1 : isPending ? 0 : EquipObj.getProgress();
        if (!isRunning || isPending) return;
        remainTime.set(EquipObj.getRemainingMs(), DurationStyle.ClockCeil);
        NextLevelRemainTime.updateUI();
    }

    protected override void onCreate() => this.updateUIOnUpdate(true);
}
