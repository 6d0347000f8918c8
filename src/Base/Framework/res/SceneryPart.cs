namespace Assets.Framework.res;

/// <summary>How a part of a strip moves by itself: it turns for ever, sways like a lamp in a draught, or flies by.</summary>
/// <param name="Pivot">From the top left of the strip's picture.</param>
/// <param name="Turn">Degrees a second.</param>
/// <param name="Sway">Degrees to each side.</param>
/// <param name="Fly">Units a second to the left.</param>
/// <param name="Seconds">Of one sway, or of one beat of the wings.</param>
public sealed record SceneryMotion(string Sprite, Vector2 Pivot, float Turn, float Sway, float Fly, float Seconds);

/// <summary>A part of the scenery that moves by itself. Its origin lies at the top left of its strip, whose middle is the object above.</summary>
public sealed class SceneryPart : StageSprite
{
    /// <summary>How far a part reaches to the right of its pivot.</summary>
    const float reach = 150;

    /// <summary>What flies by comes again after so many widths of the strip, so that it stays an event.</summary>
    const int rounds = 4;

    /// <summary>How flat folded wings are.</summary>
    const float folded = 0.3f;

    readonly SceneryMotion motion;
    readonly float width;

    SceneryPart(SceneryMotion motion, Vector2 strip)
    {
        (this.motion, width) = (motion, strip.X);
        Sprite = World.Current.Resources.sprite(motion.Sprite);
        LocalPosition = new(-strip.X / 2, strip.Y / 2, 0);
    }

    /// <summary>How far the strip has moved to the left since it began, in its own units.</summary>
    public float Shift { get; set; }

    /// <summary>How much of the strip is seen, from its left end. Where that is more than one width, the part is there again.</summary>
    public float Seen { get; set; }

    public static SceneryPart[] of(PlaceLayer layer, Sprite strip) =>
        [.. layer.Moving.Select(motion => new SceneryPart(motion, strip.Size / strip.PixelsPerUnit))];

    protected override void draw(DrawList list, in Matrix3x2 place)
    {
        var time = World.Current.Time.Total;
        var wave = MathF.Sin((float)(time / motion.Seconds % 1) * MathF.Tau + motion.Pivot.X);
        var angle = (float)(motion.Turn * time % 360) + motion.Sway * wave;
        var wings = motion.Fly == 0 ? 1 : float.Lerp(folded, 1, (1 + wave) / 2);
        var round = motion.Fly == 0 ? width : width * rounds;
        var x = motion.Pivot.X - Shift - (float)(motion.Fly * time % round) + reach;
        x -= MathF.Floor(x / round) * round + reach;
        var shape = Matrix3x2.CreateScale(1, wings) * Matrix3x2.CreateRotation(float.DegreesToRadians(angle));
        do base.draw(list, shape * Matrix3x2.CreateTranslation(x, -motion.Pivot.Y) * place);
        while ((x += round) < Seen + reach);
    }
}
