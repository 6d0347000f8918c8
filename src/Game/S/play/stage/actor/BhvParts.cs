using ActorSpriteAnimation = Assets.S.play.stage.actor.comp.SpriteAnimation;

namespace Assets.S.play.stage.actor;

// The parts of the model. They are searched once.
public partial class Bhv
{
    readonly List<SkeletonView> dynamicSkeletonAnis = [];

    public Node Root { get; private set; } = null!;

    /// <summary>Carries the picture's own scale and offset.</summary>
    public Node Model { get; private set; } = null!;

    /// <summary>Carries the sway of the idle actor.</summary>
    public Node Skeleton { get; private set; } = null!;

    public Animator? RootAniCtrl { get; private set; }

    public Animator? SkeletonAniCtrl { get; private set; }

    public List<ActorSpriteAnimation> SprAnis { get; } = [];

    public ActorSpriteAnimation? FirstSprAni => SprAnis.Count > 0 ? SprAnis[0] : null;

    public List<SkeletonView> SkeletonAnis { get; } = [];

    public SkeletonView? FirstSkeletonAni => SkeletonAnis.Count > 0 ? SkeletonAnis[0] : null;

    public List<ParticleView> Particles { get; } = [];

    public ParticleView? FirstParticle => Particles.Count > 0 ? Particles[0] : null;

    /// <summary>Stands for all in questions of sorting.</summary>
    public ISorted? FirstRenderer => FirstSprAni?.SprRenderer ?? FirstSkeletonAni ?? (ISorted?)FirstParticle;

    /// <summary>Set, it holds for the whole model.</summary>
    public SortingLayer? SortingLayerName
    {
        get => FirstRenderer?.Layer;
        set
        {
            if (value is not { } layer) return;
            foreach (var renderer in renderers()) renderer.Layer = layer;
        }
    }

    /// <summary>Set, it holds for the whole model.</summary>
    public int SortingOrder
    {
        get => FirstRenderer?.Order ?? 0;
        set { foreach (var renderer in renderers()) renderer.Order = value; }
    }

    public int SortingOrderMin => renderers().Select(r => r.Order).DefaultIfEmpty(int.MaxValue).Min();

    public int SortingOrderMax => renderers().Select(r => r.Order).DefaultIfEmpty(int.MinValue).Max();

    public void playParticles()
    {
        foreach (var particles in Particles) particles.play();
    }

    public void stopParticles()
    {
        foreach (var particles in Particles) particles.stop();
    }

    /// <summary>Adds a figure until the next <see cref="recycle"/>; false without one.</summary>
    public bool addDynamicSkeletonAni(SkeletonData? data, Vector2 scale, Vector2 position, string name)
    {
        if (data == null) return false;
        var figure = new SkeletonView(data) { Name = name, LocalScale = scale, LocalPosition = new(position, 0) };
        if (FirstRenderer is { } first) (figure.Layer, figure.Order) = (first.Layer, first.Order);
        Skeleton.addChild(figure);
        dynamicSkeletonAnis.Add(figure);
        SkeletonAnis.Add(figure);
        Obj.aniSpeed.pushSpineSpeed();
        return true;
    }

    void findParts()
    {
        Root = part(Node, "root");
        Model = part(Root, "model");
        Skeleton = part(Model, "skeleton");
        RootAniCtrl = Root.get<Animator>();
        SkeletonAniCtrl = Skeleton.get<Animator>();
        Model.findAll(SprAnis, includeInactive: true);
        Model.findAll(SkeletonAnis, includeInactive: true);
        Model.findAll(Particles, includeInactive: true);
    }

    static Node part(Node above, string name) =>
        above.child(name) ?? throw new InvalidOperationException($"An actor's template lacks '{name}' below '{above.Name}'.");

    void removeDynamicSkeletonAnis()
    {
        foreach (var figure in dynamicSkeletonAnis)
        {
            SkeletonAnis.Remove(figure);
            figure.destroy();
        }
        dynamicSkeletonAnis.Clear();
    }

    IEnumerable<ISorted> renderers()
    {
        foreach (var ani in SprAnis) yield return ani.SprRenderer;
        foreach (var figure in SkeletonAnis) yield return figure;
        foreach (var particles in Particles) yield return particles;
    }
}
