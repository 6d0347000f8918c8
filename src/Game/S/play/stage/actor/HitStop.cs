namespace Assets.S.play.stage.actor;

/// <summary>Nearly stops an actor for a moment after a heavy hit.</summary>
public sealed class HitStop(ActorObj owner, FactorSet timeScale) : OwnedObj<ActorObj>(owner)
{
    const float Factor = 0.05f;
    const float Seconds = 0.3f;

    int handle;
    float remaining;

    public void triggerHitStop()
    {
        remaining = Seconds;
        applyHitStop();
    }

    /// <summary>With the step in the scene's time, which the stop itself doesn't slow.</summary>
    public void tickHitStop(float dt)
    {
        if (remaining == 0) return;
        remaining = MathF.Max(remaining - dt, 0);
        applyHitStop();
    }

    /// <summary>Clears the whole time scale of the actor, whoever slowed it.</summary>
    public void resetHitStop()
    {
        timeScale.clear();
        handle = 0;
        remaining = 0;
    }

    void applyHitStop()
    {
        if (remaining == 0) timeScale.remove(ref handle);
        else if (handle == 0) handle = timeScale.add(Factor);
    }
}
