namespace Assets.Lib.tool;

/// <summary>Runs an action once when a clock reaches a time. Without an action it never fires.</summary>
public sealed class TimeTrigger(float atTime, Action? onTrigger)
{
    public TimeTrigger() : this(0, null) { }

    public float atTime { get; private set; } = atTime;

    public bool fired { get; private set; }

    public Action? onTrigger { get; private set; } = onTrigger;

    /// <summary>Takes the clock's time, not the time that passed.</summary>
    public void update(float now)
    {
        if (fired || onTrigger == null || now < atTime) return;
        fired = true;
        onTrigger();
    }

    /// <summary>Lets it fire again.</summary>
    public void reset() => fired = false;

    /// <summary>Counts as fired from now on, without running the action.</summary>
    public void markFired() => fired = true;

    public TimeTrigger setTime(float time)
    {
        atTime = time;
        return this;
    }

    public TimeTrigger setAction(Action? action)
    {
        onTrigger = action;
        return this;
    }
}

/// <summary>Runs an action once when a time has run down. Without an action the time stands still.</summary>
public sealed class CountdownTrigger(float remainTime, Action? onTrigger)
{
    public CountdownTrigger() : this(0, null) { }

    public float remainTime { get; private set; } = remainTime;

    public bool fired { get; private set; }

    public Action? onTrigger { get; private set; } = onTrigger;

    public void update(float dt)
    {
        if (fired || onTrigger == null) return;
        remainTime -= dt;
        if (remainTime > 0) return;
        fired = true;
        remainTime = 0;
        onTrigger();
    }

    public CountdownTrigger setTime(float time)
    {
        remainTime = time;
        return this;
    }

    public CountdownTrigger setAction(Action? action)
    {
        onTrigger = action;
        return this;
    }
}
