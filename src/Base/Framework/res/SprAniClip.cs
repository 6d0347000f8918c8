namespace Assets.Framework.res;

/// <summary>A sheet together with how it is played.</summary>
public class SprAniClip(SprMap? sprMap, float intervalTime, bool loop)
{
    public SprMap? spr_map { get; private set; } = sprMap;

    /// <summary>Seconds a frame.</summary>
    public float interval_time { get; private set; } = intervalTime;

    public bool loop { get; private set; } = loop;

    public virtual void clear() => (spr_map, interval_time, loop) = (null, 0, false);
}

/// <summary>A motion of a unit, with the way in which its skeleton idles meanwhile.</summary>
public sealed class UnitSprAniClip(SprMap? sprMap, float intervalTime, bool loop, IdleVariant idleAni = IdleVariant.idle)
    : SprAniClip(sprMap, intervalTime, loop)
{
    public IdleVariant idle_ani { get; private set; } = idleAni;

    public override void clear()
    {
        base.clear();
        idle_ani = IdleVariant.idle;
    }
}

public enum IdleVariant
{
    idle,
    idle_breath,
    idle_float,
}

/// <summary>A motion of the hero, with the place of the bow in each frame.</summary>
public sealed class HeroSprAniClip(SprMap? sprMap, float intervalTime, bool loop, BowData? bowData) : SprAniClip(sprMap, intervalTime, loop)
{
    public BowData? bow_data { get; private set; } = bowData;

    public override void clear()
    {
        base.clear();
        bow_data = null;
    }
}
