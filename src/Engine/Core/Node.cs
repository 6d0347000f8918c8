using System.Numerics;

namespace Engine;

/// <summary>
/// One object of a scene: a place in the tree, an own active flag, and the components that make it do something.
/// What is seen derives from it (widgets, stage sprites, cameras). Places are relative to the parent, y up.
/// </summary>
public partial class Node
{
    readonly List<Node> children = [];
    readonly List<Component> components = [];
    bool isActive = true;

    public Node() { }

    public Node(string name) => Name = name;

    public string Name { get; set; } = "";

    public Node? Parent { get; private set; }

    /// <summary>The children in drawing order. In a layout it adds: <c>Children = [title = new Label()]</c>.</summary>
    public IReadOnlyList<Node> Children
    {
        get => children;
        init { foreach (var child in value) addChild(child); }
    }

    /// <summary>The components in the order in which they were added. In a layout it adds.</summary>
    public IReadOnlyList<Component> Components
    {
        get => components;
        init { foreach (var c in value) add(c); }
    }

    /// <summary>The own flag. A change takes effect at once: handlers run before the setter returns.</summary>
    public bool Active
    {
        get => isActive;
        set
        {
            if (isActive == value) return;
            isActive = value;
            refreshActive();
        }
    }

    /// <summary>The object and all its parents are active and stand in a loaded scene.</summary>
    public bool ActiveInHierarchy { get; private set; }

    /// <summary>True from the call of <see cref="destroy"/> on, although the object leaves the tree at the frame's end.</summary>
    public bool IsDestroyed { get; private set; }

    /// <summary>Set on the root of a loaded scene.</summary>
    internal bool IsRoot { get; private set; }

    public T add<T>(T component) where T : Component
    {
        if (component.Node != null) throw new InvalidOperationException("The component sits on another object already.");
        component.Node = this;
        components.Add(component);
        if (ActiveInHierarchy) World.Current.Scheduler.refresh(component);
        return component;
    }

    public T addChild<T>(T child) where T : Node
    {
        child.setParent(this);
        return child;
    }

    /// <summary>Moves the object below another one; its local place stays as it is.</summary>
    public void setParent(Node? parent)
    {
        if (Parent == parent) return;
        for (var n = parent; n != null; n = n.Parent)
            if (n == this) throw new InvalidOperationException($"'{Name}' can't stand below itself.");
        Parent?.children.Remove(this);
        Parent = parent;
        parent?.children.Add(this);
        onParentChanged();
        refreshActive();
    }

    /// <summary>Ends the object and all below it. It tests as gone at once and leaves the tree at the frame's end.</summary>
    public void destroy()
    {
        if (IsDestroyed) return;
        markDestroyed();
        World.Current.dispose(this);
    }

    /// <summary>The first component on this object that is a <typeparamref name="T"/>, or the object itself.</summary>
    public T? get<T>() where T : class
    {
        if (this is T self) return self;
        foreach (var c in components)
            if (c is T found) return found;
        return null;
    }

    /// <summary>The first <typeparamref name="T"/> on this object or below it, parents before children.</summary>
    public T? find<T>(bool includeInactive = false) where T : class
    {
        if (get<T>() is { } own) return own;
        foreach (var child in children)
            if ((includeInactive || child.isActive) && child.find<T>(includeInactive) is { } found) return found;
        return null;
    }

    /// <summary>Adds every <typeparamref name="T"/> on this object and below it to the list, parents before children.</summary>
    public void findAll<T>(List<T> into, bool includeInactive = false) where T : class
    {
        if (this is T self) into.Add(self);
        foreach (var c in components)
            if (c is T found) into.Add(found);
        foreach (var child in children)
            if (includeInactive || child.isActive) child.findAll(into, includeInactive);
    }

    /// <summary>The nearest <typeparamref name="T"/> on this object or above it.</summary>
    public T? findAbove<T>() where T : class
    {
        for (var n = this; n != null; n = n.Parent)
            if (n.get<T>() is { } found) return found;
        return null;
    }

    /// <summary>A direct child by name, or a deeper one by a path such as "Body/Icon"; none when missing.</summary>
    public Node? child(string path)
    {
        var node = this;
        foreach (var part in path.AsSpan().Split('/'))
        {
            var name = path.AsSpan(part);
            Node? next = null;
            foreach (var c in node.children)
                if (name.SequenceEqual(c.Name)) { next = c; break; }
            if (next == null) return null;
            node = next;
        }
        return node;
    }

    /// <summary>
    /// Adds what is seen of the object to the frame. <paramref name="place"/> leads from its own space to the
    /// canvas; a change of <see cref="DrawList.State"/> holds for all below it.
    /// </summary>
    protected internal virtual void draw(DrawList list, in Matrix3x2 place) { }

    /// <summary>
    /// Runs when the object was put below another parent, before it becomes active there. A plain object is
    /// only a group: it passes the news on to what it holds.
    /// </summary>
    protected virtual void onParentChanged()
    {
        for (var i = 0; i < children.Count; i++) children[i].onParentChanged();
    }

    internal void setRoot(bool root)
    {
        IsRoot = root;
        refreshActive();
    }

    internal void release()
    {
        for (var i = children.Count - 1; i >= 0; i--) children[i].release();
        for (var i = components.Count - 1; i >= 0; i--) World.Current.Scheduler.destroy(components[i]);
    }

    void markDestroyed()
    {
        IsDestroyed = true;
        for (var i = 0; i < children.Count; i++) children[i].markDestroyed();
    }

    void refreshActive()
    {
        var active = isActive && (Parent?.ActiveInHierarchy ?? IsRoot);
        if (active == ActiveInHierarchy) return;
        ActiveInHierarchy = active;
        if (active) snap();
        // Handlers may add, move and switch objects: read the lists anew each time and stop when the state has turned.
        for (var i = 0; i < components.Count && ActiveInHierarchy == active; i++) World.Current.Scheduler.refresh(components[i]);
        for (var i = 0; i < children.Count && ActiveInHierarchy == active; i++) children[i].refreshActive();
    }
}
