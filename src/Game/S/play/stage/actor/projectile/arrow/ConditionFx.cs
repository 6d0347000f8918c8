using Assets.game.core;
using Assets.S.play.stage.actor.unit;
using Assets.S.play.stage.fx;

namespace Assets.S.play.stage.actor.projectile.arrow;

/// <summary>The picture of a condition on a unit.</summary>
public struct ConditionFx
{
    /// <summary>The whole block flies apart, not only where an arrow struck.</summary>
    const float shards = 1.6f;

    UnitObj? unit;
    SpriteEffect? effect;

    /// <param name="size">In parts of the unit's size.</param>
    /// <param name="height">Over the unit's foot, in parts of its height.</param>
    public void show(UnitObj unit, string name, float size, float height = 0)
    {
        this.unit = unit;
        var view = unit.liveBhv;
        effect = PlayBhv.StageBhv.SprFx.grow(name).setFinishOnAniEnd(false).follow(unit)
            .setOffset(0, view.Size.Y * height, -1).setScale(view.Size.X * size, view.Size.Y * size).sortWith(unit);
        effect.show();
    }

    public void hide() => EffectEntity.release(ref effect, unit)?.wither();

    /// <summary>It bursts instead of sinking to the ground, for players who want to see bursts.</summary>
    public void shatter(string burst)
    {
        if (!GameOptions.Inst.hitFx)
        {
            hide();
            return;
        }
        if (EffectEntity.release(ref effect, unit) is not { } shown) return;
        PlayBhv.StageBhv.SprFx.play(burst).placeAt(shown.position).setScale(shards, shards).show();
        shown.finish();
    }
}
