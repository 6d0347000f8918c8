/*
 * Adds up the time its owner passes to update and fires when the sum reaches the duration, the
 * subclass hook running before the listeners.
 */
namespace Assets.Lib.tool;

/// <summary>Fires once when a time has passed, or again and again with <see cref="loop"/>.</summary>
public class DelayTimer
{
    public event Action? fired;

    public event Action? resetDone;

    /// <summary>Seconds.</summary>
    public float duration { get; set; }

    public bool loop { get; set; }

    public float elapsed { get; private set; }

    public bool isFired { get; private set; }

    public void update(float dt)
    {
        if (isFired) return;
        elapsed += dt;
        if (elapsed >= duration) fire();
    }

    public void fire()
    {
        if (isFired) return;
        onFire();
        fired?.Invoke();
        // The overshoot is dropped: with duration 1, a sum of 1.2 restarts at 0, not 0.2.
        if (loop) elapsed = 0;
        else isFired = true;
    }

    public void reset()
    {
        elapsed = 0;
        // Needs setting again before the next update, which otherwise fires at once, as 0 >= 0.
        duration = 0;
        loop = false;
        isFired = false;
        onReset();
        resetDone?.Invoke();
    }

    protected virtual void onFire() { }

    protected virtual void onReset() { }
}
