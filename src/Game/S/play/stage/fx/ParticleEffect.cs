namespace Assets.S.play.stage.fx;

/// <summary>An effect of particles. Slow motion holds them too.</summary>
public sealed class ParticleEffect : EffectEntity
{
    particle_fx.Bhv particles => (particle_fx.Bhv)view;

    /// <summary>Turns the shower by degrees.</summary>
    public ParticleEffect setAxisRotation(float angle)
    {
        particles.Axis.Angle = angle;
        return this;
    }

    protected override void onShow()
    {
        particles.play();
        onUpdate(0);
    }

    protected override void onUpdate(float dt) => particles.SimulationSpeed = PlayBhv.Current.timeScale.product;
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
