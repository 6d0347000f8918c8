using Assets.Framework.res;
using Assets.Lib.sound;
using Assets.Lib.tool.bhv;
using ActorSpriteAnimation = Assets.S.play.stage.actor.comp.SpriteAnimation;

namespace Assets.S.play.stage.actor.unit.hero;

/// <summary>What is seen of the hero: the body in his skin, and his bow, which follows the hands in each frame.</summary>
public sealed class Bhv : UnitBhv
{
    /// <summary>How far a blow throws him, to where he sits until he is revived.</summary>
    const float flight = 34;

    static readonly Clip standing = new("idle", 1);

    static readonly Clip thrown = new Clip("thrown", 0.6f)
        .x([(0, 0), (0.34f, -0.8f * flight, Ease.Out), (0.6f, -flight, Ease.Out)])
        .y([(0, 0), (0.14f, 24, Ease.Out), (0.34f, 0, Ease.In), (0.42f, 5, Ease.Out), (0.5f, 0, Ease.In)])
        .angle([(0, 0), (0.16f, 14, Ease.Out), (0.36f, 4, Ease.In), (0.5f, 0)]);

    HeroAniKind kind;
    HeroSprAniClip? clip;
    bool frameDirty;

    /// <summary>Scales the pictures' pixels to units of the stage.</summary>
    public required Node Body { get; init; }

    public required ActorSpriteAnimation BodySprAni { get; init; }

    public required HeldBow Bow { get; init; }

    public new HeroLogic Obj => (HeroLogic)base.Obj;

    HeroSkinSprDefine? skin => Obj.skin;

    /// <summary>The layout: the bow and, before it, the body, whose hand closes round the grip.</summary>
    public static Node layout()
    {
        Node body;
        HeldBow bow;
        ActorSpriteAnimation bodyAni;
        var hero = ActorTree.build("hero", new()
        {
            Children =
            [
                body = new("body")
                {
                    Children =
                    [
                        bow = new(SortingLayer.StageUnit),
                        new StageSprite
                        {
                            Name = "picture",
                            Layer = SortingLayer.StageUnit,
                            Components = [bodyAni = new() { Alignment = SpriteAlignment.BottomCenter }],
                        },
                    ],
                },
            ],
        }, new Animator([standing, thrown, .. UnitLayouts.Cheers]));
        hero.add(new Bhv
        {
            Body = body,
            BodySprAni = bodyAni,
            Bow = bow,
            Size = new(44, 92),
            CenterOffset = new(0, 46, 0),
            CollisionOffset = new(0, 46),
            CollisionSize = 36,
        });
        return hero;
    }

    /// <summary>Shows a motion of the skin. One that shows already goes on unless it is to begin anew.</summary>
    public void changeSprAni(HeroAniKind kind, bool restart)
    {
        var isOther = kind != this.kind;
        this.kind = kind;
        if (kind == HeroAniKind.none) clip = null;
        else apply(skin?.clip(kind), restart || isOther);
    }

    public void throwBack() => RootAniCtrl!.play(thrown.Name);

    /// <summary>The ground gives way to dust where he comes down.</summary>
    public void sitDown() => PlayBhv.StageBhv.raiseDust(Obj.position - new Vector3(LookDirectionScale * flight, 0, 0), Size.X * 1.5f);

    public void standUp() => RootAniCtrl!.play(standing.Name);

    public void changeBowImg(Sprite? sprite) => Bow.change(sprite);

    /// <summary>Puts on the skin that the player has chosen. The motion goes on.</summary>
    public void updateSkin()
    {
        if (skin is { } look) Body.LocalScale = look.bodyScale;
        if (kind != HeroAniKind.none) apply(skin?.clip(kind), false);
        // Pictures of another size are no movement.
        BodySprAni.Node.snap();
    }

    public bool isHeroSprAniFinished(HeroAniKind kind) => kind == this.kind && BodySprAni.SprAni.isFinished;

    public override void destroyed()
    {
        base.destroyed();
        clip = null;
    }

    protected override void onBuild()
    {
        base.onBuild();
        damagedColorTime(0);
        BodySprAni.SprAni.frameChanged += _ => onFrameChanged();
    }

    void apply(HeroSprAniClip? next, bool force)
    {
        if (next == null || next == clip && !force) return;
        clip = next;
        frameDirty = true;
        BodySprAni.changeSprAni(next, restart: force);
        Obj.aniSpeed.pushSpriteAnimSpeed();
        showFrame();
    }

    void onFrameChanged()
    {
        frameDirty = true;
        showFrame();
    }

    void showFrame()
    {
        if (!frameDirty) return;
        frameDirty = false;
        var frame = BodySprAni.SprAni.frameIndex;
        if (kind == HeroAniKind.run && frame is 1 or 4) SoundManager.Inst.playFx(frame == 1 ? SoundId.StepLeft : SoundId.StepRight);
        Bow.hold(clip?.bow_data, frame, Obj.bow.nextArrow?.picture);
    }
}
