namespace Assets.S.play.stage.fx;

/// <summary>A figure's place on the floor. While it is open, what sinks below it is gone.</summary>
public sealed class Trapdoor(string name) : Node(name)
{
    const float endless = 1e5f;

    bool isOpen;

    /// <summary>The figure's shadow goes with the last of it.</summary>
    public float ShadowScale { get; private set; } = 1;

    /// <summary>
    /// Lets a figure fall through, ever faster. <paramref name="part"/> is the way from 0, where the floor is closed,
    /// to 1, where nothing of its height is left.
    /// </summary>
    public void drop(Node figure, float part, float height)
    {
        part = Math.Clamp(part, 0, 1);
        isOpen = part > 0;
        ShadowScale = MathF.Min(1, 3 - 3 * part);
        figure.Y = -part * part * height;
    }

    protected override void draw(DrawList list, in Matrix3x2 place)
    {
        if (isOpen) list.State.clipTo(new(-endless, Vector2.Transform(Vector2.Zero, place).Y, 2 * endless, 2 * endless));
    }
}
