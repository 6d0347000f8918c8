using Assets.Lib.jobs;

namespace Assets.S.play.stage.actor.unit;

/// <summary>
/// The status effects of a unit, which advance while it runs and end when it stops. Effects are found by their exact
/// class; one that has ended but not left the list yet counts as gone. Nothing comes upon a unit that is dead or doesn't run.
/// </summary>
public sealed class StatusEffectList : OwnedObj<UnitObj>
{
    readonly List<StatusEffect> held = [];
    readonly Worker worker = new();

    public StatusEffectList(UnitObj owner) : base(owner)
    {
        worker.jobAdded += job => held.Add((StatusEffect)job);
        worker.jobRemoved += job => held.Remove((StatusEffect)job);
    }

    /// <summary>Walk them by index.</summary>
    public IReadOnlyList<StatusEffect> effects => held;

    bool isOpen => liveOwner.isRunningAlive;

    /// <summary>Starts another effect of the class, beside those that are there.</summary>
    public T? create<T>(Action<T>? initialise = null) where T : StatusEffect, new()
    {
        if (!isOpen) return null;
        var effect = new T();
        if (effect.keepAlive) return null;
        effect.List = this;
        initialise?.Invoke(effect);
        worker.startJob(effect);
        return effect;
    }

    /// <summary>Starts the effect or adds a stack to the one that is there. A limit of 0 leaves the effect's own.</summary>
    public T? apply<T>(Action<T>? initialise = null, int stackLimit = 0) where T : StatusEffect, new()
    {
        if (!isOpen) return null;
        var effect = find<T>();
        var isNew = effect == null;
        effect ??= create(initialise);
        if (stackLimit > 0) effect?.setMaxStacks(stackLimit);
        if (!isNew) effect!.addStack();
        return effect;
    }

    /// <summary>Starts the effect unless it is there; one that waits goes on.</summary>
    public T? applyOnce<T>(Action<T>? initialise = null) where T : StatusEffect, new()
    {
        if (!isOpen) return null;
        if (find<T>() is not { } effect) return create(initialise);
        if (effect.isStarted) return effect;
        if (effect.keepAlive) effect.reset();
        effect.start();
        return effect;
    }

    /// <summary>Adds an effect that stays in the list and waits to be started; refused for other kinds.</summary>
    public T? register<T>() where T : StatusEffect, new()
    {
        var effect = new T();
        if (!effect.keepAlive) return null;
        effect.List = this;
        worker.add(effect);
        return effect;
    }

    public T? find<T>() where T : StatusEffect
    {
        for (var i = 0; i < held.Count; i++)
            if (held[i].GetType() == typeof(T) && (!held[i].isDone || held[i].keepAlive)) return (T)held[i];
        return null;
    }

    /// <summary>Puts all effects of the class and those derived from it into the list.</summary>
    public void findAll<T>(List<T> into) where T : StatusEffect => worker.findAll(into);

    /// <summary>0 without such an effect.</summary>
    public int stacksOf<T>() where T : StatusEffect => find<T>()?.stacks ?? 0;

    /// <summary>Cancels and removes all effects of exactly this class.</summary>
    public void removeAll<T>() where T : StatusEffect => worker.removeAll<T>();

    /// <summary>Ends all running effects of exactly this class as if their time had come.</summary>
    public void finishAll<T>() where T : StatusEffect
    {
        for (var i = held.Count - 1; i >= 0; i--)
            if (i < held.Count && held[i] is { isStarted: true } effect && effect.GetType() == typeof(T)) effect.finish();
    }

    public void update(float dt)
    {
        worker.update(dt);
        // One that began in the very pass that ended the run comes into the list only now.
        if (!isOpen) clear();
    }

    public void clear()
    {
        if (!worker.isEmpty) worker.resetAll();
    }

    /// <summary>
    /// Fills the list with all effects, shortest first, by whole milliseconds; of two alike the older one. The order in
    /// which they advance stays: what is drawn never changes the fight.
    /// </summary>
    public void sortByRemainTime(List<StatusEffect> into)
    {
        into.Clear();
        into.AddRange(held);
        StableSort.sort(into, static (a, b) =>
            (int)(a.remainingTime * 1000 - b.remainingTime * 1000) is not 0 and var gap ? gap : a.serial.CompareTo(b.serial));
    }
}
