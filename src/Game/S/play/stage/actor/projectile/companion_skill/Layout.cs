/*
 * Builds the node trees of three companion projectiles, each under the path in its Template
 * attribute. The two fireballs share one builder, which takes a size and the view that drives the
 * ball, while the drop is put together on its own. Both ways end in PjtLayouts.body, with the view
 * first and the parts it carries after it.
 */
using Assets.S.play.stage.actor.projectile.companion_skill.bhv;

namespace Assets.S.play.stage.actor.projectile.companion_skill;

static class Layout
{
    static readonly Color blood = Color.hex("C22F4A");

    /// <summary>
    /// Height returns to 0 at 0.24, the clip's own length, so the loop closes without a jump.
    /// </summary>
    static readonly Clip flames = new Clip("flames", 0.24f) { Loop = true }.y([(0, 0), (0.12f, 1.5f), (0.24f, 0)]);

    [Template("play/projectile/companion_skill/wizard_fireball/pjt")]
    static Node fireball() => fireball(1, new wizard_fireball());

    /// <summary>
    /// The 1.6 enlarges only picture and embers; the larger burst comes from the view's own
    /// burstSize.
    /// </summary>
    [Template("play/projectile/companion_skill/wizard_great_fireball/pjt")]
    static Node greatFireball() => fireball(1.6f, new wizard_great_fireball());

    [Template("play/projectile/companion_skill/vampire_bloodsucking/pjt")]
    static Node drop()
    {
        var drop = PjtLayouts.picture("props/drop");
        drop.Angle = -90;
        var tail = new TrailView
        {
            Layer = SortingLayer.StageUnit, Order = 2, Seconds = 0.18f, Width = [(0, 8), (1, 1)], Colors = [(0, blood), (1, blood.withAlpha(0))],
        };
        return PjtLayouts.body(new vampire_bloodsucking { Color = blood }, tail, drop);
    }

    /// <summary>A ball of paper flames that loses embers on its way.</summary>
    static Node fireball(float size, wizard_fireball view)
    {
        var ball = PjtLayouts.picture("props/fireball");
        ball.LocalScale = new(size);
        ball.add(new Animator(flames));
        // Lengths here grow with size: at 1.6 the area is 19.2 and embers measure 8 to 20.8. Rate,
        // speed and life stay the same.
        var embers = new ParticleView(new()
        {
            Sprites = ["props/ember", "props/scrap"], Loop = true, IsFree = true, Rate = 70, Most = 40, Area = new(size * 12), Speed = (10, 60), Gravity = new(0, 90),
            Life = (0.2f, 0.45f), Size = (size * 5, size * 13), Angle = (0, 360), Spin = (-300, 300), Tumble = (0, 2),
            Colors = [(0, Color.hex("D8452F")), (1, Color.hex("F0A830"))], SizeOverLife = [(0, 1), (1, 0)],
        })
        { Layer = SortingLayer.StageUnit, Order = 2 };
        // Not multiplied by size, so both fireballs get the same value.
        view.CollisionSize = 40;
        return PjtLayouts.body(view, embers, ball);
    }
}
