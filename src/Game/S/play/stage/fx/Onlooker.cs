using Assets.Framework.res;
using Assets.Lib.tool.bhv;
using Assets.S.play.stage.actor.unit;
using ActorSpriteAnimation = Assets.S.play.stage.actor.comp.SpriteAnimation;

namespace Assets.S.play.stage.fx;

/// <summary>Somebody by the road who knows the hero from an earlier life. He waits for him, leaps for joy, and is left behind.</summary>
public sealed class Onlooker : ShownEntity
{
    /// <summary>Beside that of the fighters.</summary>
    const float size = 0.8f;

    /// <summary>Stage seconds from one leap to the next.</summary>
    const float shortest = 0.7f, longest = 2.4f;

    /// <summary>Behind the view's left edge.</summary>
    const float outOfSight = 120;

    /// <summary>Pictures of the people of the town.</summary>
    public static readonly string[] Kinds = ["umbrella_walker", "stilt_walker", "torchbearer"];

    static readonly Clip standing = new("stands", 1);

    ActorSpriteAnimation? found;
    float width;
    float patience;

    public override float? shadowWidth => isShown ? width : null;

    Node figure => liveObject.Children[0];

    ActorSpriteAnimation pictures => found ??= figure.find<ActorSpriteAnimation>(includeInactive: true)!;

    internal static Node build() => new("onlooker")
    {
        Components = [new EntityBhv()],
        Children =
        [
            new("figure")
            {
                Components = [new Animator([standing, .. UnitLayouts.Cheers])],
                Children = [new StageSprite { Layer = SortingLayer.StageUnit, Components = [new ActorSpriteAnimation { Alignment = SpriteAlignment.BottomCenter }] }],
            },
        ],
    };

    public void stand(int kind, float x, float lane)
    {
        var chance = World.Current.Random;
        if (NamedResCache<MercenSprDefine>.get(Kinds[kind % Kinds.Length]) is not { } look || look.clip(UnitAniKind.idle) is not { } idle) return;
        pictures.changeSprAni(idle);
        // They all look to where the hero comes from.
        figure.LocalScale = look.scale * size * new Vector2(-look.look, 1);
        width = look.size.X * look.scale.X * size;
        patience = chance.nextFloat(0, longest);
        setPosition(x, 0, lane);
        activate();
        figure.get<Animator>()!.play(standing.Name);
        PlayBhv.StageBhv.attachShadow(this);
    }

    public void cheer()
    {
        var (chance, motion) = (World.Current.Random, figure.get<Animator>()!);
        patience = chance.nextFloat(shortest, longest);
        motion.Speed = PlayBhv.passingSpeed;
        motion.play(UnitLayouts.Cheers[chance.next(UnitLayouts.Cheers.Length)].Name);
    }

    protected internal override void update(float dt)
    {
        pictures.updateAni(dt);
        if ((patience -= dt) < 0) cheer();
        if (this.localX < PlayBhv.StageBhv.DirCamera.position - outOfSight) finish();
    }
}
