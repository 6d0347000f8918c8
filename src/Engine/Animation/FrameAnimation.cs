namespace Engine;

/// <summary>Walks the picture widget that carries it through the frames of an animation.</summary>
public sealed class FrameAnimation : AnimationClock
{
    float time;

    public IReadOnlyList<Sprite> Frames { get; set; } = [];

    public float FrameTime { get; set; } = 0.08f;

    public bool Loop { get; set; }

    /// <summary>An animation that doesn't loop ends when its last frame has been seen.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Shows the first frame and starts.</summary>
    public void restart()
    {
        time = 0;
        IsPlaying = Frames.Count > 0;
        show();
    }

    protected override void started() => restart();

    protected override void advance(float dt)
    {
        if (!IsPlaying) return;
        time += dt;
        var length = Frames.Count * FrameTime;
        if (time >= length && !Loop) IsPlaying = false;
        else if (length > 0) time %= length;
        show();
    }

    void show()
    {
        if (Frames.Count > 0 && get<Image>() is { } image) image.Sprite = Frames[Math.Min((int)(time / FrameTime), Frames.Count - 1)];
    }
}
