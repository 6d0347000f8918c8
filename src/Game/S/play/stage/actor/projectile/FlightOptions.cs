namespace Assets.S.play.stage.actor.projectile;

/// <summary>How long a projectile may fly. Holds for one flight: who wants another value sets it before each launch.</summary>
public sealed class FlightOptions
{
    const float usualSeconds = 10;

    /// <summary>Seconds; 0 for no limit.</summary>
    public float maxFlightTime { get; private set; } = usualSeconds;

    public FlightOptions setMaxFlightTime(float seconds)
    {
        maxFlightTime = seconds;
        return this;
    }

    public void resetFlight() => maxFlightTime = usualSeconds;
}

public enum EndReactionKind
{
    none,
    /// <summary>A broken projectile is thrown away.</summary>
    fly_away,
}

/// <summary>Where a broken projectile flies: direction, units a second and seconds.</summary>
public readonly record struct FlyAwayOrder(Vector3 direction, float speed, float duration, bool faceHeading);

/// <summary>What a projectile does at the end of its flight; without anything it is gone at once. Holds for one flight.</summary>
public sealed class EndReaction
{
    /// <summary>Seconds that it stays.</summary>
    public float lifeTime { get; private set; }

    /// <summary>Seconds at the end of these in which it fades.</summary>
    public float fadeTime { get; private set; }

    public EndReactionKind kind { get; private set; }

    public FlyAwayOrder flyAway { get; private set; }

    public bool particlesOff { get; private set; }

    public EndReaction setLifeTime(float seconds)
    {
        lifeTime = seconds;
        return this;
    }

    public EndReaction setFadeTime(float seconds)
    {
        fadeTime = seconds;
        return this;
    }

    public EndReaction setParticlesOff(bool on)
    {
        particlesOff = on;
        return this;
    }

    public EndReaction setFlyAway(Vector3 direction, float speed, float duration, bool faceHeading)
    {
        kind = EndReactionKind.fly_away;
        flyAway = new(direction, speed, duration, faceHeading);
        return this;
    }

    public void resetReaction()
    {
        lifeTime = fadeTime = 0;
        kind = EndReactionKind.none;
        flyAway = default;
        particlesOff = false;
    }
}
