namespace Assets.G.gui;

/// <summary>An effect over an icon: it shows itself, plays its pictures once and hides itself.</summary>
public sealed class FxSpriteAnimation : Component, IFrame
{
    FramePlayer? player;

    /// <summary>Path of the sheet with the pictures.</summary>
    public required string Frames { get; init; }

    /// <summary>Seconds for each picture.</summary>
    public required float Interval { get; init; }

    public bool isPlaying => Node.ActiveInHierarchy && player is { isPlaying: true };

    public void play()
    {
        player = new(World.Current.Resources.sprite(Frames)?.Frames, Interval);
        Node.Active = true;
        show();
    }

    void IFrame.frame(float dt)
    {
        player?.update(dt);
        show();
        if (!isPlaying) Node.Active = false;
    }

    void show() => ((Image)Node).Sprite = player?.currentSprite;
}

/// <summary>A few equal effects, so that quick repeats overlap. With all of them busy, one more is left out.</summary>
public sealed class FxSpriteAnimationPool(IReadOnlyList<FxSpriteAnimation> objs)
{
    public void play()
    {
        foreach (var effect in objs)
        {
            if (effect.Node.Active) continue;
            effect.play();
            return;
        }
    }
}
