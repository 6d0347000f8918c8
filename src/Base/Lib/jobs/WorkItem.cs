namespace Assets.Lib.jobs;

/// <summary>What a <see cref="Worker"/> runs: a job or a sequence of jobs.</summary>
public abstract class WorkItem
{
    /// <summary>A worker puts a done item with this mark back to waiting and keeps it, instead of removing it.</summary>
    public bool keepAlive { get; private set; }

    public abstract bool isStarted { get; }

    /// <summary>Finished or cancelled, and not reset since.</summary>
    public abstract bool isDone { get; }

    public virtual WorkItem setKeepAlive(bool keep)
    {
        keepAlive = keep;
        return this;
    }

    /// <summary>Back to waiting, so that it can be started again.</summary>
    public abstract void reset();

    public abstract void start();

    public abstract void finish();

    public abstract void cancel();

    /// <summary>Moves on by <paramref name="dt"/> seconds.</summary>
    public abstract void update(float dt);

    /// <summary>Once a drawn frame, after everything has moved.</summary>
    public abstract void lateTick();
}
