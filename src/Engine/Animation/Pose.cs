using System.Numerics;

namespace Engine;

/// <summary>
/// What animations add to an object: a shift, factors and a turn on top of its own place, and an alpha for it and
/// all below it. Code that places the object never meets it, so the two can't get in each other's way.
/// </summary>
public readonly record struct Pose(Vector2 Shift, Vector2 Scale, float Angle, float Alpha)
{
    public static readonly Pose Rest = new(Vector2.Zero, Vector2.One, 0, 1);
}
