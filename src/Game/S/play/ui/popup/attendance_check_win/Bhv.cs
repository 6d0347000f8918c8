using Assets.data.table;
using Assets.game.tables;
using Assets.game.user;
using Assets.game.user.attendance;
using Assets.Lib.sound;
using Assets.Lib.text;
using Assets.Lib.time;
using Assets.S.play.ui.common;
using DayBhv = Assets.S.play.ui.popup.attendance_check_win.rewards.element.Bhv;

namespace Assets.S.play.ui.popup.attendance_check_win;

/// <summary>A calendar with a gift for each day that the player comes back. The next gift stands beside it.</summary>
public sealed class Bhv : PlayWindow
{
    const int days = 28, daysInRow = 7;
    const int stageLock = 20001, calendarLock = 20011;

    /// <summary>Seconds for which a fresh stamp is seen before the window closes.</summary>
    const float stampTime = 0.8f;

    readonly Stamper stamper;
    float? untilClosed;
    AttendanceReward? claimedReward;

    Bhv()
    {
        const float x = 534, width = 234, middle = x + width / 2;
        var box = new Rect(x, 392, width, 52);
        RewardsElements = [.. Enumerable.Range(0, days).Select(day => new DayBhv(placeOf(day)))];
        WindowFrame.large(("ui.attendance_check", 1, "Gift calendar"), hasTabs: false, [],
            Style.sheet(WindowFrame.Page),
            new Node("Rewards") { Children = [.. RewardsElements] },
            ProgressPrev = Stepper.turn(new(x, 104, 38, 34), isBack: true),
            ProgressText = Style.title(("ui.attendance_check", 10011, "Calendar {c} / {m}"), middle, 121, 14, align: TextAlign.Center, width: 150).format(),
            ProgressNext = Stepper.turn(new(x + width - 38, 104, 38, 34), isBack: false),
            Day = Style.title(("ui.attendance_check", 102, "Day {c} of {m}"), middle, 161, 18, align: TextAlign.Center, width: width).format(),
            TodayReward = new(new(x, 200, width, 178)),
            Complete = Style.hollow(new(x, 200, width, 178), Style.icon("calendar", width / 2, 66, 84),
                Style.heading(("ui.attendance_check", 211, "All collected. Bravo!"), new(12, 116, width - 24, 50), 16, Ink.Good)),
            Gain = Style.button(Card.saffron, ("ui.attendance_check", 201, "Take it"), box, 18),
            Waiting = Style.hollow(box,
                WaitingRemainTime = line(301, "The next one in {v}").format(),
                WaitingRemainTimeFirst = line(401, "The first one in {v}").format(),
                WaitingPending = line(501, "Asking the theatre clock…")),
            Lock = Style.hollow(box, Style.icon("lock", 24, 26, 28), LockDesc = Style.title("", 44, 26, 13, Ink.Soft, width: width - 54).format()),
            stamper = new()).add(this);

        static Label line(int id, string english) => Style.title(("ui.attendance_check", id, english), width / 2, 26, 13, Ink.Soft, TextAlign.Center, width - 16);
    }

    public DayBhv[] RewardsElements { get; }

    /// <summary>Has places for the next day "c" and their number, "m".</summary>
    public FormatLabel Day { get; }

    public RewardView TodayReward { get; }
    public Node Complete { get; }
    public Button Gain { get; }

    public Node Waiting { get; }
    public FormatLabel WaitingRemainTime { get; }

    /// <summary>Before the first gift.</summary>
    public FormatLabel WaitingRemainTimeFirst { get; }

    /// <summary>The server hasn't told the time yet.</summary>
    public Node WaitingPending { get; }

    public Node Lock { get; }
    public FormatLabel LockDesc { get; }

    /// <summary>Has places for the calendar "c" and their number, "m".</summary>
    public FormatLabel ProgressText { get; }

    public Button ProgressPrev { get; }
    public Button ProgressNext { get; }

    public Attendance? SelectedObj { get; private set; }

    LongValue calendarNumber => field ??= ProgressText.number("c");
    LongValue calendarCount => field ??= ProgressText.number("m");
    DurationValue remainingTime => field ??= WaitingRemainTime.time("v");
    DurationValue firstRemainingTime => field ??= WaitingRemainTimeFirst.time("v");

    static AttendanceList list => UserDataHolder.user.attendance;

    [Template("play/window/attendance_check_win")]
    static Node layout() => new Bhv();

    /// <summary>Shows this calendar.</summary>
    public Bhv select(Attendance? calendar)
    {
        if (calendar == SelectedObj) return this;
        reset();
        SelectedObj = calendar;
        if (calendar == null) return this;
        for (var i = 0; i < calendar.dayCount && i < RewardsElements.Length; i++) RewardsElements[i].reward(calendar.rewardAt(i));
        updateDay();
        updateLockDesc(calendar.unlockCondition);
        if (isShown) updateUI();
        return this;
    }

    public Bhv selectIdx(int index) => select(list.calendars[index]);

