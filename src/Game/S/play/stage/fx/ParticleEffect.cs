namespace Assets.S.play.stage.fx;

/// <summary>An effect of particles. Slow motion holds them too.</summary>
public sealed class ParticleEffect : EffectEntity
{
    readonly List<ParticleView> systems = [];

    /// <summary>Particles have colours of their own.</summary>
    public override void setColor(Color color) { }

    public override void setSortingLayer(SortingLayer layer)
    {
        foreach (var system in systems) system.Layer = layer;
    }

    public override void setSortingOrder(int order)
    {
        foreach (var system in systems) system.Order = order;
    }

    /// <summary>Turns the shower by degrees, where its template has an axis.</summary>
    public ParticleEffect setAxisRotation(float angle)
    {
        if (liveObject.child("Axis") is { } axis) axis.Angle = angle;
        return this;
    }

    protected override bool isAniFinished
    {
        get
        {
            foreach (var system in systems)
                if (system.IsPlaying) return false;
            return true;
        }
    }

    protected override void onBuilt()
    {
        base.onBuilt();
        systems.Clear();
        liveObject.findAll(systems, includeInactive: true);
    }

    protected override void onShow()
    {
        foreach (var system in systems) system.play();
        followTime();
    }

    protected override void onUpdate(float dt) => followTime();

    protected override void onReset()
    {
        foreach (var system in systems)
        {
            system.stop();
            system.SimulationSpeed = 1;
        }
        setAxisRotation(0);
        setSortingLayer(SortingLayer.StageFx);
        setSortingOrder(0);
    }

    void followTime()
    {
        var speed = PlayBhv.Current.timeScale.product;
        foreach (var system in systems) system.SimulationSpeed = speed;
    }
}

/// <summary>Hands out effects of particles by the name of their template.</summary>
public sealed class ParticleFx : IEntityPool
{
    readonly OrderedDictionary<string, EntityPool<ParticleEffect>> pools = [];

    /// <summary>Hidden until it is shown; none for a name without a template.</summary>
    public ParticleEffect? play(string name)
    {
        if (!pools.ContainsKey(name) && !preload(name, 2, true)) return null;
        var effect = pools[name].get();
        effect?.reset();
        return effect;
    }

    /// <summary>Makes so many ready; those that were there end.</summary>
    public bool preload(string name, int count, bool extendable)
    {
        if (pools.TryGetValue(name, out var pool))
        {
            pool.reserve(count);
            return true;
        }
        if (World.Current.Resources.template("play/particle_fx/" + name) is not { } template) return false;
        pools.Add(name, new(count, extendable, name, template));
        return true;
    }

    public bool unload(string name)
    {
        if (!pools.Remove(name, out var pool)) return false;
        pool.destroyAll();
        return true;
    }

    public void update(float dt)
    {
        for (var i = 0; i < pools.Count; i++) pools.GetAt(i).Value.update(dt);
    }

    public void finishAll()
    {
        for (var i = 0; i < pools.Count; i++) pools.GetAt(i).Value.finishAll();
    }
}
