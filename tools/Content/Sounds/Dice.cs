namespace Content.Sounds;

/// <summary>Chance that falls the same way in every build.</summary>
sealed class Dice
{
    uint state;

    public Dice(string seed)
    {
        state = 2166136261;
        foreach (var c in seed) state = (state ^ c) * 16777619;
        state |= 1;
        for (var i = 0; i < 8; i++) next();
    }

    /// <summary>-1 to 1.</summary>
    public float next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (int)state / 2147483648f;
    }

    /// <summary>Mostly near 0, at most -1 or 1: how people miss a beat.</summary>
    public float bell() => (next() + next() + next()) / 3;
}
