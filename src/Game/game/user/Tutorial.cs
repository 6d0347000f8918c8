using Assets.game.tables;

namespace Assets.game.user;

/// <summary>The numbers stand in saved files.</summary>
public enum TutorialState
{
    notStarted = 0,
    running = 1,

    /// <summary>All steps are done, the reward is still to be had.</summary>
    completed = 2,
    rewarded = 3,
    closed = 101,
    dropped = 10001,
}

public sealed class TutorialRecord : Data
{
    public TutorialRecord()
    {
        state = declareEnum<TutorialState>(1);
        step = declareInt(2);
    }

    public Saved<TutorialState> state { get; }
    public Saved<int> step { get; }
}

/// <summary>
/// Steps that a new player is led through, and a reward. It only remembers; the play scene decides when a step is
/// done. Each change answers whether it happened.
/// </summary>
public abstract class Tutorial : GameSection
{
    readonly TutorialRecord record;

    protected Tutorial(int id)
    {
        record = createData<TutorialRecord>();
        row = new(id);
    }

    /// <summary>With the old and the new step.</summary>
    public event Action<int, int>? eventStepChanged;

    public TutorialRowHandle row { get; }

    public TutorialState state => record.state.value;

    public int step => record.step.value;

    public int stepCount => row.boundRow.targetCount;

    /// <summary>Steps count from 1 on; 0 after the last.</summary>
    public int nextStep => step < stepCount ? step + 1 : 0;

    public bool isNotStarted => state == TutorialState.notStarted;

    public bool isRunning => state == TutorialState.running;

    public bool isCompleted => state == TutorialState.completed;

    public bool isRewarded => state == TutorialState.rewarded;

    public bool isClosed => state == TutorialState.closed;

    public bool isDropped => state == TutorialState.dropped;

    public bool isFinished => isCompleted || isRewarded || isClosed;

    public bool isEnded => isClosed || isDropped;

    public bool startTutorial()
    {
        if (!isNotStarted) return false;
        record.state.value = TutorialState.running;
        record.step.value = 1;
        return true;
    }

    /// <summary>Goes to the next step; after the last the tutorial is completed.</summary>
    public bool advanceTutorial() => isRunning && (nextStep is > 0 and var next ? setTutorialStep(next) : completeTutorial());

    public bool setTutorialStep(int next)
    {
        var old = step;
        if (next == old) return false;
        record.step.value = next;
        eventStepChanged?.Invoke(old, next);
        return true;
    }

    public bool completeTutorial()
    {
        if (!isRunning) return false;
        record.state.value = TutorialState.completed;
        return true;
    }

    public bool claimTutorialReward()
    {
        if (!isCompleted) return false;
        record.state.value = TutorialState.rewarded;
        root.wallet.addGems(row.boundRow.rewardGems);
        root.wallet.addGold(row.boundRow.rewardGold);
        return true;
    }

    /// <summary>The player doesn't want to be led.</summary>
    public bool dropTutorial()
    {
        if (!isRunning) return false;
        record.state.value = TutorialState.dropped;
        return true;
    }

    public bool closeTutorial()
    {
        if (!isRunning && !isCompleted && !isRewarded) return false;
        record.state.value = TutorialState.closed;
        return true;
    }

    /// <summary>A step that the tutorial doesn't have would hold it up for ever.</summary>
    protected override void onLoaded()
    {
        base.onLoaded();
        if (isRunning) record.step.value = Math.Max(1, Math.Min(step, stepCount));
    }
}
