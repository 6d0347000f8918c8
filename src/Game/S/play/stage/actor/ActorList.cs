namespace Assets.S.play.stage.actor;

/// <summary>Actors of one class. Walk the items by index: they may change meanwhile.</summary>
public class ActorList<T> where T : ActorObj
{
    readonly List<T> held = [];

    public IReadOnlyList<T> items => held;

    /// <summary>May add an actor twice.</summary>
    public virtual bool add(T item)
    {
        held.Add(item);
        return true;
    }

    public virtual bool addUnique(T item)
    {
        if (held.Contains(item)) return false;
        held.Add(item);
        return true;
    }

    public virtual bool remove(T item) => held.Remove(item);

    /// <summary>Updates the actors that are in the list now.</summary>
    public virtual void update(float dt)
    {
        var count = held.Count;
        for (var i = 0; i < count && i < held.Count; i++) held[i].update(dt);
    }

    /// <summary>The nearest other actor along x that the condition accepts; the earlier one of two as near.</summary>
    public T? findXClosest(ActorObj from, Predicate<T>? condition = null) => findXClosest(held, from, condition);

    public static T? findXClosest(IReadOnlyList<T> items, ActorObj from, Predicate<T>? condition = null)
    {
        T? best = null;
        for (var i = 0; i < items.Count; i++)
        {
            var item = items[i];
            if (condition?.Invoke(item) == false || item == from) continue;
            if (best == null || item.distanceX(from) < best.distanceX(from)) best = item;
        }
        return best;
    }

    protected void removeWhere(Predicate<T> condition)
    {
        for (var i = 0; i < held.Count;)
            if (condition(held[i])) held.RemoveAt(i);
            else i++;
    }
}

/// <summary>Holds each actor once and only while all conditions accept it.</summary>
public class FilteredActorList<T> : ActorList<T> where T : ActorObj
{
    readonly List<Predicate<T>> filters = [];
    readonly Predicate<T> fails;

    public FilteredActorList() => fails = item => !passes(item);

    public FilteredActorList<T> addFilter(Predicate<T> condition)
    {
        filters.Add(condition);
        return this;
    }

    public bool passes(T item)
    {
        foreach (var filter in filters)
            if (!filter(item)) return false;
        return true;
    }

    public override bool add(T item) => addUnique(item);

    public override bool addUnique(T item) => passes(item) && base.addUnique(item);

    public override void update(float dt)
    {
        base.update(dt);
        prune();
    }

    public void prune() => removeWhere(fails);
}

public sealed class RunningActorList<T> : FilteredActorList<T> where T : ActorObj
{
    public RunningActorList() => addFilter(static actor => actor.isRunning);
}
