namespace Assets.Framework.res;

/// <summary>How a part of a strip moves in its place: it turns for ever, or sways like a lamp in a draught.</summary>
/// <param name="Pivot">From the top left of the strip's picture.</param>
/// <param name="Turn">Degrees a second.</param>
/// <param name="Sway">Degrees to each side.</param>
/// <param name="Seconds">Of one sway.</param>
public sealed record SceneryMotion(string Sprite, Vector2 Pivot, float Turn, float Sway, float Seconds);

/// <summary>A part of the scenery that moves in its place. Its origin lies at the top left of its strip, whose middle is the object above.</summary>
public sealed class SceneryPart : StageSprite
{
    /// <summary>Of the time, so that it stays exact: all turns and sways end there nearly where they began.</summary>
    const double hour = 3600;

    /// <summary>How far a part reaches to the right of its pivot.</summary>
    const float reach = 150;

    readonly SceneryMotion motion;
    readonly float width;

    SceneryPart(SceneryMotion motion, Vector2 strip)
    {
        (this.motion, width) = (motion, strip.X);
        Sprite = World.Current.Resources.sprite(motion.Sprite);
        LocalPosition = new(-strip.X / 2, strip.Y / 2, 0);
    }

    /// <summary>How far the strip has moved to the left, in its own units. It begins anew after its width.</summary>
    public float Shift { get; set; }

    public static SceneryPart[] of(PlaceLayer layer, Sprite strip) =>
        [.. layer.Moving.Select(motion => new SceneryPart(motion, strip.Size / strip.PixelsPerUnit))];

    protected override void draw(DrawList list, in Matrix3x2 place)
    {
        var time = (float)(World.Current.Time.Total % hour);
        var angle = motion.Turn * time + motion.Sway * MathF.Sin(time * MathF.Tau / motion.Seconds + motion.Pivot.X);
        var x = motion.Pivot.X - Shift + reach;
        x -= MathF.Floor(x / width) * width + reach;
        base.draw(list, Matrix3x2.CreateRotation(float.DegreesToRadians(angle)) * Matrix3x2.CreateTranslation(x, -motion.Pivot.Y) * place);
    }
}
