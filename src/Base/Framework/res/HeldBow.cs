namespace Assets.Framework.res;

/// <summary>
/// The bow in a hero's hands, in units of its drawing from the grip. The string runs from both tips to the hand that
/// draws it, which also holds the next arrow; let go, it trembles for a moment.
/// </summary>
public sealed class HeldBow : AnimatedNode
{
    /// <summary>From an arrow's point to the notch that the hand holds.</summary>
    const float arrowLength = 84;

    /// <summary>How far the string swings at first, the seconds of one swing, and those after which a third of it is left.</summary>
    const float swing = 8, swingTime = 0.07f, calmTime = 0.09f;

    readonly StageSprite upper, lower, arrow;
    Vector2 upperTip, lowerTip;
    BowFrame? place;

    /// <summary>Seconds since the string was let go.</summary>
    float released = 1;

    public HeldBow(SortingLayer layer = default)
    {
        Name = "bow";
        addChild(Picture = new() { Name = "picture", Layer = layer });
        addChild(upper = half(layer));
        addChild(lower = half(layer));
        addChild(arrow = new() { Name = "arrow", Layer = layer });
    }

    /// <summary>The bow without its string.</summary>
    public StageSprite Picture { get; }

    public void change(Sprite? bow)
    {
        var resources = World.Current.Resources;
        Picture.Sprite = bow == null ? null : resources.sprite(bow.Path + "/bare") ?? bow;
        if (bow == null) return;
        Picture.LocalScale = new(bow.PixelsPerUnit);
        var tips = resources.text(bow.Path + "/string") is { } text ? DefineReader.parse(text) : default;
        (upperTip, lowerTip) = (tips.vector2("upper", default), tips.vector2("lower", default));
        stretch();
    }

    /// <summary>Puts the bow into the hands of a frame, or hides it where the motion has none.</summary>
    /// <param name="next">The arrow that flies next.</param>
    public void hold(BowData? hands, int frame, Sprite? next)
    {
        var wasLoose = place is { isLoose: true };
        place = hands?.frames?.Length > frame ? hands.frames[frame] : null;
        Active = place != null;
        if (place == null) return;
        LocalScale = new(place.scale.X, place.scale.Y);
        Angle = place.rotation.Z;
        LocalPosition = hands!.offset + place.position;
        if (place.isLoose && (frame == 0 || !wasLoose)) released = 0;
        arrow.Sprite = place.isEmpty ? null : next;
        if (next != null) arrow.LocalScale = new(next.PixelsPerUnit);
        arrow.LocalPosition = new(place.hand + new Vector2(arrowLength, 0), 0);
        stretch();
        // The body's picture changes at once, too.
        snap();
        arrow.snap();
    }

    protected override void advance(float dt)
    {
        if (place is not { isLoose: true } || released > 4 * calmTime) return;
        released += dt;
        stretch();
    }

    static StageSprite half(SortingLayer layer) =>
        new() { Name = "string", Layer = layer, Sprite = World.Current.Resources.sprite("props/bowstring") };

    void stretch()
    {
        if (place == null) return;
        var middle = place.hand;
        if (place.isLoose)
        {
            middle = (upperTip + lowerTip) / 2;
            middle.X += swing * MathF.Cos(released / swingTime * MathF.Tau) * MathF.Exp(-released / calmTime);
        }
        stretch(upper, upperTip, middle);
        stretch(lower, lowerTip, middle);
    }

    static void stretch(StageSprite half, Vector2 from, Vector2 to)
    {
        if (half.Sprite is not { } sprite) return;
        half.LocalPosition = new(from, 0);
        half.LocalScale = new(Vector2.Distance(from, to) / sprite.Size.X * sprite.PixelsPerUnit, sprite.PixelsPerUnit);
        half.Angle = MathF.Atan2(to.Y - from.Y, to.X - from.X) * 180 / MathF.PI;
    }
}
