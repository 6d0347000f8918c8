namespace Assets.S.play.stage.modes;

public enum RunStatus
{
    none,
    /// <summary>At rest, ready to run.</summary>
    wait,
    run,
    /// <summary>Nothing new begins; what has begun comes to its end.</summary>
    finish,
}

/// <summary>Base of what rests, runs and finishes, again and again. A run may also be broken off.</summary>
public abstract class RunCycle<TOwner>(TOwner? owner) : OwnedObj<TOwner>(owner) where TOwner : class
{
    public RunStatus status { get; private set; }

    public bool isWaiting => status == RunStatus.wait;

    public bool isRunning => status == RunStatus.run;

    public bool isFinished => status == RunStatus.finish;

    // Each answers whether the status has changed.

    public bool toWait() => changeStatus(RunStatus.wait);

    public bool toRun() => changeStatus(RunStatus.run);

    public bool toFinish() => changeStatus(RunStatus.finish);

    // For what a base does before and after the hooks of its subclasses.

    protected virtual void enterWait() => onBeginWait();

    protected virtual void enterRun() => onBeginRun();

    protected virtual void onBeginWait() { }
    protected virtual void onEndWait() { }
    protected virtual void onBeginRun() { }
    protected virtual void onEndRun() { }
    protected virtual void onBeginFinish() { }
    protected virtual void onEndFinish() { }

    bool changeStatus(RunStatus to)
    {
        switch (status, to)
        {
            case (RunStatus.none, _):
                break;
            case (RunStatus.wait, RunStatus.run):
                onEndWait();
                break;
            case (RunStatus.run, RunStatus.wait or RunStatus.finish):
                onEndRun();
                break;
            case (RunStatus.finish, RunStatus.wait):
                onEndFinish();
                break;
            default:
                return false;
        }
        status = to;
        if (to == RunStatus.wait) enterWait();
        else if (to == RunStatus.run) enterRun();
        else onBeginFinish();
        return true;
    }
}
