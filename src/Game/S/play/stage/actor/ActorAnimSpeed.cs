namespace Assets.S.play.stage.actor;

/// <summary>
/// Speeds of what moves by itself in an actor's picture. The animators, figures and particles run on real time, so
/// the scene's and the actor's time scale are among their factors; sprite animations are advanced in the actor's own
/// time and need only what others add.
/// </summary>
public sealed class ActorAnimSpeed : OwnedObj<ActorObj>
{
    // In skeletonAnimatorFactors, rootAnimatorFactors, boneFactors and particleFactors.
    readonly int[] sceneHandles = new int[4];
    readonly int[] actorHandles = new int[4];
    readonly FactorSet[] timed;
    readonly FactorSet? sceneScale = PlayBhv.Inst?.timeScale;

    public ActorAnimSpeed(ActorObj owner) : base(owner)
    {
        timed = [skeletonAnimatorFactors, rootAnimatorFactors, boneFactors, particleFactors];
        spriteAnimFactors.anyChange += pushSpriteAnimSpeed;
        rootAnimatorFactors.anyChange += pushRootAnimatorSpeed;
        skeletonAnimatorFactors.anyChange += pushSkeletonAnimatorSpeed;
        boneFactors.anyChange += pushSpineSpeed;
        particleFactors.anyChange += pushParticleSpeed;
        if (sceneScale != null) sceneScale.anyChange += applySceneTimeScale;
        owner.timeScale.anyChange += applyActorSpeed;
    }

    public FactorSet spriteAnimFactors { get; } = new();

    public FactorSet rootAnimatorFactors { get; } = new();

    public FactorSet skeletonAnimatorFactors { get; } = new();

    public FactorSet boneFactors { get; } = new();

    public FactorSet particleFactors { get; } = new();

    public void applySceneTimeScale() => apply(sceneHandles, sceneScale);

    public void applyActorSpeed() => apply(actorHandles, liveOwner.timeScale);

    public void resetAnimSpeed()
    {
        spriteAnimFactors.clear();
        foreach (var factors in timed) factors.clear();
        Array.Clear(sceneHandles);
        Array.Clear(actorHandles);
        applySceneTimeScale();
        applyActorSpeed();
    }

    public void detachAnimSpeed()
    {
        liveOwner.timeScale.anyChange -= applyActorSpeed;
        if (sceneScale != null) sceneScale.anyChange -= applySceneTimeScale;
    }

    /// <summary>Also after every change of the animation, because a player that starts anew has speed 1.</summary>
    public void pushSpriteAnimSpeed()
    {
        if (liveOwner.Bhv is not { } view) return;
        foreach (var ani in view.SprAnis) ani.SprAni.setSpeed(spriteAnimFactors.product);
    }

    /// <summary>Also after a figure was added.</summary>
    public void pushSpineSpeed()
    {
        if (liveOwner.Bhv is not { } view) return;
        foreach (var figure in view.SkeletonAnis) figure.TimeScale = boneFactors.product;
    }

    void pushRootAnimatorSpeed()
    {
        if (liveOwner.Bhv?.RootAniCtrl is { } animator) animator.Speed = rootAnimatorFactors.product;
    }

    void pushSkeletonAnimatorSpeed()
    {
        if (liveOwner.Bhv?.SkeletonAniCtrl is { } animator) animator.Speed = skeletonAnimatorFactors.product;
    }

    void pushParticleSpeed()
    {
        if (liveOwner.Bhv is not { } view) return;
        foreach (var particles in view.Particles) particles.SimulationSpeed = particleFactors.product;
    }

    void apply(int[] handles, FactorSet? scale)
    {
        for (var i = 0; i < timed.Length; i++) timed[i].addOrSet(ref handles[i], scale?.product ?? 1);
    }
}
