using Assets.game.local;
using Assets.Lib.text;
using Assets.Lib.time;

namespace Assets.game.quest;

public sealed class RefillingQuestRecord : QuestStepRecord
{
    public RefillingQuestRecord()
    {
        refillTimer = declareTimeWait(10001);
        charges = declareInt(10002);
    }

    public TimeWait refillTimer { get; }
    public Saved<int> charges { get; }
}

/// <summary>
/// Rewards for nothing but coming back. With the first one taken a clock starts; when it has run out, all are there
/// again.
/// </summary>
public abstract class RefillingQuest : Quest
{
    // A little less than a day, so that the hour at which the player comes doesn't drift.
    static readonly long refillPeriod = TimeUnits.hourToTicks(23) + TimeUnits.minToTicks(55);

    readonly int mostCharges;
    readonly DurationFormat remaining = LocalDurationFormat.withUnits(new());

    protected RefillingQuest(int id, int mostCharges) : base(id)
    {
        this.mostCharges = mostCharges;
        setWantsTick(true);
    }

    public sealed override bool isGoalReached => charges > 0;

    public sealed override bool isWaiting =>
        !isComplete && (charges < mostCharges && !timer.isRunning || timer.isWaitingServer);

    protected int charges => record.charges.value;

    RefillingQuestRecord record => (RefillingQuestRecord)stepRecord;

    TimeWait timer => record.refillTimer;

    protected sealed override QuestStepRecord createStepRecord() => createData<RefillingQuestRecord>();

    /// <summary>While the clock runs; full quests show nothing.</summary>
    protected sealed override (float ratio, string text) computeProgress() =>
        !timer.isRunning ? (0, "")
        : (timer.localElapsedTicks * 1000 / timer.duration * 0.001f, remaining.formatCoarse(timer.remainingLocalMs));

    protected sealed override void onClaimed()
    {
        base.onClaimed();
        if (!timer.isRunning) timer.startWait(refillPeriod, true);
        setCharges(charges - 1);
    }

    protected override void onStart()
    {
        base.onStart();
        setCharges(mostCharges);
    }

    protected override void onTick(float dt)
    {
        base.onTick(dt);
        if (charges < mostCharges && !timer.isRunning && !timer.isFinished) timer.startWait(refillPeriod, true);
        timer.changeDuration(refillPeriod);
        timer.check();
        if (timer.isRunning) markDirty();
        if (!timer.isFinished) return;
        setCharges(mostCharges);
        timer.reset();
        markDirty();
    }

    void setCharges(int count)
    {
        if (count < 0 || count == charges) return;
        record.charges.value = count;
        refreshDescription();
    }
}

/// <summary>One reward a day.</summary>
public sealed class DailyRewardQuest(int id) : RefillingQuest(id, 1);

/// <summary>Five rewards a day, each for an advert.</summary>
public sealed class AdRewardQuest(int id) : RefillingQuest(id, 5)
{
    public override bool needsAd => true;

    protected override void fillDescription() => setPlaceholder("0", $"({charges})");
}
