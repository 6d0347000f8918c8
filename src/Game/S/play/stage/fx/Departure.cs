using Assets.Framework.res;
using Assets.Lib.tool.bhv;
using Assets.S.play.stage.actor.unit;
using Assets.S.play.stage.actor.unit.monster;
using ActorSpriteAnimation = Assets.S.play.stage.actor.comp.SpriteAnimation;

namespace Assets.S.play.stage.fx;

/// <summary>
/// The picture of a unit that has left the fight. Who was killed falls to the end and lies there for a moment; then the
/// floor opens under him. Who hangs on threads is pulled up, and so is who leaves alive, but a thief runs off.
/// </summary>
public sealed class Departure : ShownEntity
{
    const float shortest = 0.3f, longest = 0.7f, dropping = 0.35f, reaching = 0.15f, lifting = 0.55f;

    /// <summary>The frame of a fall in which the body strikes the ground.</summary>
    const int landing = 5;

    /// <summary>Units a second, each second.</summary>
    const float gravity = 1600;

    /// <summary>Units a second, and how fast they are lost.</summary>
    const float blow = 300, friction = 4;

    /// <summary>From the ground to above the view.</summary>
    const float wayUp = 560;

    const float threadLength = 800;

    /// <summary>How fast one gets who runs off, and how far he is seen.</summary>
    const float haste = 900, farOff = 420;

    /// <summary>Degrees to each side, and how fast who hangs swings.</summary>
    const float sway = 6, swaySpeed = 11;

    static readonly Color threadColor = Color.hex("FFF6E3").withAlpha(0.7f);

    ActorSpriteAnimation? found;
    float lying;
    float rested;
    float downSpeed;
    float thrownBack;
    float width;
    float height;
    float lift;
    bool isFalling;
    bool hasLanded;
    bool isPulledUp;
    bool isHeavy;
    bool isRunningOff;
    float startX;

    public override float? shadowWidth => isShown ? width * floor.ShadowScale : null;

    Trapdoor floor => (Trapdoor)liveObject;

    Node figure => floor.Children[^1];

    ActorSpriteAnimation pictures => found ??= figure.find<ActorSpriteAnimation>(includeInactive: true)!;

    internal static Node build() => new Trapdoor("departure")
    {
        Smooth = true,
        Components = [new EntityBhv()],
        Children =
        [
            thread(), thread(),
            new("figure")
            {
                Children = [new("model") { Children = [new StageSprite { Layer = SortingLayer.StageUnit, Components = [new ActorSpriteAnimation { Alignment = SpriteAlignment.BottomCenter }] }] }],
            },
        ],
    };

    /// <summary>Goes on with the motion that the unit shows.</summary>
    public void takeOver(UnitObj unit)
    {
        var (view, look) = (unit.liveBhv, unit.liveBhv.look!);
        var shown = view.FirstSprAni!;
        hasLanded = false;
        isHeavy = unit is MonsterObj monster && (monster.isBoss || monster.isFinalBoss);
        downSpeed = 0;
        thrownBack = -view.LookDirectionScale * blow;
        isFalling = unit.isDead && look.has(UnitAniKind.dead);
        isRunningOff = unit is MonsterObj { isAlive: true, isNormalType: true } && !view.isHanging && look.has(UnitAniKind.move);
        if (isRunningOff) pictures.changeSprAni(look.clip(UnitAniKind.move)!);
        else if (isFalling) pictures.changeSprAni(look.clip(UnitAniKind.dead)!);
        else pictures.changeSprAni(shown.SprAni.frames, shown.SprAni.interval, loop: true);
        if (pictures.SprAni.frames == shown.SprAni.frames) pictures.updateAni(shown.SprAni.interval * shown.SprAni.frameIndex);
        // A broken wall stands still.
        if (unit.isDead && !isFalling) pictures.SprAni.setSpeed(0);
        pictures.SprRenderer.Values = new() { SwapColor = shown.SprRenderer.Values.SwapColor, GrayScale = view.GrayScale };

        var model = figure.Children[0];
        (model.LocalScale, model.LocalPosition) = (view.Model.LocalScale, view.Model.LocalPosition);
        floor.LocalScale = view.Node.LocalScale * new Vector2(isRunningOff ? -1 : 1, 1);
        floor.drop(figure, 0, 0);
        figure.Angle = 0;
        setDepthBias(unit.depthBias);
        setPosition(unit.seenAt.X, unit.seenAt.Y, unit.lane);

        startX = x;
        width = view.Size.X;
        // Who fall together don't rise as one.
        lying = World.Current.Random.nextFloat(shortest, longest);
        rested = unit.isAlive && !isRunningOff ? lying : 0;
        isPulledUp = unit.isAlive || view.isHanging;
        height = topOf(pictures.Spr);
        lift = unit.isAlive ? unit.y : 0;
        hang(0);
        activate();
        PlayBhv.StageBhv.attachShadow(this);
    }

    protected internal override void update(float dt)
    {
        pictures.updateAni(dt);
        if (isRunningOff)
        {
            runOff(dt);
            return;
        }
        if (isFalling && rested == 0 && !fall(dt)) return;
        var wasLying = rested < lying;
        rested += dt;
        var time = rested - lying;
        if (time < 0) return;
        if (wasLying) height = topOf(pictures.Spr);
        if (isPulledUp) pullUp(time);
        else drop(time / dropping);
    }

    /// <summary>The last blow throws him back, also out of the air. True when he lies still.</summary>
    bool fall(float dt)
    {
        downSpeed += gravity * dt;
        setXY(x + thrownBack * dt, MathF.Max(0, y - downSpeed * dt));
        thrownBack *= MathF.Max(0, 1 - friction * dt);
        if (y > 0) return false;
        if (!hasLanded && pictures.SprAni.frameIndex >= landing) land();
        return pictures.SprAni.isFinished;
    }

    /// <summary>Back to where he came from, ever faster.</summary>
    void runOff(float dt)
    {
        rested += dt;
        setXY(x + MathF.Sign(thrownBack) * haste * rested * dt, 0);
        if (distanceX(startX) > farOff) finish();
    }

    void land()
    {
        hasLanded = true;
        PlayBhv.StageBhv.raiseDust(position, width);
        if (isHeavy) PlayBhv.Current.vibrateCamera();
    }

    void drop(float part)
    {
        floor.drop(figure, part, height);
        if (part >= 1) finish();
    }

    void pullUp(float time)
    {
        hang(time / reaching);
        var part = (time - reaching) / lifting;
        if (part > 0) y = lift + part * part * wayUp;
        figure.Angle = MathF.Min(1, MathF.Max(0, part) * 4) * sway * MathF.Sin(time * swaySpeed);
        if (part >= 1) finish();
    }

    /// <summary>Lets the threads come down to the figure, the whole way at 1.</summary>
    void hang(float part)
    {
        var end = float.Lerp(wayUp, height / 2, MathF.Min(part, 1));
        for (var i = 0; i < 2; i++)
        {
            var thread = floor.Children[i];
            thread.Active = part > 0;
            thread.LocalPosition = new((i - 0.5f) * 0.4f * width, end + threadLength / 2, 0);
        }
    }

    /// <summary>The height of what is painted, from the ground.</summary>
    float topOf(Sprite? sprite) =>
        sprite == null ? 0 : (sprite.Offset.Y + sprite.Region.Height / sprite.Density) * figure.Children[0].LocalScale.Y;

    static StageSprite thread() => new()
    {
        Sprite = Sprite.Plain, Color = threadColor, LocalScale = new(1.2f, threadLength), Layer = SortingLayer.StageUnit,
    };
}
