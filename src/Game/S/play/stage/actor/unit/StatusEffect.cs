using Assets.Lib.jobs;

namespace Assets.S.play.stage.actor.unit;

/// <summary>A condition that lasts for a while: frozen, poisoned, silenced. Its end undoes what it did to the unit.</summary>
public abstract class StatusEffect : Job
{
    static readonly WorldValue<int> lastSerial = new();

    internal StatusEffectList? List;

    protected StatusEffect()
    {
        ref var last = ref lastSerial.Value;
        serial = last = last == int.MaxValue ? 1 : last + 1;
    }

    /// <summary>None until the effect stands in a list.</summary>
    public UnitObj? owner => List?.owner;

    /// <summary>Also the name of its icon; effects without one show none.</summary>
    public string? name { get; protected set; }

    /// <summary>Age: the younger effect has the higher one.</summary>
    public int serial { get; }

    public int stacks { get; private set; } = 1;

    /// <summary>0 for no limit.</summary>
    public int maxStacks { get; private set; }

    public void addStack() => setStacks(stacks + 1);

    public void setStacks(int count)
    {
        if (maxStacks > 0) count = Math.Min(count, maxStacks);
        if (count < 1 || count == stacks) return;
        stacks = count;
        onStacksChanged();
    }

    /// <summary>Takes surplus stacks away in silence.</summary>
    public StatusEffect setMaxStacks(int limit)
    {
        maxStacks = limit;
        if (limit >= 1) stacks = Math.Min(stacks, limit);
        return this;
    }

    protected virtual void onStacksChanged() { }
}
