namespace Assets.Lib.gameobj;

/// <summary>
/// Keeps the objects of one template for reuse. An object is given back by switching it off; its parents'
/// flags don't matter.
/// </summary>
public sealed class GameObjectPool
{
    readonly Node? parent;
    readonly Func<Node>? template;
    readonly bool extendable;
    readonly Action<Node>? onInstantiate;
    readonly List<Node> instances = [];

    /// <summary>The template is a layout function. A pool that is extendable makes more than the reserved objects when it must.</summary>
    public GameObjectPool(Node? parent, Func<Node>? template, int reserveCount, bool extendable, Action<Node>? onInstantiate = null)
    {
        this.parent = parent;
        this.template = template;
        this.extendable = extendable;
        this.onInstantiate = onInstantiate;
        reserve(reserveCount);
    }

    /// <summary>Replaces all objects, also those in use, by this many new ones.</summary>
    public void reserve(int count)
    {
        destroyAll();
        for (var i = 0; i < count; i++) instantiate(active: false);
    }

    /// <summary>A free object, switched on; none when all are in use and the pool can't grow.</summary>
    public Node? take()
    {
        instances.RemoveAll(static node => node.IsDestroyed);
        foreach (var node in instances)
        {
            if (node.Active) continue;
            node.Active = true;
            return node;
        }
        return extendable ? instantiate(active: true) : null;
    }

    /// <summary>Takes an object and answers its part of this class. The object stays taken when it has none.</summary>
    public T? take<T>() where T : class => take()?.get<T>();

    public void destroyAll()
    {
        foreach (var node in instances) node.destroy();
        instances.Clear();
    }

    public IReadOnlyList<Node> getInstances() => instances;

    Node? instantiate(bool active)
    {
        if (template?.Invoke() is not { } node) return null;
        // Switched before it joins the scene, so that a reserved object doesn't wake up for a moment.
        node.Active = active;
        node.LocalScale = Vector2.One;
        node.LocalPosition = Vector3.Zero;
        if (parent != null) node.setParent(parent);
        instances.Add(node);
        onInstantiate?.Invoke(node);
        return node;
    }
}
