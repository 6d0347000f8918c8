namespace Engine;

/// <summary>
/// Loads scenes by name. A scene is a function that builds its objects: registered here, or a template whose path
/// is "scene/" and the name. Loading one ends the objects of the last at the end of the frame; what stands under
/// <see cref="Lasting"/> stays.
/// </summary>
public sealed class SceneLoader(World world)
{
    readonly Dictionary<string, Func<Node>> scenes = [];
    SceneLoad? waiting;

    /// <summary>Parent of the objects that outlive scenes.</summary>
    public Node Lasting { get; } = new("lasting");

    /// <summary>The loaded scene's root, or none.</summary>
    public Node? Root { get; private set; }

    public string ActiveName { get; private set; } = "";

    public void register(string name, Func<Node> layout) => scenes[name] = layout;

    public bool knows(string name) => find(name) != null;

    /// <summary>Changes to the scene at the end of the running frame.</summary>
    public void load(string name) => waiting = new(name, layoutOf(name)) { AllowActivation = true };

    /// <summary>Begins to load a scene that appears only when its <see cref="SceneLoad.AllowActivation"/> is set.</summary>
    public SceneLoad loadLater(string name) => waiting = new(name, layoutOf(name));

    /// <summary>All components and objects of a class in all loaded scenes, lasting ones first.</summary>
    public List<T> findAll<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        Lasting.findAll(found, includeInactive);
        Root?.findAll(found, includeInactive);
        return found;
    }

    /// <summary>The first active component or object of a class in all loaded scenes, or none.</summary>
    public T? find<T>() where T : class => Lasting.find<T>() ?? Root?.find<T>();

    /// <summary>The first object with this name in all loaded scenes, inactive ones included.</summary>
    public Node? findByName(string name) => search(Lasting, name) ?? (Root == null ? null : search(Root, name));

    internal void update()
    {
        if (waiting == null) return;
        waiting.advance();
        if (!waiting.AllowActivation) return;
        var load = waiting;
        waiting = null;
        unload();
        ActiveName = load.Name;
        Root = load.Layout();
        Root.setRoot(true);
        load.finish();
    }

    internal void unloadAll()
    {
        unload();
        Lasting.destroy();
        Lasting.setRoot(false);
        world.releaseEnded();
    }

    void unload()
    {
        if (Root is not { } old) return;
        old.destroy();
        old.setRoot(false);
        world.releaseEnded();
        Root = null;
    }

    Func<Node> layoutOf(string name) =>
        find(name) ?? throw new ArgumentException($"There is no scene '{name}'.");

    Func<Node>? find(string name) => scenes.GetValueOrDefault(name) ?? Templates.find($"scene/{name}");

    static Node? search(Node node, string name)
    {
        if (node.Name == name) return node;
        foreach (var child in node.Children)
            if (search(child, name) is { } found) return found;
        return null;
    }
}

/// <summary>A scene on its way.</summary>
public sealed class SceneLoad(string name, Func<Node> layout)
{
    public string Name { get; } = name;

    internal Func<Node> Layout { get; } = layout;

    /// <summary>0 to 0.9 while it loads, 0.9 until it may appear, then 1.</summary>
    public float Progress { get; private set; }

    /// <summary>Lets the scene appear at the end of the running frame.</summary>
    public bool AllowActivation { get; set; }

    internal void advance() => Progress = 0.9f;

    internal void finish() => Progress = 1;
}
