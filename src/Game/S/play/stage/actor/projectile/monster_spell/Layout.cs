using Assets.S.play.stage.actor.projectile.monster_spell.bhv;

namespace Assets.S.play.stage.actor.projectile.monster_spell;

static class Layout
{
    [Template("play/projectile/monster_spell/energy_ball")]
    static Node energyBall() => PjtLayouts.body(new energy_ball { CollisionSize = 36 }, PjtLayouts.picture(null));
}
