using Assets.S.play.stage.fx;

namespace Assets.S.play.stage.actor.unit.companion.skill;

/// <summary>Places the effects of skills on units and at the companion's staff.</summary>
static class SkillFx
{
    const float staffSize = 100;

    /// <summary>As large as the unit, before its body.</summary>
    public static void showOn(UnitObj unit, string effect) => PlayBhv.StageBhv.ParticleFx.play(effect)?.over(unit, unit.liveBhv.Size).show();

    public static void showAtStaff(SkeletonView figure, string effect)
    {
        if (figure.Data.point("staff", "staff") is { } point)
            PlayBhv.StageBhv.ParticleFx.play(effect)?.attachToPoint(figure, point, followRotation: false).setScale(staffSize, staffSize).show();
    }

    /// <summary>Moves with the unit, in its layer.</summary>
    public static SpriteEffect hang(string effect, UnitObj unit, float height, float lane)
    {
        var hung = PlayBhv.StageBhv.SprFx.play(effect).follow(unit).setOffset(0, height, lane).sortWith(unit);
        hung.show();
        return hung;
    }

    /// <summary>Follows the unit's middle, in its layer.</summary>
    public static T over<T>(this T effect, UnitObj unit, Vector2 size) where T : EffectEntity =>
        effect.follow(unit).setOffset(0, unit.liveBhv.Size.Y * 0.5f, -1).setScale(size.X, size.Y).sortWith(unit);
}
