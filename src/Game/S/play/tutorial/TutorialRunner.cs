using Assets.game.user;
using Assets.Lib.statemch;

namespace Assets.S.play.tutorial;

/// <summary>Where a tutorial stands in this scene. The values are the ids of its states.</summary>
public enum TutorialRunStatus { none = 0, wait = 1, run = 2, finish = 3, done = 4, skip = 5, error = 10001 }

/// <summary>
/// Plays one tutorial: step by step, then the reward. What the player has reached stands in the record, so he goes on
/// there the next time.
/// </summary>
public abstract partial class TutorialRunner
{
    const float reminderInterval = 60;
    const int reminderText = 50101;

    readonly StateMachine statusMch;
    Ticker? reminder;

    protected TutorialRunner(Tutorial record)
    {
        this.record = record;
        statusMch = new(this);
        stepMch = new(this);
        add<WaitStatusState>(TutorialRunStatus.wait);
        add<RunStatusState>(TutorialRunStatus.run);
        add<FinishStatusState>(TutorialRunStatus.finish);
        add<DoneStatusState>(TutorialRunStatus.done);
        add<SkipStatusState>(TutorialRunStatus.skip);
        add<ErrorStatusState>(TutorialRunStatus.error);
        statusMch.change((int)TutorialRunStatus.wait);
    }

    public Tutorial record { get; }

    /// <summary>Holds the steps under the numbers that the record counts.</summary>
    public StateMachine stepMch { get; }

    public bool isWait => isStatus(TutorialRunStatus.wait);

    public bool isRun => isStatus(TutorialRunStatus.run);

    public bool isDone => isStatus(TutorialRunStatus.done);

    public bool isSkip => isStatus(TutorialRunStatus.skip);

    public bool canStart => record.isRunning && isWait && isSceneReady;

    /// <summary>The stage is set up, and there is an interface to point at.</summary>
    internal static bool isSceneReady => PlayBhv.UIBhv != null && PlayBhv.Director != null;

    public bool start()
    {
        if (!canStart) return false;
        statusMch.change((int)TutorialRunStatus.run);
        return true;
    }

    public void update(float dt)
    {
        statusMch.fixedUpdate(dt);
        if (isRun) reminder?.update(dt);
    }

    public void updateFrame() => statusMch.update();

    internal virtual void onRunBegin() { }

    internal virtual void onRunEnd() { }

    /// <summary>Adds the next step; those that the tutorial's table doesn't count are left out.</summary>
    protected void addStep<T>() where T : TutorialStep, new()
    {
        var id = stepMch.getStateCount() + 1;
        if (id <= record.stepCount) stepMch.addState<T>(id);
    }

    /// <summary>Says now and then that a new life could begin.</summary>
    protected void setReminder(bool on)
    {
        if (on == (reminder != null)) return;
        reminder = on ? new(reminderInterval) : null;
        reminder?.began += remind;
        reminder?.ticked += remind;
    }

    static void remind()
    {
        if (UserDataHolder.user.reincarnation.canReincarnate) PlayBhv.Notices?.showMsg(reminderText);
    }

    bool isStatus(TutorialRunStatus status) => statusMch.isCurrent((int)status);

    void add<T>(TutorialRunStatus status) where T : State, new() => statusMch.addState<T>((int)status);
}

/// <summary>The first steps in the game.</summary>
public sealed class FirstTutorialRunner : TutorialRunner
{
    public FirstTutorialRunner(Tutorial record) : base(record)
    {
        addStep<ArrowLevelUpStep>();
        addStep<CastFirstSpellStep>();
        addStep<CastSecondSpellStep>();
        addStep<BuySecondArrowStep>();
        addStep<ImproveBowStep>();
        addStep<LearnArcheryStep>();
        addStep<DefendTownStep>();
        addStep<CollectTaxStep>();
        addStep<ActivateBuffStep>();
        addStep<ClaimQuestStep>();
        addStep<TryFarmingModeStep>();
        addStep<ViewStatusStep>();
        setReminder(true);
    }

    /// <summary>One thing after another: the way into the next life is offered when the first steps are done.</summary>
    internal override void onRunBegin() => PlayBhv.UIBhv?.Bottom.Reincar.visible(false);

    internal override void onRunEnd() => PlayBhv.UIBhv?.Bottom.Reincar.visible(true);
}
