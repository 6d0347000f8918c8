using Assets.Lib.tool.bhv;
using ActorSpriteAnimation = Assets.S.play.stage.actor.comp.SpriteAnimation;

namespace Assets.S.play.stage.actor.unit;

/// <summary>The body of units that are drawn with sheets of pictures.</summary>
static class UnitLayouts
{
    /// <summary>Leaps for joy; not all begin at once.</summary>
    public static readonly Clip[] Cheers = [cheer("cheers", 0), cheer("cheers late", 0.13f), cheer("cheers last", 0.24f)];

    /// <summary>Of those who look to the left, and of those who look to the right.</summary>
    public static readonly Clip[] LeftHabits = habits(1), RightHabits = habits(-1);

    static readonly Clip rest = new("idle", 1), stands = new("stands", 1);

    static readonly Clip breath = new Clip("idleBreath", 1) { Loop = true, TimeParameter = "idle_et" }
        .scaleY([(0, 1), (0.5f, 1.03f, Ease.InOut), (1, 1, Ease.InOut)]);

    static readonly Clip afloat = new Clip("idleFloat", 1) { Loop = true, TimeParameter = "idle_et" }
        .y([(0, 0), (0.5f, 12, Ease.InOut), (1, 0, Ease.InOut)]);

    /// <param name="reels">How it takes hits.</param>
    /// <param name="acts">What the whole figure does at times; hits meanwhile still make it reel.</param>
    /// <param name="further">Motions of the whole figure beside those of standing.</param>
    public static Node body(string name, UnitBhv view, Clip[] reels, Clip[]? acts = null, Clip[]? further = null)
    {
        var sprite = new StageSprite
        {
            Name = "Img",
            Layer = SortingLayer.StageUnit,
            Components = [new ActorSpriteAnimation { Alignment = SpriteAlignment.BottomCenter }],
        };
        var skeleton = new Node { Components = [new Animator([rest, breath, afloat, .. further ?? []])], Children = [sprite] };
        var unit = ActorTree.build(name, skeleton, Animator.layered([rest, .. reels], [stands, .. acts ?? [], .. view.Habits]));
        unit.Smooth = true;
        unit.add(view);
        return unit;
    }

    /// <param name="ahead">The sign of degrees by which one leans forward.</param>
    static Clip[] habits(int ahead) =>
    [
        // Cranes its neck.
        new Clip("peers", 1.9f).at("model")
            .angle([(0, 0), (0.35f, 5 * ahead, Ease.InOut), (1.3f, 6 * ahead), (1.75f, 0, Ease.InOut)])
            .scaleY([(0, 1), (0.35f, 1.05f, Ease.InOut), (1.3f, 1.05f), (1.6f, 0.98f, Ease.InOut), (1.9f, 1, Ease.InOut)]),
        // Shakes itself.
        new Clip("shakes", 0.9f).at("model")
            .angle([(0, 0), (0.12f, -3), (0.22f, 4, Ease.InOut), (0.32f, -4, Ease.InOut), (0.42f, 3, Ease.InOut), (0.52f, -2, Ease.InOut), (0.7f, 0, Ease.InOut)])
            .scaleY([(0, 1), (0.12f, 0.95f, Ease.Out), (0.5f, 0.97f), (0.7f, 1.03f, Ease.InOut), (0.9f, 1, Ease.InOut)]),
        // Can hardly wait.
        new Clip("hops", 0.9f).at("model")
            .y([(0.08f, 0), (0.2f, 9, Ease.Out), (0.32f, 0, Ease.In), (0.42f, 0), (0.54f, 11, Ease.Out), (0.66f, 0, Ease.In)])
            .scaleY([(0, 1), (0.08f, 0.93f, Ease.Out), (0.2f, 1.04f), (0.37f, 0.92f), (0.54f, 1.04f), (0.71f, 0.92f), (0.9f, 1, Ease.InOut)])
            .scaleX([(0, 1), (0.08f, 1.05f, Ease.Out), (0.2f, 0.97f), (0.37f, 1.06f), (0.54f, 0.97f), (0.71f, 1.06f), (0.9f, 1, Ease.InOut)]),
        // Sways from one foot to the other.
        new Clip("sways", 2.4f).at("model")
            .x([(0, 0), (0.6f, 4, Ease.InOut), (1.5f, -4, Ease.InOut), (2.3f, 0, Ease.InOut)])
            .angle([(0, 0), (0.6f, -3, Ease.InOut), (1.5f, 3, Ease.InOut), (2.3f, 0, Ease.InOut)]),
    ];

    static Clip cheer(string name, float wait) => new Clip(name, wait + 1)
        .y([(wait, 0), (wait + 0.06f, 0), (wait + 0.22f, 17, Ease.Out), (wait + 0.38f, 0, Ease.In), (wait + 0.46f, 0), (wait + 0.65f, 25, Ease.Out), (wait + 0.84f, 0, Ease.In)])
        .angle([(wait + 0.06f, 0), (wait + 0.22f, 5, Ease.InOut), (wait + 0.42f, 0, Ease.InOut), (wait + 0.65f, -7, Ease.InOut), (wait + 0.84f, 0, Ease.InOut)])
        .scaleX([(wait, 1), (wait + 0.06f, 1.07f, Ease.Out), (wait + 0.2f, 0.96f), (wait + 0.38f, 0.98f), (wait + 0.43f, 1.08f), (wait + 0.6f, 0.95f), (wait + 0.84f, 0.98f), (wait + 0.89f, 1.08f), (wait + 1, 1, Ease.InOut)])
        .scaleY([(wait, 1), (wait + 0.06f, 0.92f, Ease.Out), (wait + 0.2f, 1.05f), (wait + 0.38f, 1.03f), (wait + 0.43f, 0.91f), (wait + 0.6f, 1.06f), (wait + 0.84f, 1.03f), (wait + 0.89f, 0.91f), (wait + 1, 1, Ease.InOut)]);
}
