using Assets.S.play.stage.actor.projectile.arrow.bhv;

namespace Assets.S.play.stage.actor.projectile.arrow;

/// <summary>The objects of all arrows. The middle of an arrow is its place, so that it leaves the string and not the archer's face.</summary>
static class ArrowLayouts
{
    /// <summary>The fastest arrows fly 30 units in a step at double speed: together with a small monster they must not pass it.</summary>
    const float collisionSize = 40;

    /// <summary>Where the point is, and where the feathers end.</summary>
    const float point = 28, tail = point - 46;

    [Template("play/projectile/arrow/steel")]
    static Node steel() => arrow(new Steel(), "steel");

    [Template("play/projectile/arrow/big")]
    static Node big() => arrow(new Big(), "big");

    [Template("play/projectile/arrow/energy")]
    static Node energy() => arrow(new Energy(), "energy");

    [Template("play/projectile/arrow/bomb")]
    static Node bomb() => arrow(new Bomb(), "bomb");

    [Template("play/projectile/arrow/ice")]
    static Node ice() => arrow(new Ice(), "ice");

    [Template("play/projectile/arrow/light")]
    static Node light() => arrow(new Light(), "light");

    [Template("play/projectile/arrow/poison")]
    static Node poison() => arrow(new Poison(), "poison");

    [Template("play/projectile/arrow/sharp")]
    static Node sharp() => arrow(new Sharp(), "sharp");

    [Template("play/projectile/arrow/seed")]
    static Node seed() => arrow(new Seed(), "seed");

    [Template("play/projectile/arrow/lightning")]
    static Node lightning() => arrow(new Lightning(), "lightning");

    [Template("play/projectile/arrow/lava")]
    static Node lava() => arrow(new Lava(), "lava");

    /// <summary>Only its fire is seen.</summary>
    [Template("play/projectile/arrow/bomb_burns")]
    static Node bombBurns() => PjtLayouts.body(new BombBurns());

    static Node arrow(ArrowBhv view, string name)
    {
        view.CollisionSize = collisionSize;
        return PjtLayouts.body(view, trail(-3), trail(0), trail(3), PjtLayouts.picture("props/arrow_" + name, point));
    }

    /// <summary>A thread of wind behind the feathers.</summary>
    static TrailView trail(float y) => new()
    {
        Name = "trail",
        LocalPosition = new(tail, y, 0),
        Layer = SortingLayer.StageUnit,
        Order = 2,
        Seconds = y == 0 ? 0.08f : 0.05f,
        Width = [(0, 0.8f), (1, 0.4f)],
        Colors = [(0, new(1, 0.96f, 0.89f, 0.7f)), (1, new(1, 0.96f, 0.89f, 0))],
    };
}
