namespace Engine;

/// <summary>
/// Lets panels fade when they close. Their objects are inactive at once, so what is drawn for a moment longer is
/// a copy of their last frame.
/// </summary>
sealed class Afterimages
{
    readonly List<(Panel Panel, int First, int End)> shown = [];
    readonly List<Afterimage> fading = [];

    /// <summary>Remembers which rectangles of the running frame a panel has drawn.</summary>
    public void remember(Panel panel, int first, int end) => shown.Add((panel, first, end));

    /// <summary>Copies what has closed since the last frame, whose rectangles the list still holds.</summary>
    public void keepClosed(DrawList last, double now)
    {
        foreach (var (panel, first, end) in shown)
        {
            if (panel is { Active: true } or { IsDestroyed: true } || panel.Parent is not { ActiveInHierarchy: true }) continue;
            var image = new Afterimage(now, panel.FadeTime, []);
            for (var i = 0; i < last.Count; i++)
                if (last.numberOf(i) is var number && number >= first && number < end) image.Items.Add((last.depthOf(i), last[i]));
            fading.Add(image);
        }
        shown.Clear();
    }

    public void draw(DrawList list, double now)
    {
        for (var i = fading.Count - 1; i >= 0; i--)
        {
            var part = 1 - (now - fading[i].Start) / fading[i].Seconds;
            if (part <= 0)
            {
                fading.RemoveAt(i);
                continue;
            }
            foreach (var (depth, item) in fading[i].Items)
            {
                ref var copy = ref list.addAgain(depth, item);
                copy.Color = copy.Color & 0xFFFFFF | (uint)((copy.Color >> 24) * part) << 24;
            }
        }
    }

    sealed record Afterimage(double Start, float Seconds, List<(ulong Depth, SpriteInstance Item)> Items);
}
