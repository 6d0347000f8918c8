namespace Assets.S.play.stage.bg;

/// <summary>The colour of the light on the scenery: a day goes by, and a boss takes the lamp.</summary>
public sealed class Daylight
{
    static readonly Gradient day =
        [(0, Color.hex("FFF4EE")), (0.3f, Color.White), (0.6f, Color.hex("FFEACF")), (0.82f, Color.hex("F6C9B2")), (1, Color.hex("B8B2E2"))];

    static readonly Color halfLight = Color.hex("B4A8CE");

    /// <summary>Days that pass in a second while the hour changes.</summary>
    const float passing = 0.08f;

    float? shownHour;

    /// <summary>0 in the morning, 1 at night. Once it has begun, the day goes on smoothly; where nobody sets it, it is noon.</summary>
    public float Hour
    {
        get;
        set
        {
            field = value;
            shownHour ??= value;
        }
    }

    /// <summary>At 1 the scenery waits in half light, at any hour.</summary>
    public float Dimmed { get; set; }

    public Color update(float dt)
    {
        if (shownHour is { } hour) shownHour = hour + Math.Clamp(Hour - hour, -passing * dt, passing * dt);
        return Color.lerp(shownHour is { } now ? day.at(now) : Color.White, halfLight, Dimmed);
    }
}
