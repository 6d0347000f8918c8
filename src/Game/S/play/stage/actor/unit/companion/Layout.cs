/*
 * Builds the node trees of the companions. Each template method only picks a name and a body size
 * for body, which sets up the same tree for all: the measures on the outer node, an Animator on
 * the root, and the skeleton drawn beneath it. The name must match a folder under play/companion,
 * since the path of the skeleton is made from it.
 */
using Assets.S.play.stage.fx;

namespace Assets.S.play.stage.actor.unit.companion;

/// <summary>The objects of all companions: a figure of paper parts, with the measures of its body.</summary>
static class Layout
{
    static readonly Clip rest = new("idle", 1);

    /// <summary>A hit knocks him back for a moment and squeezes him. Companions face right.</summary>
    static readonly Clip damaged = new Clip("damaged", 0.22f)
        .x([(0, 0), (0.04f, -7), (0.12f, -4), (0.22f, 0)])
        .scaleX([(0, 1), (0.04f, 0.93f), (0.12f, 1.03f), (0.22f, 1)])
        .scaleY([(0, 1), (0.04f, 1.04f), (0.12f, 0.98f), (0.22f, 1)]);

    [Template("play/companion/swordfighter/obj")]
    static Node swordfighter() => body("swordfighter", 60, 105);

    [Template("play/companion/wizard/obj")]
    static Node wizard() => body("wizard", 60, 106);

    [Template("play/companion/priest/obj")]
    static Node priest() => body("priest", 60, 115);

    [Template("play/companion/vampire/obj")]
    static Node vampire() => body("vampire", 60, 138);

    /// <summary>
    /// The middle of the body lies half its height above the node's origin, so the origin is at the
    /// feet: a height of 105 puts the middle at 52.5.
    /// </summary>
    static Node body(string name, float width, float height) => new Trapdoor("companion")
    {
        Smooth = true,
        Components = [new Bhv { Size = new(width, height), CenterOffset = new(0, height / 2, 0), CollisionOffset = new(0, height / 2), CollisionSize = width }],
        Children =
        [
            new("root")
            {
                Components = [new Animator([rest, damaged, .. UnitLayouts.Cheers])],
                Children =
                [
                    new("model")
                    {
                        Children = [new("skeleton") { Children = [new SkeletonView(SkeletonData.load($"play/companion/{name}/skeleton")!) { Layer = SortingLayer.StageUnit }] }],
                    },
                ],
            },
        ],
    };
}
