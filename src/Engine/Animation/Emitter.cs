using System.Numerics;

namespace Engine;

/// <summary>
/// The recipe of a shower of particles; any number of <see cref="ParticleView"/>s may share it. Units are those of
/// the object, seconds and degrees; ranges are drawn for each particle.
/// </summary>
public sealed class Emitter
{
    /// <summary>Content paths; each particle takes one of them. None gives plain little squares.</summary>
    public IReadOnlyList<string> Sprites { get; init; } = [];

    /// <summary>How long particles are made, or how long a round is.</summary>
    public float Seconds
    {
        get;
        init => field = value > 0 ? value : throw new ArgumentOutOfRangeException(nameof(value), "A round takes some time.");
    } = 1;

    public bool Loop { get; init; }

    /// <summary>Particles per second.</summary>
    public float Rate { get; init; }

    /// <summary>So many at once, at times of a round.</summary>
    public IReadOnlyList<(float At, int Count)> Bursts { get; init; } = [];

    /// <summary>More than these are never alive.</summary>
    public int Most { get; init; } = 128;

    /// <summary>Half the width and height of the ellipse in which they begin.</summary>
    public Vector2 Area { get; init; }

    /// <summary>They begin on the edge of the ellipse only.</summary>
    public bool IsRing { get; init; }

    /// <summary>They stay where they are when the object moves on.</summary>
    public bool IsFree { get; init; }

    public Between Life { get; init; } = 1;

    public Between Speed { get; init; }

    /// <summary>Where they fly: 0 to the right, 90 up.</summary>
    public Between Direction { get; init; } = (0, 360);

    /// <summary>They fly away from the middle, and the direction is added to that.</summary>
    public bool IsOutward { get; init; }

    /// <summary>Added to the speed, per second.</summary>
    public Vector2 Gravity { get; init; }

    /// <summary>The part of the speed that the air takes in a second.</summary>
    public float Drag { get; init; }

    public Between Angle { get; init; }

    /// <summary>Degrees per second.</summary>
    public Between Spin { get; init; }

    /// <summary>Turns per second about their own long axis, as falling paper does.</summary>
    public Between Tumble { get; init; }

    /// <summary>Their longer side.</summary>
    public Between Size { get; init; } = 10;

    /// <summary>In a stretched object they part, but their pictures aren't stretched.</summary>
    public bool KeepsShape { get; init; }

    /// <summary>Factor over the life, 0 to 1.</summary>
    public Curve SizeOverLife { get; init; } = [(0, 1)];

    /// <summary>Each takes one colour from somewhere along it.</summary>
    public Gradient Colors { get; init; } = Gradient.White;

    public Gradient ColorOverLife { get; init; } = Gradient.White;
}
