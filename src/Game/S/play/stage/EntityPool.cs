namespace Assets.S.play.stage;

/// <summary>What the stage does with all its pools.</summary>
public interface IEntityPool
{
    void update(float dt);

    void finishAll();
}

/// <summary>A pool of this class or one derived from it.</summary>
public interface IEntityPool<out T> : IEntityPool
{
    IReadOnlyList<T> items { get; }
}

/// <summary>A reusable set of entities of one kind. They are handed out inactive; who shows one takes it, who hides it gives it back.</summary>
public sealed class EntityPool<T> : IEntityPool<T> where T : ShownEntity, new()
{
    readonly List<T> all = [];
    readonly bool extendable;
    readonly string? name;
    readonly Func<Node>? template;
    readonly Action<string?, T>? onAdd;

    public EntityPool(int reserveCount, bool extendable, string? name, Func<Node>? template, Action<string?, T>? onAdd = null)
    {
        (this.extendable, this.name, this.template, this.onAdd) = (extendable, name, template, onAdd);
        reserve(reserveCount);
    }

    public IReadOnlyList<T> items => all;

    /// <summary>Replaces all entities, also those in use.</summary>
    public void reserve(int count)
    {
        destroyAll();
        for (var i = 0; i < count; i++) create();
    }

    /// <summary>A free entity; none when all are in use and the pool may not grow.</summary>
    public T? get()
    {
        foreach (var item in all)
            if (!item.isShown) return item;
        return extendable ? create() : null;
    }

    public void destroyAll()
    {
        foreach (var item in all) item.destroy();
        all.Clear();
    }

    public void update(float dt)
    {
        for (var i = 0; i < all.Count; i++)
            if (all[i].isShown) all[i].update(dt);
    }

    public void finishAll()
    {
        for (var i = 0; i < all.Count; i++) all[i].finish();
    }

    T create()
    {
        var item = new T();
        item.build(template);
        if (item.@object is { } node && name != null) node.Name = name;
        all.Add(item);
        onAdd?.Invoke(name, item);
        if (item.@object is { } built) built.Active = false;
        return item;
    }
}
