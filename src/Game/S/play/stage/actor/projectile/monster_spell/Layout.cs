using Assets.S.play.stage.actor.projectile.monster_spell.bhv;

namespace Assets.S.play.stage.actor.projectile.monster_spell;

static class Layout
{
    [Template("play/projectile/monster_spell/energy_ball")]
    static Node energyBall()
    {
        // All of it is turned to the left, where the ball flies; the sign stands upright.
        var sign = PjtLayouts.picture(null);
        (sign.Y, sign.Angle) = (-energy_ball.SignHeight, 180);
        return PjtLayouts.body(new energy_ball { CollisionSize = 36 }, PjtLayouts.picture(null), sign);
    }
}
