using Assets.S.play.stage.actor.projectile.arrow.bhv;

namespace Assets.S.play.stage.actor.projectile.arrow;

/// <summary>The objects of all arrows. The middle of an arrow is its place, so that it leaves the string and not the archer's face.</summary>
static class ArrowLayouts
{
    /// <summary>The fastest arrows fly 30 units in a step at double speed: together with a small monster they must not pass it.</summary>
    const float collisionSize = 40;

    /// <summary>Where the point is, and where the feathers end.</summary>
    const float point = 28, tail = point - 46;

    [TemplateList]
    static IEnumerable<(string, Func<Node>)> arrows() =>
        ArrowLook.All.Select(look => ("play/projectile/arrow/" + look.Name, (Func<Node>)(() => arrow(look))));

    /// <summary>Only its fire is seen.</summary>
    [Template("play/projectile/arrow/" + bomb_burns.Template)]
    static Node bombBurns() => PjtLayouts.body(new bomb_burns());

    static Node arrow(ArrowLook look)
    {
        var view = look.Create();
        view.CollisionSize = collisionSize;
        return PjtLayouts.body(view, trail(-3), trail(0), trail(3), PjtLayouts.picture("props/arrow_" + look.Name, point));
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