    public override void updateUI()
    {
        if (SelectedObj is not { } calendar) return;
        var (isOpen, isLocked, isWaiting) = (!calendar.isComplete, calendar.isLocked, calendar.isWaiting);
        Complete.Active = !isOpen;
        TodayReward.Node.Active = isOpen;
        Lock.Active = isOpen && isLocked;
        Waiting.Active = isOpen && !isLocked && isWaiting;
        Gain.Node.Active = isOpen && !isLocked && !isWaiting && calendar.isActive;
        if (Waiting.Active) updateWaiting(calendar);
        if (calendar.currentReward is { } next) TodayReward.show(next);
        calendarNumber.set(calendar.index + 1);
        calendarCount.set(list.calendars.Count);
        ProgressText.updateUI();
    }

    protected override void onCreate()
    {
        base.onCreate();
        for (var i = 0; i < RewardsElements.Length; i++) RewardsElements[i].index(i);
        Gain.onClick(() => SelectedObj?.claim(onClaimed));
        ProgressPrev.onClick(() => turn(-1));
        ProgressNext.onClick(() => turn(1));
        this.updateUIOnUpdate(true);
    }

    protected override void onShown()
    {
        // Souls follow the best stage.
        list.refreshAllRewards();
        updateDay();
    }

    protected override void onFrame(float dt)
    {
        untilClosed -= dt;
        if (untilClosed <= 0) closeAfterClaim();
    }

    protected override void onHidden() => untilClosed = null;

    protected override void onClosing() => closeAll();

    protected override void onReset() => (SelectedObj, claimedReward) = (null, null);

    void turn(int by)
    {
        if (SelectedObj is { } shown) selectIdx(Math.Clamp(shown.index + by, 0, list.calendars.Count - 1));
    }

    void updateDay()
    {
        if (SelectedObj is not { } calendar) return;
        Day.assignFree("c", Math.Min(calendar.dayCount, calendar.getProgress() + 1).ToString());
        Day.assignFree("m", calendar.dayCount.ToString());
        Day.updateUI();
    }

    void updateLockDesc(UnlockCondition condition)
    {
        var (text, value) = condition.kind switch
        {
            UnlockCondition.Stage => (stageLock, condition.required),
            UnlockCondition.Calendar => (calendarLock, (list.find(condition.targetId)?.index ?? 0) + 1),
            _ => default,
        };
        if (text == 0)
        {
            LockDesc.showText("");
            return;
        }
        LockDesc.showTable("ui.attendance_check", text);
        LockDesc.assignFree("v", value.ToString());
        LockDesc.updateUI();
    }

    void updateWaiting(Attendance calendar)
    {
        var isPending = calendar.isWaitingForServerTime;
        var isFirst = calendar.getProgress() < 1;
        WaitingPending.Active = isPending;
        WaitingRemainTime.Node.Active = !isPending && !isFirst;
        WaitingRemainTimeFirst.Node.Active = !isPending && isFirst;
        if (isPending) return;
        (isFirst ? firstRemainingTime : remainingTime).set(TimeUnits.ticksToMs(calendar.getRemainingWait()), DurationStyle.ClockCeil);
        (isFirst ? WaitingRemainTimeFirst : WaitingRemainTime).updateUI();
    }

    void onClaimed(QueryResult result)
    {
        if (!result.isSuccess)
        {
            PlayBhv.Notices?.showResultOf(result);
            return;
        }
        claimedReward = result.Context.get<AttendanceReward>(ResNames.attendanceReward, null);
        if (claimedReward != null && PlayBhv.UIBhv is { } ui) playGain(ui, claimedReward);
        SoundManager.Inst.playFx(SoundId.Attendance);
        updateDay();
        var day = placeOf(SelectedObj!.getProgress() - 1);
        stamper.print(day.X + DayBhv.Middle.X, day.Y + DayBhv.Middle.Y);
        untilClosed = stampTime;
    }

    static Vector2 placeOf(int day) => new(32 + day % daysInRow * 70, 104 + day / daysInRow * 87);

    static void playGain(PlayUi ui, AttendanceReward reward)
    {
        var (over, below) = (ui.Popup.StatusBar, ui.Top.StatusBar);
        var (first, second) = reward.kind switch
        {
            AttendanceRewardKind.gold => (over.GainGold, below.GainGold),
            AttendanceRewardKind.gem => (over.GainGem, below.GainGem),
            AttendanceRewardKind.soul => (over.GainSoul, below.GainSoul),
            _ => default,
        };
        first?.play(reward.amount);
        second?.play(reward.amount);
    }

    /// <summary>Right after a claim the next wait asks the server for the time; the window stays for as long.</summary>
    void closeAfterClaim()
    {
        if (SelectedObj is { isActive: true, isComplete: false, isWaiting: true, isWaitingForServerTime: true }) return;
        var skinId = claimedReward is { kind: AttendanceRewardKind.hero_skin } gift ? gift.skinId : 0;
        var ctrl = popup;
        close();
        if (skinId != 0) ctrl?.reset(true).popupSkinWin().pageSkin().SkinPage.focusSkinObj(UserDataHolder.user.hero.skins.findSkin(skinId));
    }
}
