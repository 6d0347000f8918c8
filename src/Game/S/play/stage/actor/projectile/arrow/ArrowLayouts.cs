using Assets.S.play.stage.actor.projectile.arrow.bhv;
using ActorSpriteAnimation = Assets.S.play.stage.actor.comp.SpriteAnimation;

namespace Assets.S.play.stage.actor.projectile.arrow;

/// <summary>The objects of all arrows. The point of an arrow is its place.</summary>
static class ArrowLayouts
{
    /// <summary>The fastest arrows fly 30 units in a step at double speed: together with a small monster they must not pass it.</summary>
    const float collisionSize = 20;

    /// <summary>Where the feathers end.</summary>
    const float tail = -46;

    [Template("play/projectile/arrow/steel")]
    static Node steel() => arrow(new Steel());

    [Template("play/projectile/arrow/big")]
    static Node big() => arrow(new Big());

    [Template("play/projectile/arrow/energy")]
    static Node energy() => arrow(new Energy());

    static Node arrow(ArrowBhv view)
    {
        var pictures = new ActorSpriteAnimation { UseImageSize = false, Alignment = Lib.tool.bhv.SpriteAlignment.Custom };
        view.CollisionSize = collisionSize;
        var node = new Node("arrow")
        {
            Children =
            [
                new("root")
                {
                    Children =
                    [
                        new("model")
                        {
                            Children =
                            [
                                new("skeleton")
                                {
                                    Children =
                                    [
                                        trail(-3), trail(0), trail(3),
                                        new StageSprite { Name = "picture", Layer = SortingLayer.StageUnit, Order = 3, Components = [pictures] },
                                    ],
                                },
                            ],
                        },
                    ],
                },
            ],
            Components = [view],
        };
        var sprite = World.Current.Resources.sprite("props/arrow");
        pictures.changeSprAni(sprite == null ? null : [sprite], 1, true);
        return node;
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
