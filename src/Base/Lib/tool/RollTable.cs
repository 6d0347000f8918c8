namespace Assets.Lib.tool;

/// <summary>
/// Runs one of several weighted actions at random: each time anew (<see cref="roll"/>), or so that every case wins
/// as often as its weight says before all start over (<see cref="rollRotation"/>).
/// </summary>
public sealed class RollTable
{
    // The picks reorder it: cases that can win now move to the front.
    readonly List<RollCase> cases = [];
    RandomSource? random;

    /// <summary>Ignores a case without weight or action.</summary>
    public RollTable add(int @case, Action? doOnWin)
    {
        if (@case > 0 && doOnWin != null) cases.Add(new(null, @case, doOnWin));
        return this;
    }

    /// <summary>The case can win only while the condition holds. Ignores one without weight, condition or action.</summary>
    public RollTable add(int @case, Func<bool>? cond, Action? doOnWin)
    {
        if (@case > 0 && cond != null && doOnWin != null) cases.Add(new(cond, @case, doOnWin));
        return this;
    }

    /// <summary>Draws from this source in place of the one that the rules share.</summary>
    public RollTable setRandom(RandomSource source)
    {
        random = source;
        return this;
    }

    /// <summary>False when no case can win.</summary>
    public bool roll()
    {
        var count = partition(static c => c.isOpen);
        return pick(count, static c => c.@case) is { } won && win(won);
    }

    /// <summary>False when no case can win, also while a closed one still has wins left.</summary>
    public bool rollRotation()
    {
        if (!cases.Exists(static c => c.remaining > 0))
            foreach (var c in cases) c.remaining = c.@case;
        var count = partition(static c => c.isOpen && c.remaining > 0);
        if (pick(count, static c => c.remaining) is not { } won) return false;
        won.remaining--;
        return win(won);
    }

    static bool win(RollCase won)
    {
        won.doOnWin();
        return true;
    }

    /// <summary>Brings the eligible cases to the front and answers their number.</summary>
    int partition(Predicate<RollCase> isEligible)
    {
        var count = cases.Count;
        for (var i = 0; i < count;)
        {
            if (isEligible(cases[i])) i++;
            else RateMath.swap(cases, i, --count);
        }
        return count;
    }

    RollCase? pick(int count, Func<RollCase, int> weight)
    {
        var total = 0;
        for (var i = 0; i < count; i++) total += weight(cases[i]);
        var drawn = (random ?? Rand.Source).next(total);
        for (var i = 0; i < count; i++)
        {
            if (drawn < weight(cases[i])) return cases[i];
            drawn -= weight(cases[i]);
        }
        return null;
    }
}

/// <summary>One action of a <see cref="RollTable"/> with its weight.</summary>
public sealed class RollCase(Func<bool>? cond, int @case, Action doOnWin)
{
    public Func<bool>? cond { get; } = cond;

    /// <summary>The weight.</summary>
    public int @case { get; } = @case;

    /// <summary>Wins left in the running rotation.</summary>
    public int remaining { get; internal set; } = @case;

    public Action doOnWin { get; } = doOnWin;

    internal bool isOpen => cond == null || cond();
}
