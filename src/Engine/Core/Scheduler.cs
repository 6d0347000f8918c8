namespace Engine;

/// <summary>Knows which components are live and calls them in order, each isolated from the others' exceptions.</summary>
sealed class Scheduler(World world)
{
    static readonly int phases = Enum.GetValues<Phase>().Length;

    readonly CallList<IFixedStep>[] fixedSteps = lists<IFixedStep>();
    readonly CallList<IFrame>[] frames = lists<IFrame>();
    readonly CallList<ILateFrame>[] lateFrames = lists<ILateFrame>();
    readonly CallList<IAppPause>[] pauses = lists<IAppPause>();
    readonly CallList<IAppQuit>[] quits = lists<IAppQuit>();
    readonly List<IBegin> beginning = [];

    /// <summary>Brings a component to the state that its node and its own switch ask for.</summary>
    public void refresh(Component c)
    {
        var wanted = c.Enabled && c.Node.ActiveInHierarchy && !c.IsDestroyed;
        if (c.Node.ActiveInHierarchy && !c.IsDestroyed && !c.has(ComponentState.Awake))
        {
            c.State |= ComponentState.Awake;
            if (c is IAwake a) guard(a, static x => x.awake());
            wanted = c.Enabled && c.Node.ActiveInHierarchy && !c.IsDestroyed;
        }
        if (wanted == c.IsLive) return;
        if (wanted) enable(c);
        else disable(c);
    }

    public void destroy(Component c)
    {
        if (c.has(ComponentState.Destroyed)) return;
        if (c.IsLive) disable(c);
        c.State |= ComponentState.Destroyed;
        if (c.has(ComponentState.Awake) && c is IDestroy d) guard(d, static x => x.destroyed());
    }

    void enable(Component c)
    {
        c.State |= ComponentState.Live;
        var p = (int)c.Phase;
        if (c is IFixedStep s) fixedSteps[p].add(s);
        if (c is IFrame f) frames[p].add(f);
        if (c is ILateFrame l) lateFrames[p].add(l);
        if (c is IAppPause pause) pauses[p].add(pause);
        if (c is IAppQuit quit) quits[p].add(quit);
        if (c is IBegin b && !c.has(ComponentState.Begun)) beginning.Add(b);
        if (c is IEnable e) guard(e, static x => x.enable());
    }

    void disable(Component c)
    {
        c.State &= ~ComponentState.Live;
        var p = (int)c.Phase;
        if (c is IFixedStep s) fixedSteps[p].remove(s);
        if (c is IFrame f) frames[p].remove(f);
        if (c is ILateFrame l) lateFrames[p].remove(l);
        if (c is IAppPause pause) pauses[p].remove(pause);
        if (c is IAppQuit quit) quits[p].remove(quit);
        if (c is IDisable d) guard(d, static x => x.disable());
    }

    public void fixedStep(float dt)
    {
        begin();
        foreach (var list in fixedSteps) list.call(world, dt, static (x, t) => x.fixedStep(t));
    }

    public void frame(float dt)
    {
        begin();
        foreach (var list in frames) list.call(world, dt, static (x, t) => x.frame(t));
    }

    public void lateFrame(float dt)
    {
        foreach (var list in lateFrames) list.call(world, dt, static (x, t) => x.lateFrame(t));
    }

    public void pause(bool paused)
    {
        foreach (var list in pauses) list.call(world, paused, static (x, p) => x.appPaused(p));
    }

    public void quit()
    {
        foreach (var list in quits) list.call(world, 0, static (x, _) => x.appQuit());
    }

    /// <summary>Runs the first-time call of all that became live since the last step or frame.</summary>
    void begin()
    {
        for (var i = 0; i < beginning.Count; i++)
        {
            var c = (Component)beginning[i];
            if (!c.IsLive || c.has(ComponentState.Begun)) continue;
            c.State |= ComponentState.Begun;
            guard(beginning[i], static x => x.begin());
        }
        beginning.Clear();
    }

    void guard<T>(T target, Action<T> call)
    {
        try { call(target); }
        catch (Exception e) { world.Log.exception(e); }
    }

    static CallList<T>[] lists<T>() where T : class =>
        [.. Enumerable.Range(0, phases).Select(_ => new CallList<T>())];
}

/// <summary>An ordered list that may change while it is being called: gaps are closed after the outermost pass.</summary>
sealed class CallList<T> where T : class
{
    readonly List<T?> items = [];
    readonly Dictionary<T, int> places = new(ReferenceEqualityComparer.Instance);
    int depth;
    int gaps;

    public void add(T item)
    {
        places[item] = items.Count;
        items.Add(item);
    }

    public void remove(T item)
    {
        if (!places.Remove(item, out var i)) return;
        items[i] = null;
        gaps++;
        if (depth == 0 && gaps > 16 && gaps > items.Count / 2) close();
    }

    /// <summary>Calls each item once, also those that an earlier call added.</summary>
    public void call<TArg>(World world, TArg arg, Action<T, TArg> action)
    {
        if (items.Count == 0) return;
        depth++;
        for (var i = 0; i < items.Count; i++)
        {
            if (items[i] is not { } item) continue;
            try { action(item, arg); }
            catch (Exception e) { world.Log.exception(e); }
        }
        if (--depth == 0 && gaps > 0) close();
    }

    void close()
    {
        var to = 0;
        for (var i = 0; i < items.Count; i++)
        {
            if (items[i] is not { } item) continue;
            items[to] = item;
            places[item] = to++;
        }
        items.RemoveRange(to, items.Count - to);
        gaps = 0;
    }
}
