namespace Assets.S.play.ui.common;

/// <summary>Souls that fly into their counter, one after another.</summary>
sealed class SoulFlight : Node
{
    const int count = 30;

    /// <summary>Seconds from one soul to the next, and on the way.</summary>
    const float step = 0.03f, flight = 0.7f;

    /// <summary>Seconds until the last one has arrived.</summary>
    public const float Duration = count * step + flight;

    // In units from the middle, y up.
    static readonly Vector2 counter = new(315, 218);

    readonly Vector2 from, past;

    // Between two souls flies a spark.
    readonly Image[] souls = [.. Enumerable.Range(0, count).Select(static i => i % 3 == 1 ? new Image { Path = "props/soul_spark", Box = new(0, 0, 14, 19) } : Style.icon("soul", 0, 0, 30))];

    /// <param name="past">Where the way bends to the counter.</param>
    public SoulFlight(Vector2 from, Vector2 past)
    {
        (this.from, this.past) = (from, past);
        foreach (var soul in souls) addChild(soul);
    }

    /// <param name="time">Seconds since the first one set out.</param>
    public void draw(float time)
    {
        for (var i = 0; i < count; i++) fly(souls[i], i, (time - i * step) / flight);
    }

    /// <summary>Along a bow, each a little beside the one before, and smaller the nearer it comes.</summary>
    void fly(Image soul, int index, float t)
    {
        soul.Active = t is > 0 and < 1;
        if (!soul.Active) return;
        var start = from + new Vector2(index * 37 % 60 - 30, index * 23 % 40 - 20);
        var place = Vector2.Lerp(Vector2.Lerp(start, past, t), Vector2.Lerp(past, counter, t), t);
        soul.LocalPosition = new(place, 0);
        soul.LocalScale = new(1.1f - 0.6f * t);
    }
}
