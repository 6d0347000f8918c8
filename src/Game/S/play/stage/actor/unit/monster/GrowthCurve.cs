namespace Assets.S.play.stage.actor.unit.monster;

/// <summary>
/// How monsters grow with their level, in thousandths of hit points. Nothing but these rows shapes it: from its first
/// level on each one multiplies what those before it have made.
/// </summary>
public sealed class GrowthCurve
{
    const int LevelsPerDoubling = 25;

    // First level, number of 25 levels in which they come, what the second and third ramp begin with, and the rise per level.
    static readonly (long Level, int Count, long Start, long Rise)[] ramps =
    [
        (151, 4, 1500, 50), (251, 4, 1380, 38), (351, 4, 1360, 36), (451, 4, 1340, 34), (551, 4, 1320, 32), (651, 4, 1300, 30),
        (751, 4, 1150, 15), (851, 6, 1100, 10), (1001, 20, 1100, 10), (1501, 20, 1100, 10), (2001, 20, 1100, 10), (2501, 20, 1100, 10),
    ];

    readonly List<CurveSegment> segments = [];

    // The monsters of a stage share a level.
    long lastLevel;
    BigInt lastValue = 1;

    public GrowthCurve()
    {
        segments.Add(new FactorSegment(6, 2, 1, 1));
        foreach (var level in (ReadOnlySpan<long>)[16, 26, 31]) segments.Add(new FactorSegment(level, 2, 25, 1));
        foreach (var ramp in ramps) addRamps(ramp.Level, ramp.Count, ramp.Start, ramp.Rise);
        for (long level = 3001; level <= 4000; level += 25) segments.Add(new FactorSegment(level, 2, 1, 1));
    }

    public BigInt compute(long level)
    {
        if (level == lastLevel) return lastValue;
        BigInt value = 1000 * (BigInt)level;
        foreach (var segment in segments) value = segment.apply(level, value);
        if (level >= 101) value <<= (int)((level - 101) / LevelsPerDoubling + 1);
        if (level >= 1000) value <<= (int)(level / 1000);
        lastLevel = level;
        return lastValue = value;
    }

    void addRamps(long level, int count, long start, long rise)
    {
        PermilleSegment first = new(), second = new(), third = new();
        for (var i = 0; i < count; i++, level += 25)
        {
            first.addStep(level, 1, 4, 1000, rise);
            second.addStep(level + 5, 1, 9, start, rise);
            third.addStep(level + 15, 1, 9, start, rise);
        }
        segments.AddRange([first, second, third]);
    }
}

/// <summary>The one growth curve of the game.</summary>
public sealed class MonsterGrowthCurves : Singleton<MonsterGrowthCurves>
{
    readonly GrowthCurve curve = new();

    public static BigInt curveValue(long level) => Inst.curve.compute(level);
}
