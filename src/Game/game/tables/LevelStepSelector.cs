using Assets.data.table;

namespace Assets.game.tables;

/// <summary>How many levels one press buys: 1, 5, 25, 100 or as many as there are.</summary>
public sealed class LevelStepSelector
{
    public const int MaxStep = int.MaxValue;

    /// <summary>From this limit on "as many as there are" would take too long to reckon.</summary>
    const long limitOfMaxStep = 15000;

    readonly MaskedInt chosen = new(1);
    readonly MaskedLong limit = new();
    bool allowMax;

    public event Callback? eventStepSelected;

    public int step => chosen.get();

    public bool isMaxStep => step == MaxStep;

    /// <summary>The button's text; none for a step that doesn't exist.</summary>
    public string? stepLabel => step switch
    {
        1 => label(301),
        5 => label(302),
        25 => label(303),
        100 => label(304),
        MaxStep => label(399),
        _ => null,
    };

    /// <summary>The highest level of the thing; 0 or less for none. Keeps the step.</summary>
    public LevelStepSelector setLimit(long value)
    {
        limit.set(value);
        return this;
    }

    public LevelStepSelector setAllowMax(bool value)
    {
        allowMax = value;
        return this;
    }

    public bool isStepAllowed(int value) => value switch
    {
        MaxStep => allowMax && limit.get() is > 1 and < limitOfMaxStep,
        1 => true,
        5 or 25 or 100 => limit.get() <= 0 || value < limit.get(),
        _ => limit.get() <= 0,
    };

    /// <summary>False when nothing changes.</summary>
    public bool selectStep(int value)
    {
        if (value == step || !isStepAllowed(value)) return false;
        chosen.set(value);
        eventStepSelected?.Invoke();
        return true;
    }

    /// <summary>The next step that makes sense.</summary>
    public bool cycleStep()
    {
        var reached = step;
        do reached = next(reached);
        while (reached != step && !isStepAllowed(reached));
        return selectStep(reached);
    }

    static int next(int value) => value switch
    {
        1 => 5,
        5 => 25,
        25 => 100,
        100 => MaxStep,
        MaxStep => 1,
        _ => value,
    };

    static string? label(int id) => GameTableRegistry.Inst.textRegistry.t010.getText(id);
}
