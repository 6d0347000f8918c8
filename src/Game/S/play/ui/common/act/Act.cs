namespace Assets.S.play.ui.common.act;

/// <summary>
/// A little scene that plays over and over in a view while it is seen. Its units are the stage's, its origin lies on the
/// floor.
/// </summary>
public abstract class Act : LivingWidget
{
    float before;
    float time;

    /// <summary>Seconds after which it begins anew.</summary>
    protected abstract float length { get; }

    /// <summary>Brings the scene to a moment, in seconds from its beginning.</summary>
    protected abstract void play(float time, float dt);

    /// <summary>Comes true once in each round.</summary>
    protected bool isAt(float moment) => before < moment && moment <= time;

    /// <summary>How far something has come between two moments, 0 to 1.</summary>
    protected static float between(float from, float to, float time) => Math.Clamp((time - from) / (to - from), 0, 1);

    protected sealed override void appear() => time = -1;

    protected sealed override void advance(float dt)
    {
        before = time;
        time = before < 0 ? 0 : before + dt;
        if (time >= length) (before, time) = (-1, 0);
        play(time, dt);
    }
}
