using System.Numerics;

namespace Engine;

/// <summary>The ribbon that a moving object draws behind itself.</summary>
public sealed class TrailView : AnimatedNode, ISorted
{
    /// <summary>Pieces overlap by this much of a canvas unit, or pixels between them would stay empty.</summary>
    const float Seam = 0.02f;

    readonly Point[] points = new Point[64];
    int count;

    public SortingLayer Layer { get; set; }

    /// <summary>Order on the stage, or depth in the interface.</summary>
    public int Order { get; set; }

    /// <summary>How long the ribbon stays.</summary>
    public float Seconds { get; init; } = 0.3f;

    /// <summary>From the object (0) to the end (1).</summary>
    public Curve Width { get; init; } = [(0, 10), (1, 0)];

    /// <summary>From the object (0) to the end (1).</summary>
    public Gradient Colors { get; init; } = [(0, Color.White), (1, new(1, 1, 1, 0))];

    /// <summary>Forgets the way so far, for objects that start anew elsewhere.</summary>
    public void clear() => count = 0;

    protected override void started() => clear();

    protected override void advance(float dt)
    {
        for (var i = 0; i < count; i++) points[i].Age += dt;
        while (count > 0 && points[count - 1].Age > Seconds) count--;
        if (count == points.Length) count--;
        Array.Copy(points, 0, points, 1, count++);
        points[0] = new() { Place = Vector2.Transform(Vector2.Zero, FreeSpace.from(this)) };
    }

    protected internal override void draw(DrawList list, in Matrix3x2 place)
    {
        if (count < 2 || !FreeSpace.toCanvas(this, list.State.Mix, place, out var space)) return;
        var unit = MathF.Sqrt(MathF.Abs(space.GetDeterminant()));
        // The newest point is that of the last step, perhaps ahead of the drawn moment: the object's drawn place stands for it.
        var from = place.Translation;
        var fromAge = points[0].Age;
        var across = Vector2.Zero;
        for (var i = 1; i < count; i++)
        {
            var to = Vector2.Transform(points[i].Place, space);
            if (Vector2.DistanceSquared(from, to) < 0.01f) continue;
            // The cut between two pieces lies halfway between their directions.
            var next = i + 1 < count ? Vector2.Transform(points[i + 1].Place, space) : to;
            var cut = Vector2.Normalize(side(from, to) + side(to, next));
            if (across == Vector2.Zero) across = side(from, to);
            put(list, new(from, across, fromAge / Seconds), new(to, cut, points[i].Age / Seconds), unit);
            (from, fromAge, across) = (to, points[i].Age, cut);
        }
    }

    /// <summary>
    /// One piece of the ribbon. Only rectangles and their slanted kin can be drawn, so where the ribbon bends the
    /// piece is made of narrow strips that fit closely.
    /// </summary>
    void put(DrawList list, in Cut near, in Cut far, float unit)
    {
        var strips = Vector2.Dot(near.Across, far.Across) > 0.99999f ? 1 : 5;
        var (nearWidth, farWidth) = (Width.at(near.At) * unit, Width.at(far.At) * unit);
        var color = Colors.at((near.At + far.At) / 2);
        var across = (near.Across * nearWidth + far.Across * farWidth) / (2 * strips);
        if (across == Vector2.Zero) return;
        for (var i = 0; i < strips; i++)
        {
            var at = (i + 0.5f) / strips - 0.5f;
            var from = near.Place + near.Across * (nearWidth * at);
            var to = far.Place + far.Across * (farWidth * at);
            ref var item = ref list.addStage(Layer, Order);
            item.Page = SpriteInstance.Plain;
            var along = to - from;
            var (seamX, seamY) = (Vector2.Normalize(along) * Seam, Vector2.Normalize(across) * Seam);
            item.Corner = from - across / 2 - seamX - seamY;
            item.AxisX = along + 2 * seamX;
            item.AxisY = across + 2 * seamY;
            item.Color = color.withAlpha(color.A * list.State.Alpha).packed();
        }
    }

    static Vector2 side(Vector2 from, Vector2 to)
    {
        var along = to - from;
        return along.LengthSquared() < 0.01f ? Vector2.Zero : Vector2.Normalize(new(-along.Y, along.X));
    }

    /// <summary>Where two pieces meet: place, direction of the cut, and how far along the ribbon.</summary>
    readonly record struct Cut(Vector2 Place, Vector2 Across, float At);

    struct Point
    {
        public Vector2 Place;
        public float Age;
    }
}
