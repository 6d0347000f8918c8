namespace Assets.S.play.stage.actor.unit.hero;

public enum SchedulerState
{
    none,
    wait,
    run,
}

/// <summary>What becomes of the time that has passed when the interval changes.</summary>
public enum IntervalChangeMode
{
    /// <summary>It stays.</summary>
    none,
    zero,
    /// <summary>The same part of the interval has passed.</summary>
    by_ratio,
}

/// <summary>
/// The clock of the volleys. Each time the interval has passed the current thread shoots and a free one gets ready; a
/// volley may last longer than the interval, so there are several. All times are milliseconds.
/// </summary>
public sealed class ArrowThreadScheduler : OwnedObj<HeroLogic>
{
    const int firstThreads = 4;

    readonly List<ArrowThread> threads = [];
    int elapsedMs;

    public ArrowThreadScheduler(HeroLogic hero) : base(hero)
    {
        for (var id = 1; id <= firstThreads; id++) threads.Add(new(this, id));
    }

    public SchedulerState state { get; private set; }

    /// <summary>Shoots at the next tick.</summary>
    public ArrowThread? currentThread { get; private set; }

    public int fireInterval { get; private set; }

    public int currentThreadId => currentThread?.id ?? 0;

    public bool isRunning => state == SchedulerState.run;

    /// <summary>Until the next volley. One that is due leaves in this step, so the one after it counts.</summary>
    public int remainingMs => (elapsedMs < fireInterval ? fireInterval : 2 * fireInterval) - elapsedMs;

    /// <summary>Part of the interval that has passed, in whole thousandths.</summary>
    public float progressRatio => fireInterval == 0 ? 0 : RateMath.PerMille.toRatio(elapsedMs * 1000 / fireInterval);

    /// <summary>Makes the threads usable, once.</summary>
    public bool arm() => state == SchedulerState.none && changeState(SchedulerState.wait);

    public bool start() => changeState(SchedulerState.run);

    public bool stop() => changeState(SchedulerState.wait);

    /// <summary>False when nothing changes.</summary>
    public bool setInterval(int ms, IntervalChangeMode mode)
    {
        if (ms <= 0 || ms == fireInterval) return false;
        var old = fireInterval;
        fireInterval = ms;
        elapsedMs = mode switch
        {
            IntervalChangeMode.by_ratio when old >= 1 => (int)((long)ms * elapsedMs * 10 / old / 10),
            IntervalChangeMode.none => elapsedMs,
            _ => 0,
        };
        return true;
    }

    public void update(int ms)
    {
        if (!isRunning) return;
        elapsedMs += ms;
        if (elapsedMs >= fireInterval)
        {
            // One volley a step; what is over waits.
            elapsedMs -= fireInterval;
            fireCurrent();
            armNextThread();
        }
        for (var i = 0; i < threads.Count; i++) threads[i].update(ms);
    }

    public bool fireCurrent() => currentThread?.toShoot() ?? false;

    /// <summary>Also takes over a changed attack speed.</summary>
    public bool armNextThread()
    {
        if (!isRunning) return false;
        setInterval(liveOwner.bow.fireInterval, IntervalChangeMode.none);
        if (currentThread is not { state: ArrowThreadState.ready }) armWaitingThread();
        return true;
    }

    public void onFiringOrderChanged()
    {
        foreach (var thread in threads) thread.onFiringOrderChanged();
    }

    bool changeState(SchedulerState next)
    {
        if (next == state) return false;
        state = next;
        if (next == SchedulerState.run)
        {
            setInterval(liveOwner.bow.fireInterval, IntervalChangeMode.zero);
            armWaitingThread();
        }
        else
        {
            currentThread = null;
            elapsedMs = 0;
            foreach (var thread in threads) thread.toWait();
        }
        return true;
    }

    void armWaitingThread()
    {
        currentThread = findWaitingThread();
        currentThread.toReady();
    }

    ArrowThread findWaitingThread()
    {
        foreach (var thread in threads)
            if (thread.state == ArrowThreadState.wait) return thread;
        var made = new ArrowThread(this, threads.Count + 1);
        made.toWait();
        threads.Add(made);
        return made;
    }
}
