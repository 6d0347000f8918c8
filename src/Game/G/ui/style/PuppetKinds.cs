using Assets.Framework.res;
using Assets.game.user;
using Assets.Lib.tool.bhv;
using SpriteAnimation = Assets.G.tool.bhv.SpriteAnimation;

namespace Assets.G.ui.style;

/// <summary>Drawn frame by frame.</summary>
abstract class SheetPuppet(float x, float y, string motion) : Puppet(x, y, motion)
{
    protected SpriteAnimation? Frames { get; private set; }

    protected Node picture() => new StageSprite { Layer = SortingLayer.StageUnit, Components = [Frames = new() { Alignment = SpriteAlignment.BottomCenter }] };

    protected override void advance(float dt) => Frames?.updateAni(dt);
}

/// <summary>A monster, or one of the town's people.</summary>
/// <param name="side">1 looks to the right, -1 to the left.</param>
sealed class UnitPuppet<T>(string name, int side, float x, float y, string motion) : SheetPuppet(x, y, motion) where T : UnitSprDefine, new()
{
    /// <summary>Feet stand closer than arms and ears reach.</summary>
    const float stance = 0.6f;

    protected override (Node Figure, float Width)? make()
    {
        if (NamedResCache<T>.get(name) is not { } look) return null;
        return (new() { LocalScale = look.scale * new Vector2(side * look.look, 1), Children = [picture()] }, look.size.X * look.scale.X * stance);
    }

    protected override void start()
    {
        // Asked for anew, because the stage forgets all figures between two fights.
        var look = NamedResCache<T>.get(name);
        var clip = look?.clip(UnitAniKind.kind(Motion)) ?? look?.clip(UnitAniKind.move);
        if (clip != null) Frames?.changeSprAni(clip);
    }
}

/// <summary>The hero in the skin and with the bow that the player has chosen.</summary>
sealed class HeroPuppet(float x, float y, string motion) : SheetPuppet(x, y, motion)
{
    const string plainSkin = "hero", plainBow = "bows/01_twig", plainArrow = "props/arrow_steel";
    const float width = 80;

    HeroSkinSprDefine? skin;
    BowData? hands;
    HeldBow? bow;
    Sprite? arrow;

    protected override (Node Figure, float Width)? make()
    {
        var hero = UserDataHolder.current?.hero;
        if ((skin = NamedResCache<HeroSkinSprDefine>.get(hero?.skins.selected?.row.row?.name ?? plainSkin)) == null) return null;
        bow = new(SortingLayer.StageUnit);
        bow.change(hero?.bow.currentGrade.sprite ?? World.Current.Resources.sprite(plainBow));
        var first = hero?.arrows.arrows.Where(a => a.isOwned).MinBy(a => a.firingOrder);
        arrow = first?.picture ?? World.Current.Resources.sprite(plainArrow);
        // The hand closes round the grip.
        var figure = new Node { LocalScale = skin.bodyScale, Children = [bow, this.picture()] };
        Frames!.SprAni.frameChanged += hold;
        return (figure, width);
    }

    protected override void start()
    {
        if (!Enum.TryParse<HeroAniKind>(Motion, out var kind) || skin?.clip(kind) is not { } clip) return;
        hands = clip.bow_data;
        Frames!.changeSprAni(clip);
        hold(0);
    }

    void hold(int frame) => bow?.hold(hands, frame, arrow);
}

/// <summary>Made of paper parts.</summary>
sealed class CompanionPuppet(string name, float x, float y, string motion) : Puppet(x, y, motion)
{
    const float width = 76;

    SkeletonView? figure;

    protected override (Node Figure, float Width)? make()
    {
        if (SkeletonData.load($"play/companion/{name}/skeleton") is not { } data) return null;
        return (figure = new(data) { Layer = SortingLayer.StageUnit, Loop = true }, width);
    }

    protected override void start() => figure!.AnimationName = Motion;
}
