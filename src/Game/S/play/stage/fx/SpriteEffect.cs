using Assets.Framework.res;

namespace Assets.S.play.stage.fx;

/// <summary>An effect of a few pictures.</summary>
public sealed class SpriteEffect : EffectEntity
{
    FxSprDefine? definition;
    FxSprDefine? grown;

    protected override bool isOver => definition == null || base.isOver;

    spr_fx.Bhv picture => (spr_fx.Bhv)view;

    public SpriteEffect playDefinition(FxSprDefine definition)
    {
        setDefinition(definition);
        picture.play(definition);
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
        picture.advance(dt);
        if (grown is { } next && picture.isAniFinished)
        {
            grown = null;
            playDefinition(next);
        }
        if (definition is { runTime: > 0 and var limit } && elapsed >= limit) finish();
    }

    protected override void onReset()
    {
        setDefinition(null);
        grown = null;
    }

    protected internal override void onObjectDestroyed()
    {
        setDefinition(null);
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

    readonly EntityPool<SpriteEffect> pool = new(20, true, "spr.fx", spr_fx.Bhv.build);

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
