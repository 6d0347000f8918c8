using Assets.Framework.res;

namespace Assets.S.play.stage.fx;

/// <summary>An effect of a few pictures.</summary>
public sealed class SpriteEffect : EffectEntity
{
    readonly FramePlayer frames = new();
    StageSprite? found;
    FxSprDefine? definition;
    FxSprDefine? grown;

    public override void setColor(Color color) => picture.Color = color;

    public override void setSortingLayer(SortingLayer layer) => picture.Layer = layer;

    public override void setSortingOrder(int order) => picture.Order = order;

    protected override bool isAniFinished => definition == null || frames.isFinished;

    StageSprite picture => found ??= liveObject.find<StageSprite>(includeInactive: true)!;

    internal static Node build() => new()
    {
        Components = [new EntityBhv()],
        Children = [new StageSprite { Name = "Img", Layer = SortingLayer.StageFx }],
    };

    /// <summary>An effect has several forms, of which chance picks one.</summary>
    public SpriteEffect playDefinition(FxSprDefine definition)
    {
        setDefinition(definition);
        if (definition.sheets is not { Length: > 0 } sheets) return this;
        frames.reset();
        frames.setFrames(sheets[World.Current.Random.next(sheets.Length)].sprites);
        frames.interval = definition.interval;
        frames.setLoop(definition.loop);
        picture.Sprite = frames.currentSprite;
        picture.LocalScale = definition.size;
        picture.LocalPosition = new(definition.offset, 0);
        return this;
    }

    /// <summary>What it shows when this animation is over.</summary>
    internal SpriteEffect growInto(FxSprDefine definition)
    {
        grown = definition;
        return this;
    }

    protected override void onUpdate(float dt)
    {
        frames.update(dt);
        if (grown is { } next && frames.isFinished)
        {
            grown = null;
            playDefinition(next);
        }
        picture.Sprite = frames.currentSprite;
        if (definition is { runTime: > 0 and var limit } && elapsed >= limit) finish();
    }

    protected override void onReset()
    {
        setDefinition(null);
        grown = null;
        frames.reset();
        (picture.Sprite, picture.Color, picture.Layer, picture.Order) = (null, Color.White, SortingLayer.StageFx, 0);
        picture.LocalScale = Vector2.One;
        picture.LocalPosition = Vector3.Zero;
    }

    protected internal override void onObjectDestroyed()
    {
        setDefinition(null);
        found = null;
        base.onObjectDestroyed();
    }

    void setDefinition(FxSprDefine? next)
    {
        if (next == definition) return;
        if (definition is { } old) old.onRelease -= finish;
        definition = next;
        if (next != null) next.onRelease += finish;
    }
}

/// <summary>Hands out effects of pictures by name.</summary>
public sealed class SprFx : IEntityPool
{
    public const string Growing = "_grow";

    readonly EntityPool<SpriteEffect> pool = new(20, true, "spr.fx", SpriteEffect.build);

    /// <summary>Hidden until it is shown. One whose definition is missing ends at once.</summary>
    public SpriteEffect play(string name)
    {
        var effect = pool.get()!;
        effect.reset();
        return NamedResCache<FxSprDefine>.get(name) is { } definition ? effect.playDefinition(definition) : effect;
    }

    /// <summary>It comes out of the ground before it goes on as usual; "NAME_grow" shows how.</summary>
    public SpriteEffect grow(string name)
    {
        var effect = play(name + Growing);
        return NamedResCache<FxSprDefine>.get(name) is { } definition ? effect.growInto(definition) : effect;
    }

    public void update(float dt) => pool.update(dt);

    public void finishAll() => pool.finishAll();
}
