using System.Text.Json;

namespace Assets.Framework.res;

/// <summary>How a unit looks: its measures and its motions, as the "define" file in its folder tells.</summary>
public abstract class UnitSprDefine : MotionDefine<UnitAniKind, UnitSprAniClip>
{
    /// <summary>The unit brings a model of its own instead of sheets.</summary>
    public bool isDynamicAsset { get; private set; }

    public Vector2 offset { get; private set; }

    /// <summary>Width and height of the figure in pixels of its sheets.</summary>
    public Vector2 size { get; private set; }

    public Vector2 scale { get; private set; } = Vector2.One;

    /// <summary>1 when the pictures look to the right, -1 to the left.</summary>
    public int look { get; protected set; } = 1;

    public override bool ready => isDynamicAsset || base.ready;

    protected abstract string folder { get; }

    public override bool load(string key)
    {
        var path = folder + key;
        if (World.Current.Resources.text(path + "/define") is not { } text)
        {
            Log.error(path + " has no define");
            return false;
        }
        var define = DefineReader.parse(text);
        onDefine(define);
        offset = define.vector2("offset", offset);
        isDynamicAsset |= define.flag("dynamic_asset");
        size = define.vector2("size", size);
        scale = define.vector2("scale", scale);
        if (define.has("look", out _)) look = define.whole("look");
        for (var kind = UnitAniKind.idle; kind < UnitAniKind.max; kind++)
        {
            var name = UnitAniKind.name(kind)!;
            if (!define.has(name, out var play)) continue;
            setClip(kind, new(new(path + "/" + name), play.number("interval_time"), play.flag("loop"), idleVariant(play)));
        }
        return true;
    }

    /// <summary>For further values of a subclass; runs before the common ones are read.</summary>
    protected virtual void onDefine(JsonElement define) { }

    static IdleVariant idleVariant(JsonElement play) => play.has("idle_ani", out var name) ? name.GetString() switch
    {
        nameof(IdleVariant.idle_breath) => IdleVariant.idle_breath,
        nameof(IdleVariant.idle_float) => IdleVariant.idle_float,
        _ => IdleVariant.idle,
    } : IdleVariant.idle;
}

public sealed class MonsterSprDefine : UnitSprDefine
{
    protected override string folder => "play/monster/";

    public override bool load(string key)
    {
        look = -1;
        return base.load(key);
    }
}

public sealed class MercenSprDefine : UnitSprDefine
{
    protected override string folder => "play/mercen/";
}

public sealed class BarrierSprDefine : UnitSprDefine
{
    protected override string folder => "play/enemy_barrier/";

    public override bool load(string key)
    {
        look = -1;
        return base.load(key);
    }
}
