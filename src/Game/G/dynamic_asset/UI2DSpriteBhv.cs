using Assets.Framework.res;

namespace Assets.G.dynamic_asset;

/// <summary>Shows a changing picture on the image of its object while that is active.</summary>
public sealed class UI2DSpriteBhv : Component, IEnable, IFrame, IDisable
{
    SpriteAssetHandle? asset;
    Action<UI2DSpriteBhv>? changed;

    public SpriteAssetHandle? Asset
    {
        get => asset;
        set
        {
            if (asset == value) return;
            asset?.release();
            asset = value;
            if (IsLive) refresh();
        }
    }

    public override Phase Phase => Phase.Widget;

    public Image Comp => (Image)Node;

    /// <summary>Also called when the picture appears with its object, not when it goes with it.</summary>
    public UI2DSpriteBhv onSpriteChanged(Action<UI2DSpriteBhv> callback)
    {
        changed += callback;
        return this;
    }

    void IEnable.enable() => refresh();

    /// <summary>Another one that showed the same may have let go of it.</summary>
    void IFrame.frame(float dt) => refresh();

    void IDisable.disable()
    {
        Comp.Sprite = null;
        asset?.release();
    }

    /// <summary>While the next picture is on its way, the last one stays.</summary>
    void refresh()
    {
        asset?.acquire();
        if (asset is { isLoading: true }) return;
        var sprite = asset?.sprite;
        if (Comp.Sprite == sprite) return;
        Comp.Sprite = sprite;
        changed?.Invoke(this);
    }
}

/// <summary>Lets the picture pop up when it changes.</summary>
public sealed class UI2DSpriteChangeAniBhv : Component, IAwake, IFrame
{
    const float duration = 0.15f;
    const float firstScale = 0.9f;

    float elapsed = duration;

    /// <summary>The picture to follow; without one that on the own object.</summary>
    public UI2DSpriteBhv? Target { get; init; }

    void IAwake.awake()
    {
        if ((Target ?? get<UI2DSpriteBhv>()) is not { } target) return;
        target.onSpriteChanged(_ => apply(elapsed = 0));
        if (target.Comp.Sprite != null) apply(elapsed = 0);
    }

    void IFrame.frame(float dt)
    {
        if (elapsed < duration) apply(elapsed += dt);
    }

    void apply(float time)
    {
        var part = Math.Min(time / duration, 1);
        var widget = (Widget)Node;
        widget.LocalScale = new(firstScale + (1 - firstScale) * part);
        widget.Alpha = part;
    }
}
