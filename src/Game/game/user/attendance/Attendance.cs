using Assets.game.tables;
using Assets.Lib.time;

namespace Assets.game.user.attendance;

public sealed class AttendanceData : Data
{
    public AttendanceData()
    {
        progress = declareInt(1);
        dayWait = declareTimeWait(101);
        rewardReady = declareFlag(1001);
    }

    public Saved<int> progress { get; }
    public TimeWait dayWait { get; }
    public Saved<bool> rewardReady { get; }
}

/// <summary>
/// A row of gifts, one about each day. The wait for the next begins with a claim, so a day that the player misses
/// costs nothing. Only the active calendar counts.
/// </summary>
public abstract class Attendance : GameSection
{
    // A little less than a day, so that the hour at which the player comes doesn't drift.
    static readonly long firstWait = TimeUnits.minToTicks(30), dayWait = TimeUnits.hourToTicks(23) + TimeUnits.minToTicks(55);

    readonly AttendanceData record;
    readonly AttendanceReward[] rewards;
    readonly AttendanceClaim claimRequest = new();

    protected Attendance(int id, int index, AttendanceReward[] rewards)
    {
        this.rewards = rewards;
        this.index = index;
        record = createData<AttendanceData>();
        content = new(id);
        unlockCondition = new(this);
        setWantsUpdate(true);
    }

    public AttendanceRowHandle content { get; }

    /// <summary>What must be reached before; the window tells the player.</summary>
    public UnlockCondition unlockCondition { get; }

    /// <summary>Its place in the list, from 0 on.</summary>
    public int index { get; }

    public int dayCount => rewards.Length;

    public bool isComplete => getProgress() >= dayCount;

    public bool isActive => getOwnerList().active == this;

    public bool isLocked => unlockCondition.isLocked;

    public bool isRewardReady => record.rewardReady.value;

    public bool isWaiting => record.dayWait.isRunning;

    public bool isWaitingForServerTime => record.dayWait.isWaitingServer;

    /// <summary>None when all were claimed.</summary>
    public AttendanceReward? currentReward => isComplete ? null : rewards[getProgress()];

    public bool canClaim => checkClaim() == ResultCode.Success;

    /// <summary>Gifts claimed so far.</summary>
    public int getProgress() => record.progress.value;

    /// <summary>In ticks, for showing.</summary>
    public long getRemainingWait() => record.dayWait.remainingLocalTicks;

    /// <summary>On the device clock, 0 while nothing is awaited.</summary>
    public long getWaitEnd() => record.dayWait.localEndTicks;

    /// <summary>Ticks between the last gift and the next.</summary>
    public long getDayInterval() => getProgress() == 0 ? firstWait : dayWait;

    public AttendanceList getOwnerList() => (AttendanceList)parent!;

    public AttendanceReward rewardAt(int day) => rewards[day];

    public int checkClaim() => claimRequest.check(this);

    public bool claim(ResultCallback? callback) => claimRequest.run(this, record, callback);

    internal void refreshRewards()
    {
        foreach (var reward in rewards) reward.refreshAmount(root);
    }

    internal void onActivated() => setWantsUpdate(true);

    internal void onDeactivated() => setWantsUpdate(false);

    /// <summary>The next gift is a day away.</summary>
    internal void beginNextDay()
    {
        record.rewardReady.value = false;
        if (isComplete) record.dayWait.reset();
        else record.dayWait.startWait(getDayInterval(), true);
        getOwnerList().onCalendarClaimed();
    }

    protected override void onBuild()
    {
        base.onBuild();
        if (content.boundRow.unlockStage > 0) unlockCondition.requireStage(content.boundRow.unlockStage);
        else if (content.boundRow.requiredLineId > 0) unlockCondition.requireItem(content.boundRow.requiredLineId);
    }

    protected override void onStart()
    {
        base.onStart();
        refreshRewards();
    }

    protected override void onLoaded()
    {
        base.onLoaded();
        refreshRewards();
    }

    protected override void onUpdate()
    {
        base.onUpdate();
        if (isActive && !isComplete) checkDay();
        else setWantsUpdate(false);
    }

    protected override void onVerify() => expectFirst(record.progress);

    void checkDay()
    {
        var wait = record.dayWait;
        if (!isRewardReady)
        {
            if (!wait.isStarted) wait.startWait(getDayInterval(), true);
            wait.changeDuration(getDayInterval());
            wait.check();
            if (!wait.isFinished) return;
            record.rewardReady.value = true;
        }
        if (wait.isStarted) wait.reset();
    }
}
