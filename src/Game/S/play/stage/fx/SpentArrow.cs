using Assets.S.play.stage.actor;
using Assets.S.play.stage.actor.projectile;

namespace Assets.S.play.stage.fx;

/// <summary>
/// An arrow that has nobody left to hit. It comes down, sticks in the ground and trembles; then the floor opens under it
/// as under those who fell.
/// </summary>
public sealed class SpentArrow : ShownEntity
{
    const float shortest = 0.3f, longest = 0.8f, dropping = 0.25f;

    /// <summary>Units a second, each second, and how fast speed is lost.</summary>
    const float gravity = 1500, drag = 3.5f;

    /// <summary>How deep it sticks, as a part of its fall through the floor.</summary>
    const float stuck = 0.35f;

    /// <summary>Degrees, how fast it trembles, and how fast that ends.</summary>
    const float tremble = 7, trembleSpeed = 55, calming = 9;

    Vector2 speed;
    float landedAngle;
    float lying;
    float rested;
    float length;

    Trapdoor floor => (Trapdoor)liveObject;

    StageSprite picture => (StageSprite)floor.Children[0];

    internal static Node build() => new Trapdoor("spent_arrow")
    {
        Smooth = true,
        Components = [new EntityBhv()],
        Children = [new StageSprite { Layer = SortingLayer.StageUnit }],
    };

    /// <summary>Goes on as the arrow has flown.</summary>
    public void takeOver(ArrowLogic arrow)
    {
        var (view, mover) = (arrow.liveBhv, arrow.moves.mainMoverAs<LinearMover>()!);
        var shown = view.FirstSprAni!.SprRenderer;
        speed = new Vector2(mover.heading.X, mover.heading.Y) * mover.speed;
        (picture.Sprite, picture.LocalScale, picture.Order) = (shown.Sprite, view.Model.LocalScale, shown.Order);
        length = shown.Sprite is { } sprite ? sprite.Size.X / sprite.PixelsPerUnit * picture.LocalScale.X : 0;
        lying = World.Current.Random.nextFloat(shortest, longest);
        rested = 0;
        floor.drop(picture, 0, 0);
        // It ends with its point, while the middle of a flying arrow is its place.
        var point = mover.heading * shown.X;
        setPosition(arrow.x + point.X, MathF.Max(1, arrow.y + point.Y), arrow.lane);
        turn();
        activate();
    }

    protected internal override void update(float dt)
    {
        if (y > 0)
        {
            fly(dt);
            return;
        }
        rested += dt;
        picture.Angle = landedAngle + tremble * MathF.Exp(-calming * rested) * MathF.Sin(trembleSpeed * rested);
        var part = (rested - lying) / dropping;
        floor.drop(picture, MathF.Max(stuck, part), length);
        if (part >= 1) finish();
    }

    void fly(float dt)
    {
        speed.X *= MathF.Max(0, 1 - drag * dt);
        speed.Y -= gravity * dt;
        setXY(x + speed.X * dt, MathF.Max(0, y + speed.Y * dt));
        turn();
    }

    void turn() => picture.Angle = landedAngle = MathF.Atan2(speed.Y, speed.X) * (180 / MathF.PI);
}
