namespace Assets.S.play.ui.common;

/// <summary>How the counters of the status bars show that something grew.</summary>
static class CounterMotion
{
    /// <summary>A number comes out below its counter, stays to be read and goes.</summary>
    public static readonly Clip rise = new Clip("show", 1)
        .y([(0, 8), (0.16f, -1, Ease.Out), (0.24f, 0, Ease.InOut)])
        .scale([(0, 0.6f), (0.16f, 1.12f, Ease.Out), (0.24f, 1, Ease.InOut)])
        .alpha([(0, 0), (0.1f, 1), (0.75f, 1), (1, 0)]);

    /// <summary>A counter lights up. It fades so slowly that it glows, and doesn't flicker, while gold falls all the time.</summary>
    public static readonly Clip highlight = new Clip("highlight", 1.2f).alpha([(0, 1), (0.3f, 1), (1.2f, 0, Ease.InOut)]);

    public static readonly Clip dark = new Clip("dark", 1).alpha(0, 0);
}
