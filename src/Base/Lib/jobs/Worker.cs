namespace Assets.Lib.jobs;

/// <summary>
/// Runs jobs by the time steps that its owner gives. Hooks of jobs may start, add and remove jobs: the list
/// itself changes when the running pass ends. An exception in one is logged and stops no other.
/// </summary>
public class Worker
{
    readonly DeferredList<WorkItem> items = new() { unique = true };
    bool clearing;

    public Worker()
    {
        items.added += (_, item) => jobAdded?.Invoke(item);
        items.removed += (_, item) => { if (!clearing) jobRemoved?.Invoke(item); };
    }

    public event Action<WorkItem>? jobAdded;

    public event Action<WorkItem>? jobRemoved;

    public bool isEmpty => items.items.Count == 0;

    public bool contains(WorkItem item) => items.contains(item);

    /// <summary>
    /// Adds the item unless it is there. One that ended earlier in the running pass leaves the list and enters it
    /// again, so it isn't lost.
    /// </summary>
    public Worker add(WorkItem item)
    {
        items.add(item);
        return this;
    }

    /// <summary>Adds the item and starts it at once; its first update comes with the next pass.</summary>
    public Worker startJob(WorkItem item)
    {
        add(item);
        item.start();
        return this;
    }

    /// <summary>Cancels the item when it runs and takes it out.</summary>
    public Worker remove(WorkItem item)
    {
        if (!items.contains(item)) return this;
        if (item.isStarted) item.cancel();
        items.remove(item);
        return this;
    }

    public virtual void update(float dt)
    {
        items.@lock();
        try
        {
            var list = items.items;
            for (var i = 0; i < list.Count; i++)
            {
                var item = list[i];
                guard(item, dt, static (item, dt) => item.update(dt));
                if (!item.isDone) continue;
                if (item.keepAlive) item.reset();
                else items.remove(item);
            }
        }
        finally { items.unlock(); }
    }

    public virtual void lateTick()
    {
        items.@lock();
        try
        {
            var list = items.items;
            for (var i = 0; i < list.Count; i++) guard(list[i], 0, static (item, _) => item.lateTick());
        }
        finally { items.unlock(); }
    }

    /// <summary>Cancels and removes all items, also those that are marked to be kept.</summary>
    public void clear()
    {
        items.@lock();
        clearing = true;
        try
        {
            foreach (var item in items.items)
            {
                guard(item, 0, static (item, _) => item.cancel());
                jobRemoved?.Invoke(item);
            }
            items.clear();
        }
        finally
        {
            items.unlock();
            clearing = false;
        }
    }

    /// <summary>Puts the items that are marked to be kept back to waiting and removes the others.</summary>
    public void resetAll()
    {
        items.@lock();
        try
        {
            foreach (var item in items.items)
            {
                if (!item.keepAlive)
                {
                    remove(item);
                    continue;
                }
                if (item.isStarted) item.cancel();
                item.reset();
            }
        }
        finally { items.unlock(); }
    }

    /// <summary>The first item of exactly this class, or none.</summary>
    public T? find<T>() where T : WorkItem
    {
        foreach (var item in items.items)
            if (item.GetType() == typeof(T)) return (T)item;
        return null;
    }

    /// <summary>Puts all items of this class and those derived from it into the list.</summary>
    public void findAll<T>(List<T> into) where T : WorkItem
    {
        foreach (var item in items.items)
            if (item is T found) into.Add(found);
    }

    /// <summary>Cancels and removes all items of exactly this class.</summary>
    public void removeAll<T>() where T : WorkItem
    {
        items.@lock();
        try
        {
            foreach (var item in items.items)
                if (item.GetType() == typeof(T)) remove(item);
        }
        finally { items.unlock(); }
    }

    /// <summary>One that fails stays: its next step may go well.</summary>
    static void guard<T>(WorkItem item, T argument, Action<WorkItem, T> call)
    {
        try { call(item, argument); }
        catch (Exception e) { World.Current.Log.exception(e); }
    }
}
