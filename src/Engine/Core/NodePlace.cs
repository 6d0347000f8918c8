using System.Numerics;

namespace Engine;

// The place of an object, now and at the step before, so that what moves in steps can be drawn in between.
public partial class Node
{
    Vector3 position;
    Vector2 scale = Vector2.One;
    float angle;
    Pose pose = Pose.Rest;
    Place before;
    int movedInStep = -1;
    int snappedInStep = -1;

    /// <summary>Place relative to the parent. A larger z stands further back within its layer and order.</summary>
    public Vector3 LocalPosition
    {
        get => position;
        set { if (position != value) { remember(); position = value; } }
    }

    public float X { get => position.X; set => LocalPosition = position with { X = value }; }

    public float Y { get => position.Y; set => LocalPosition = position with { Y = value }; }

    public Vector2 LocalScale
    {
        get => scale;
        set { if (scale != value) { remember(); scale = value; } }
    }

    /// <summary>Turn about z in degrees, counter-clockwise.</summary>
    public float Angle
    {
        get => angle;
        set { if (angle != value) { remember(); angle = value; } }
    }

    /// <summary>What animations add to the place.</summary>
    public Pose Pose
    {
        get => pose;
        set { if (pose != value) { remember(); pose = value; } }
    }

    /// <summary>
    /// Everything at or below the object is drawn between its last two step places. For what moves in fixed
    /// steps only; rules never read the mixed places.
    /// </summary>
    public bool Smooth { get; set; }

    /// <summary>Draws the object at its newest place until the next step: a jump isn't a movement.</summary>
    public void snap() => snappedInStep = currentStep;

    /// <summary>
    /// Moves the object together with its last step place, so that a running movement is drawn on from the new one.
    /// For strips that start over unseen.
    /// </summary>
    public void shift(Vector2 by)
    {
        remember();
        before = before with { Position = before.Position + by };
        position += new Vector3(by, 0);
    }

    /// <summary>From the object's own space to its parent's.</summary>
    public Matrix3x2 LocalMatrix => now.matrix();

    /// <summary>From the object's own space to the scene's, at the newest step places.</summary>
    public Matrix3x2 WorldMatrix
    {
        get
        {
            var m = LocalMatrix;
            for (var p = Parent; p != null; p = p.Parent) m *= p.LocalMatrix;
            return m;
        }
    }

    public Vector2 WorldPosition => Vector2.Transform(Vector2.Zero, WorldMatrix);

    /// <summary>A point of the scene's space in the object's own.</summary>
    public Vector2 toLocal(Vector2 world) =>
        Matrix3x2.Invert(WorldMatrix, out var back) ? Vector2.Transform(world, back) : Vector2.Zero;

    /// <summary>The matrix to draw with; <paramref name="mix"/> is the way from the last step to this one, 0 to 1.</summary>
    internal Matrix3x2 drawMatrix(float mix, int step)
    {
        if (mix >= 1 || movedInStep != step || snappedInStep == step) return now.matrix();
        return Place.mix(before, now, mix).matrix();
    }

    static int currentStep => World.Exists ? World.Current.Time.Step : 0;

    void remember()
    {
        var step = currentStep;
        if (movedInStep == step) return;
        movedInStep = step;
        before = now;
    }

    Place now => new(new Vector2(position.X, position.Y) + pose.Shift, scale * pose.Scale, angle + pose.Angle);

    readonly record struct Place(Vector2 Position, Vector2 Scale, float Angle)
    {
        public Matrix3x2 matrix()
        {
            if (Angle == 0) return new(Scale.X, 0, 0, Scale.Y, Position.X, Position.Y);
            var (s, c) = MathF.SinCos(Angle * (MathF.PI / 180));
            return new(c * Scale.X, s * Scale.X, -s * Scale.Y, c * Scale.Y, Position.X, Position.Y);
        }

        public static Place mix(in Place a, in Place b, float t) =>
            new(Vector2.Lerp(a.Position, b.Position, t), Vector2.Lerp(a.Scale, b.Scale, t), a.Angle + MathF.IEEERemainder(b.Angle - a.Angle, 360) * t);
    }
}
