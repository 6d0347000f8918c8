using Assets.Framework.res;
using Assets.Lib.tool.bhv;

namespace Assets.S;

/// <summary>
/// The moving paper theatre behind the title and the screens around play: the troupe walks through an evening that
/// never ends.
/// </summary>
static class Theatre
{
    /// <summary>The strips of the scenery begin anew after this width.</summary>
    const float width = 1600;

    /// <summary>Stage units for a pixel of a figure.</summary>
    const float figureUnit = 0.4f;

    const float road = -152;

    static readonly Clip flutter = new Clip("flutter", 6) { Loop = true }
        .x([(0, 0), (3, 60, Ease.InOut), (6, 0, Ease.InOut)])
        .y([(0, 0), (1.5f, 16, Ease.InOut), (3, 0, Ease.InOut), (4.5f, 16, Ease.InOut), (6, 0, Ease.InOut)]);

    public static Node[] build()
    {
        var stage = new Node("stage")
        {
            Children =
            [
                scenery("dusk_0_sky", 0, x: 400),
                strip("dusk_1_clouds", 1, seconds: 240),
                strip("dusk_2_hills", 2, seconds: 130),
                strip("dusk_3_trees", 3, seconds: 60),
                strip("dusk_4_ground", 4, seconds: 26),
                figure("play/monster/lamp_moth/move", 200, 0, flutter),
                shadow(160), shadow(-10), shadow(-100), shadow(-270),
                archer(160),
                companion("swordfighter", -10),
                companion("wizard", -100),
                figure("play/monster/wick_goblin/move", -270, road, isMirrored: true),
                strip("dusk_6_front", 0, seconds: 22, SortingLayer.StageFx),
                scenery("stage_light", 1, SortingLayer.StageFx),
            ],
        };
        return [stage, new Camera { Sees = stage }];
    }

    static StageSprite scenery(string name, int order, SortingLayer layer = SortingLayer.Background, float x = 0) => new()
    {
        Sprite = World.Current.Resources.sprite("backgrounds/" + name), Layer = layer, Order = order, X = x,
    };

    /// <summary>Scenery that passes by once in so many seconds.</summary>
    static Node strip(string name, int order, float seconds, SortingLayer layer = SortingLayer.Background) => new()
    {
        Children = [scenery(name, order, layer), scenery(name, order, layer, width)],
        Components = [new Animator(new Clip("pass", seconds) { Loop = true }.x(0, -width))],
    };

    static StageSprite shadow(float x) => new()
    {
        Sprite = World.Current.Resources.sprite("props/shadow"), Layer = SortingLayer.StageUnit, Order = -1, LocalPosition = new(x, road, 0), LocalScale = new(1.4f),
    };

    /// <summary>A figure that walks on the spot, with its foot at this place.</summary>
    static Node figure(string clip, float x, float foot, Clip? motion = null, bool isMirrored = false)
    {
        var frames = World.Current.Resources.sprite(clip)?.Frames ?? [];
        var sprite = new StageSprite { Layer = SortingLayer.StageUnit };
        sprite.add(new Walk(sprite.add(new SpriteAnimation()), frames));
        var height = frames.Count > 0 ? frames[0].Size.Y * figureUnit : 0;
        var figure = new Node { LocalPosition = new(x, foot + height / 2, 0), LocalScale = new(isMirrored ? -figureUnit : figureUnit, figureUnit), Children = [sprite] };
        return motion == null ? figure : new Node { Children = [figure], Components = [new Animator(motion)] };
    }

    /// <summary>Her bow is no part of her pictures.</summary>
    static Node archer(float x)
    {
        if (NamedResCache<HeroSkinSprDefine>.get("hero") is not { } look || look.clip(HeroAniKind.run) is not { } run) return new();
        var resources = World.Current.Resources;
        var arrow = resources.sprite("props/arrow_steel");
        var bow = new HeldBow(SortingLayer.StageUnit);
        bow.change(resources.sprite("bows/01_twig"));
        bow.hold(run.bow_data, 0, arrow);
        var sprite = new StageSprite { Layer = SortingLayer.StageUnit };
        var body = sprite.add(new SpriteAnimation { Alignment = SpriteAlignment.BottomCenter });
        body.SprAni.frameChanged += frame => bow.hold(run.bow_data, frame, arrow);
        sprite.add(new Walk(body, run.spr_map?.sprites ?? []));
        return new() { LocalPosition = new(x, road, 0), LocalScale = look.bodyScale, Children = [bow, sprite] };
    }

    static Node companion(string name, float x) => SkeletonData.load($"play/companion/{name}/skeleton") is { } data
        ? new SkeletonView(data) { LocalPosition = new(x, road, 0), Layer = SortingLayer.StageUnit, Loop = true, AnimationName = "walk" }
        : new Node();

    /// <summary>Keeps a figure going.</summary>
    sealed class Walk(SpriteAnimation animation, IReadOnlyList<Sprite> frames) : Component, IBegin, IFrame
    {
        const float secondsPerFrame = 0.08f;

        public void begin() => animation.changeSprAni(frames, secondsPerFrame, loop: true);

        public void frame(float dt) => animation.updateAni(dt);
    }
}
