namespace Assets.S.play.ui.common;

/// <summary>Souls that float up through a view, one after another, and vanish near its upper edge.</summary>
sealed class RisingSouls : LivingWidget
{
    /// <summary>Seconds on the way.</summary>
    const float life = 5;

    const float size = 24;

    /// <summary>Units to both sides, and how often in a life.</summary>
    const float sway = 7, swings = 2.5f;

    readonly Image[] souls;
    readonly float height;
    float time;
    int count;

    /// <param name="area">The lower edge is where they come from.</param>
    public RisingSouls(Rect area, int most)
    {
        (Box, height, count) = (area, area.Height, most);
        souls = [.. Enumerable.Range(0, most).Select(i => new Image { Path = "icons/soul", Alpha = 0, Box = new(area.Width * (i * 0.382f % 1) - size / 2, area.Height - size, size, size) })];
        foreach (var soul in souls) addChild(soul);
    }

    /// <summary>How many there are.</summary>
    public int Count { set => count = value; }

    protected override void advance(float dt)
    {
        time += dt;
        for (var i = 0; i < souls.Length; i++)
        {
            var (soul, age) = (souls[i], (time / life + i * 0.618f) % 1);
            soul.Alpha = i < count ? Math.Clamp(MathF.Min(age, 1 - age) * 6, 0, 1) : 0;
            soul.Pose = Pose.Rest with { Shift = new(sway * MathF.Sin(swings * MathF.Tau * age + i), age * height) };
        }
    }
}
