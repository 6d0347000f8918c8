using Assets.Lib.statemch;

namespace Assets.Lib.jobs;

/// <summary>
/// Work that takes time. It waits until it is started, runs until its duration is over or somebody finishes or
/// cancels it, and may then be reset and started again. Subclasses override the hooks and call the base first.
/// </summary>
public class Job : WorkItem
{
    ChangeQueue<JobState> pending;
    internal JobActions? Actions;

    /// <summary>Runs <see cref="onWait"/>, before the constructors of subclasses.</summary>
    public Job() => applyState(JobState.WAIT);

    public event Action<Job>? waited;

    public event Action<Job>? started;

    public event Action<Job>? finished;

    public event Action<Job>? cancelled;

    /// <summary>After a finish and after a cancel.</summary>
    public event Action<Job>? ended;

    public JobState state { get; private set; } = JobState.NONE;

    /// <summary>Seconds since the start or the last <see cref="restartTimer"/>.</summary>
    public float elapsed { get; private set; }

    /// <summary>Seconds until the job finishes by itself; 0 for no limit.</summary>
    public float duration { get; set; }

    public override bool isStarted => state == JobState.START;

    public override bool isDone => state is JobState.CANCEL or JobState.FINISH;

    public bool isWaiting => state == JobState.WAIT;

    public float remainingTime => duration - elapsed;

    /// <summary>1 to 0; always 1 without a limit.</summary>
    public float remainingRatio => duration > 0 ? remainingTime / duration : 1;

    public override void reset() => requestState(JobState.WAIT);

    public override void start() => requestState(JobState.START);

    public override void finish() => requestState(JobState.FINISH);

    public override void cancel() => requestState(JobState.CANCEL);

    public void restartTimer() => elapsed = 0;

    /// <summary>
    /// Lets the job run for <paramref name="seconds"/> from now unless it runs longer anyway. The time that has
    /// passed is forgotten when <paramref name="restart"/> is set.
    /// </summary>
    public void extend(float seconds, bool restart)
    {
        if (duration != 0 && seconds <= remainingTime) return;
        if (restart) elapsed = 0;
        duration = elapsed + seconds;
    }

    /// <summary>A sequence of this job and the next.</summary>
    public JobSequence then(WorkItem next) => new JobSequence(this).then(next);

    public override void update(float dt)
    {
        if (!isStarted) return;
        elapsed += dt;
        if (isOver)
        {
            // The steps that the job sees add up to its duration exactly.
            dt -= elapsed - duration;
            elapsed = duration;
        }
        onUpdate(dt);
        if (isOver) finish();
    }

    public override void lateTick()
    {
        if (isStarted) onLateTick();
    }

    protected virtual void onWait() => Actions?.Wait?.Invoke(this);

    protected virtual void onStart() => Actions?.Start?.Invoke(this);

    protected virtual void onUpdate(float dt) => Actions?.Update?.Invoke(this, dt);

    protected virtual void onLateTick() => Actions?.LateTick?.Invoke(this);

    protected virtual void onFinish() => Actions?.Finish?.Invoke(this);

    protected virtual void onCancel() => Actions?.Cancel?.Invoke(this);

    /// <summary>After <see cref="onFinish"/> and after <see cref="onCancel"/>.</summary>
    protected virtual void onEnd() => Actions?.End?.Invoke(this);

    bool isOver => duration > 0 && elapsed >= duration;

    void requestState(JobState next) => pending.request(next, this, static (job, state) => job.applyState(state));

    void applyState(JobState next)
    {
        if (next == state || !allows(next)) return;
        state = next;
        switch (next)
        {
            case JobState.WAIT:
                elapsed = 0;
                onWait();
                waited?.Invoke(this);
                break;
            case JobState.START:
                onStart();
                started?.Invoke(this);
                break;
            case JobState.CANCEL:
                onCancel();
                cancelled?.Invoke(this);
                end();
                break;
            case JobState.FINISH:
                onFinish();
                finished?.Invoke(this);
                end();
                break;
        }
    }

    bool allows(JobState next) => state switch
    {
        JobState.WAIT => next == JobState.START,
        JobState.CANCEL or JobState.FINISH => next == JobState.WAIT,
        _ => true,
    };

    void end()
    {
        onEnd();
        ended?.Invoke(this);
    }
}

/// <summary>Ends by itself after some seconds.</summary>
public class DelayJob : Job
{
    public DelayJob(float seconds) => duration = seconds;
}
