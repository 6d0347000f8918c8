namespace Engine;

/// <summary>How a value gets from one key to the next.</summary>
public enum Ease
{
    Linear,
    /// <summary>Starts slowly.</summary>
    In,
    /// <summary>Ends slowly: what the player has set off.</summary>
    Out,
    InOut,
    /// <summary>Draws back before it leaves.</summary>
    InBack,
    /// <summary>Shoots a tenth past its end and settles.</summary>
    OutBack,
    OutBounce,
    /// <summary>Stays until the next key.</summary>
    Hold,
}

/// <summary>The shapes of <see cref="Ease"/>, from 0 to 1.</summary>
public static class Easing
{
    const float Overshoot = 1.70158f;

    public static float at(this Ease ease, float t) => ease switch
    {
        Ease.In => t * t * t,
        Ease.Out => 1 - cube(1 - t),
        Ease.InOut => t * t * (3 - 2 * t),
        Ease.InBack => back(t),
        Ease.OutBack => 1 - back(1 - t),
        Ease.OutBounce => bounce(t),
        Ease.Hold => t < 1 ? 0 : 1,
        _ => t,
    };

    static float cube(float t) => t * t * t;

    static float back(float t) => t * t * ((Overshoot + 1) * t - Overshoot);

    static float bounce(float t)
    {
        // Four hops, each a quarter as high as the one before.
        const float part = 1 / 2.75f;
        var (middle, floor) = t < part ? (0, 0f) : t < 2 * part ? (1.5f * part, 0.75f) : t < 2.5f * part ? (2.25f * part, 0.9375f) : (2.625f * part, 0.984375f);
        t -= middle;
        return 7.5625f * t * t + floor;
    }
}
