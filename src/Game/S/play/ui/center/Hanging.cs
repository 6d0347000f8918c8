namespace Assets.S.play.ui.center;

/// <summary>What hangs over the battle hangs on threads, which come from behind the counters.</summary>
static class Hanging
{
    const float threadStart = 30, pinDepth = 5;

    /// <summary>A thread at x of a card whose upper edge lies at this height of the canvas.</summary>
    public static Image thread(float x, float cardTop) =>
        Style.piece("thread", new(x - 3.5f, threadStart - cardTop, 7, cardTop - threadStart + pinDepth));
}
