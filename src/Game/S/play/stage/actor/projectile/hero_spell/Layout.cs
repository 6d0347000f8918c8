/*
 * Builds the nodes of two hero spell projectiles; the wave's picture starts empty because
 * energy_wave fills it from a sprite definition in buildObject.
 */
using Assets.S.play.stage.actor.projectile.hero_spell.bhv;

namespace Assets.S.play.stage.actor.projectile.hero_spell;

static class Layout
{
    [Template("play/projectile/hero_spell/magic_arrow/pjt")]
    static Node magicArrow() => PjtLayouts.body(new magic_arrow { CollisionSize = 40 }, PjtLayouts.picture("props/magic_arrow", 28));

    [Template("play/projectile/hero_spell/energy_wave/pjt")]
    static Node energyWave() => PjtLayouts.body(new energy_wave { CollisionSize = 80 }, PjtLayouts.picture(null));
}
