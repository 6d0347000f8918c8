using Assets.Lib.tool.bhv;
using ActorSpriteAnimation = Assets.S.play.stage.actor.comp.SpriteAnimation;

namespace Assets.S.play.stage.actor.unit;

/// <summary>The body of units that are drawn with sheets of pictures.</summary>
static class UnitLayouts
{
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
        var unit = ActorTree.build(name, skeleton, Animator.layered([rest, .. reels], [stands, .. acts ?? []]));
        unit.Smooth = true;
        unit.add(view);
        return unit;
    }
}
