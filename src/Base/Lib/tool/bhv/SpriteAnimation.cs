namespace Assets.Lib.tool.bhv;

/// <summary>
/// Shows an animation on the stage sprite that carries it. It has no clock: its owner calls <see cref="updateAni"/>
/// with its own time, so that slow motion and pause apply.
/// </summary>
public class SpriteAnimation : Component, IAwake
{
    StageSprite? renderer;
    FramePlayer? player;
    SpriteValues block;
    bool hasBlock;

    /// <summary>Scales the object so that a pixel of the sprite is a unit of the stage.</summary>
    public bool UseImageSize { get; set; } = true;

    public SpriteAlignment Alignment { get; set; }

    public StageSprite SprRenderer => renderer ??= get<StageSprite>() ?? throw new InvalidOperationException($"'{Node.Name}' is no stage sprite.");

    public Sprite? Spr => SprRenderer.Sprite;

    public FramePlayer SprAni => player ??= new();

    /// <summary>Displayed size of the sprite in units of the stage.</summary>
    public Vector2 ImageSize { get; private set; }

    public virtual void awake() => applySettings();

    /// <summary>
    /// Starts an animation, and the player's speed is 1 again: who slows it must do so anew. Without a restart these
    /// pictures go on where the last ones were.
    /// </summary>
    public void changeSprAni(IReadOnlyList<Sprite>? frames, float interval, bool loop, bool restart = true)
    {
        if (restart) SprAni.reset();
        SprAni.setFrames(frames);
        SprAni.interval = interval;
        SprAni.setLoop(loop);
        changeSpr(SprAni.currentSprite);
    }

    public void changeSprAniNil() => player = null;

    public void changeSpr(Sprite? sprite)
    {
        SprRenderer.Sprite = sprite;
        applySettings();
        updateImageSize();
    }

    public void updateAni(float dt)
    {
        if (player == null) return;
        if (!player.isFinished) player.update(dt);
        if (player.currentSprite != Spr) changeSpr(player.currentSprite);
    }

    public virtual void applySettings()
    {
        if (Spr is not { } sprite) return;
        var unit = sprite.PixelsPerUnit;
        if (UseImageSize) Node.LocalScale = new(unit);
        if (Alignment == SpriteAlignment.Custom) return;
        var half = sprite.Size / unit * Node.LocalScale / 2;
        Node.LocalPosition = new(half.X * column(Alignment), half.Y * row(Alignment), 0);
    }

    /// <summary>Makes the object neutral for its next use from a pool.</summary>
    public virtual void recycle()
    {
        SprRenderer.Sprite = null;
        Node.LocalScale = Vector2.One;
        Node.LocalPosition = Vector3.Zero;
        player?.reset();
    }

    /// <summary>The sprite's shader values to change; <see cref="updatePropertyBlock"/> gives them to the sprite.</summary>
    public ref SpriteValues getPropertyBlock()
    {
        hasBlock = true;
        block = SprRenderer.Values;
        return ref block;
    }

    public void updatePropertyBlock()
    {
        if (hasBlock) SprRenderer.Values = block;
    }

    void updateImageSize()
    {
        ImageSize = Vector2.Abs(Node.LocalScale);
        if (Spr is { } sprite) ImageSize *= sprite.Size / sprite.PixelsPerUnit;
    }

    /// <summary>Which way the sprite is shifted, so that its left (1) or right (-1) edge comes to the origin.</summary>
    static int column(SpriteAlignment alignment) => alignment switch
    {
        SpriteAlignment.TopLeft or SpriteAlignment.LeftCenter or SpriteAlignment.BottomLeft => 1,
        SpriteAlignment.TopRight or SpriteAlignment.RightCenter or SpriteAlignment.BottomRight => -1,
        _ => 0,
    };

    static int row(SpriteAlignment alignment) => alignment switch
    {
        SpriteAlignment.BottomLeft or SpriteAlignment.BottomCenter or SpriteAlignment.BottomRight => 1,
        SpriteAlignment.TopLeft or SpriteAlignment.TopCenter or SpriteAlignment.TopRight => -1,
        _ => 0,
    };
}
