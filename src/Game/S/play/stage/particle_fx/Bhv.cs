namespace Assets.S.play.stage.particle_fx;

/// <summary>An effect's showers of particles.</summary>
public sealed class Bhv(Node axis, ParticleView[] systems) : entity_fx.Bhv
{
    /// <summary>Turns them all.</summary>
    public Node Axis => axis;

    /// <summary>Particles have colours of their own.</summary>
    public override Color Color { set { } }

    public override SortingLayer SortingLayerName
    {
        set
        {
            foreach (var system in systems) system.Layer = value;
        }
    }

    public override int SortingOrder
    {
        set
        {
            foreach (var system in systems) system.Order = value;
        }
    }

    /// <summary>How fast time passes for them.</summary>
    public float SimulationSpeed
    {
        set
        {
            foreach (var system in systems) system.SimulationSpeed = value;
        }
    }

    public override bool isAniFinished
    {
        get
        {
            foreach (var system in systems)
                if (system.IsPlaying) return false;
            return true;
        }
    }

    public void play()
    {
        foreach (var system in systems) system.play();
    }

    public override void reset()
    {
        base.reset();
        foreach (var system in systems) system.stop();
        SimulationSpeed = 1;
        axis.Angle = 0;
    }
}
