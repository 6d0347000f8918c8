namespace Assets.Lib.tool;

/// <summary>
/// Walks through the pictures of an animation, one a tick. One that doesn't loop keeps showing its last picture
/// when it has finished. A reset also takes the pictures away and puts the speed back to 1.
/// </summary>
public class FramePlayer : Ticker
{
    /// <summary>The step; equals the number of frames once an animation that doesn't loop has finished.</summary>
    int cursor;
    bool loop;

    public FramePlayer() { }

    public FramePlayer(IReadOnlyList<Sprite>? frames, float interval, bool loop = false) : base(interval)
    {
        this.frames = frames;
        this.loop = loop;
    }

    /// <summary>With the step, after each.</summary>
    public event Action<int>? stepped;

    /// <summary>With the index of the frame, when another one shows.</summary>
    public event Action<int>? frameChanged;

    public IReadOnlyList<Sprite>? frames { get; private set; }

    /// <summary>The frame that shows; never past the last.</summary>
    public int frameIndex { get; private set; }

    public Sprite? currentSprite => frameIndex < frameCount ? frames![frameIndex] : null;

    public bool isFinished => frames != null && !loop && cursor >= frameCount;

    public bool isPlaying => !isFinished;

    int frameCount => frames?.Count ?? 0;

    public void setFrames(IReadOnlyList<Sprite>? frames)
    {
        if (this.frames == frames) return;
        this.frames = frames;
        reclamp();
    }

    public void setLoop(bool loop)
    {
        if (this.loop == loop) return;
        this.loop = loop;
        reclamp();
    }

    public void setFrame(int index)
    {
        index = Math.Max(0, Math.Min(index, frameCount - 1));
        if (index == frameIndex) return;
        frameIndex = index;
        frameChanged?.Invoke(index);
    }

    protected override void onTick()
    {
        base.onTick();
        if (frames == null || isFinished) return;
        moveTo(cursor + 1 < frameCount ? cursor + 1 : end);
    }

    protected override void onReset()
    {
        base.onReset();
        frameIndex = 0;
        frames = null;
        cursor = 0;
        loop = false;
    }

    /// <summary>Where the step goes after the last frame.</summary>
    int end => loop ? 0 : frameCount;

    /// <summary>After a change of the frames or the loop the step may lie past the end.</summary>
    void reclamp()
    {
        if (frames != null && cursor >= frameCount) moveTo(end);
    }

    void moveTo(int next)
    {
        var moved = next != cursor;
        cursor = next;
        setFrame(next);
        if (moved) stepped?.Invoke(cursor);
    }
}
