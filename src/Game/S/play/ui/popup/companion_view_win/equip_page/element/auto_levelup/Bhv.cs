using Assets.game.user.companion;
using Assets.Lib.text;

namespace Assets.S.play.ui.popup.companion_view_win.equip_page.element.auto_levelup;

/// <summary>Shows on the hourglass's row when the companion gains his next level alone.</summary>
public sealed class Bhv : UiBhv
{
    internal Bhv(Widget row, CompanionEquipment501 hourglass, float x)
    {
        EquipObj = hourglass;
        row.addChild(NextLevel = new()
        {
            Children =
            [
                NextLevelCurrent = Style.title(("ui.companion", 1030201, "Lv {c} / {m}"), x, 52, 14, align: TextAlign.Center, width: 136).format(),
                Style.gauge("teal", new(x - 66, 64, 132, 18), out var bar),
                NextLevelRemainTime = Style.heading(("ui.companion", 1041001, "Next level in {v}"), new(x - 68, 86, 136, 34), 11, Ink.Soft).format(),
                NextLevelRemainTimePending = Style.heading(("ui.companion", 1041002, "Asking the theatre clock…"), new(x - 68, 86, 136, 34), 11, Ink.Soft),
            ],
        });
        NextLevelBar = bar;
        row.add(this);
    }

    public CompanionEquipment501 EquipObj { get; }

    public Node NextLevel { get; }
    public Image NextLevelBar { get; }
    public FormatLabel NextLevelCurrent { get; }
    public FormatLabel NextLevelRemainTime { get; }

    /// <summary>While the server hasn't told its time.</summary>
    public Node NextLevelRemainTimePending { get; }

    public Color NextLevelBarColor { get; init; } = Color.White;
    public Color LimitLevelBarColor { get; init; } = Color.hex("FFD979");

    LongValue level => field ??= NextLevelCurrent.number("c");
    LongValue mostLevel => field ??= NextLevelCurrent.number("m");
    DurationValue remainTime => field ??= NextLevelRemainTime.time("v");

    public override void updateUI()
    {
        NextLevel.Active = EquipObj.isBought;
        if (!EquipObj.isBought) return;
        var companion = EquipObj.getCompanion();
        level.set(Math.Min(companion.getLevel(), EquipObj.getMaxLevel()));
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
