using System.Numerics;

namespace Engine;

/// <summary>The ribbon that a moving object draws behind itself.</summary>
public sealed class TrailView : AnimatedNode, ISorted
{
    readonly Point[] points = new Point[64];
    int count;

    /// <summary>Its left end is laid at the object, its right end at the ribbon's; none gives plain colour.</summary>
    public Sprite? Sprite { get; set; }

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
        // The newest point is that of the last step, perhaps ahead of the drawn moment: the object's drawn place stands for it.
        var from = place.Translation;
        var unit = MathF.Sqrt(MathF.Abs(space.GetDeterminant()));
        for (var i = 1; i < count; i++)
        {
            var to = Vector2.Transform(points[i].Place, space);
            var along = to - from;
            if (along.LengthSquared() < 0.01f) continue;
            put(list, from, along, unit, points[i - 1].Age / Seconds, points[i].Age / Seconds);
            from = to;
        }
    }

    void put(DrawList list, Vector2 from, Vector2 along, float unit, float near, float far)
    {
        var middle = (near + far) / 2;
        var color = Colors.at(middle);
        var across = Vector2.Normalize(new(-along.Y, along.X)) * (Width.at(middle) * unit);
        ref var item = ref IsWidget ? ref list.addWidget(Order) : ref list.addStage(Layer, Order, LocalPosition.Z);
        if (Sprite is { } s)
        {
            s.put(ref item, Matrix3x2.Identity);
            var width = item.Uv.Z - item.Uv.X;
            (item.Uv.X, item.Uv.Z) = (item.Uv.X + near * width, item.Uv.X + MathF.Min(1, far) * width);
        }
        else item.Page = SpriteInstance.Plain;
        item.Corner = from - across / 2;
        item.AxisX = along;
        item.AxisY = across;
        item.Color = color.withAlpha(color.A * list.State.Alpha).packed();
    }

    struct Point
    {
        public Vector2 Place;
        public float Age;
    }
}
