using Assets.Framework.res;

namespace Assets.S.play.stage.spr_fx;

/// <summary>An effect's picture, which changes frame by frame.</summary>
public sealed class Bhv(StageSprite img) : entity_fx.Bhv
{
    public StageSprite Img => img;

    public FramePlayer SprAni { get; } = new();

    public override Color Color { set => img.Color = value; }

    public override SortingLayer SortingLayerName { set => img.Layer = value; }

    public override int SortingOrder { set => img.Order = value; }

    public override bool isAniFinished => SprAni.isFinished;

    public static Node build()
    {
        var img = new StageSprite { Name = "Img" };
        return new() { Components = [new Bhv(img)], Children = [img] };
    }

    /// <summary>Begins with the first frame of one of the definition's forms, which chance picks.</summary>
    public void play(FxSprDefine definition)
    {
        if (definition.sheets is not { Length: > 0 } sheets) return;
        SprAni.reset();
        SprAni.setFrames(sheets[World.Current.Random.next(sheets.Length)].sprites);
        SprAni.interval = definition.interval;
        SprAni.setLoop(definition.loop);
        img.LocalScale = definition.size;
        img.LocalPosition = new(definition.offset, 0);
        advance(0);
    }

    public void advance(float dt)
    {
        SprAni.update(dt);
        img.Sprite = SprAni.currentSprite;
    }

    public override void reset()
    {
        base.reset();
        SprAni.reset();
        (img.Sprite, img.Color, img.LocalScale, img.LocalPosition) = (null, Color.White, Vector2.One, Vector3.Zero);
    }
}
