using Assets.Lib.tool.bhv;
using ActorSpriteAnimation = Assets.S.play.stage.actor.comp.SpriteAnimation;

namespace Assets.S.play.stage.actor.unit.monster;

/// <summary>The body that monsters without a model of their own share.</summary>
static class Layout
{
    static readonly Clip rest = new("idle", 1);

    /// <summary>A hit knocks it back for a moment and squeezes it. Monsters face left.</summary>
    static readonly Clip damaged = new Clip("damaged", 0.22f)
        .x([(0, 0), (0.04f, 9), (0.12f, 5), (0.22f, 0)])
        .scaleX([(0, 1), (0.04f, 0.9f), (0.12f, 1.04f), (0.22f, 1)])
        .scaleY([(0, 1), (0.04f, 1.06f), (0.12f, 0.98f), (0.22f, 1)]);

    static readonly Clip breath = new Clip("idleBreath", 1) { Loop = true, TimeParameter = "idle_et" }
        .scaleY([(0, 1), (0.5f, 1.03f, Ease.InOut), (1, 1, Ease.InOut)]);

    static readonly Clip afloat = new Clip("idleFloat", 1) { Loop = true, TimeParameter = "idle_et" }
        .y([(0, 0), (0.5f, 12, Ease.InOut), (1, 0, Ease.InOut)]);

    public static Node normal() => body("monster", new normal.Bhv());

    public static Node defense() => body("walker", new defense.Bhv());

    static Node body(string name, MonsterBhv view) => new(name)
    {
        Smooth = true,
        Components = [view],
        Children =
        [
            new("root")
            {
                Components = [new Animator(rest, damaged)],
                Children =
                [
                    new("model")
                    {
                        Children =
                        [
                            new("skeleton")
                            {
                                Components = [new Animator(rest, breath, afloat)],
                                Children =
                                [
                                    new StageSprite
                                    {
                                        Name = "Img",
                                        Layer = SortingLayer.StageUnit,
                                        Components = [new ActorSpriteAnimation { Alignment = SpriteAlignment.BottomCenter }],
                                    },
                                ],
                            },
                        ],
                    },
                ],
            },
        ],
    };
}
