using Assets.Lib.jobs;

namespace Assets.Framework.scene;

/// <summary>
/// The one object that runs a scene. It drives four workers, of which the plain ones keep real time while the
/// others follow the scene's own time scale.
/// </summary>
public abstract class Bhv<TSelf, TGlobal> : Component,
    IAwake, IEnable, IBegin, IFixedStep, IFrame, ILateFrame, IAppPause, IAppQuit, IDestroy
    where TSelf : Bhv<TSelf, TGlobal>
    where TGlobal : GlobalObjBase, new()
{
    static readonly WorldValue<TSelf?> instance = new();

    ContextBag? context;
    FactorSet? scale;

    /// <summary>The live scene object of this class, or none.</summary>
    public static TSelf? Inst
    {
        get
        {
            var found = instance.Value ??= World.Current.Scenes.find<TSelf>();
            if (found is { isDestroyed: true }) found = instance.Value = null;
            return found;
        }
    }

    /// <summary>As <see cref="Inst"/>, for everything that only runs within the scene.</summary>
    public static TSelf Current => Inst ?? throw new InvalidOperationException($"The scene of {typeof(TSelf).Namespace} isn't there.");

    public override Phase Phase => Phase.Scene;

    public Worker Worker { get; } = new();

    public Worker SystemWorker { get; } = new();

    /// <summary>Moves on after the scene's own step.</summary>
    public Worker LateWorker { get; } = new();

    public Worker LateSystemWorker { get; } = new();

    /// <summary>Values that pieces of the scene hand to each other; gone with the scene.</summary>
    public ContextBag Context => context ??= new();

    public FactorSet timeScale => scale ??= new();

    public TGlobal GlobalObj => GlobalObjHolder<TGlobal>.Inst.obj;

    public bool isDestroyed { get; private set; }

    public float deltaTime => deltaTimeUnscaled * timeScale.product;

    public float deltaTimeUnscaled => World.Current.Time.FrameTime;

    public float fixedDeltaTime => fixedDeltaTimeUnscaled * timeScale.product;

    public float fixedDeltaTimeUnscaled => GameTime.FixedStep;

    public void startWork(WorkItem job) => Worker.startJob(job);

    public void startSystemWork(WorkItem job) => SystemWorker.startJob(job);

    public void startLateWork(WorkItem job) => LateWorker.startJob(job);

    public void startLateSystemWork(WorkItem job) => LateSystemWorker.startJob(job);

    /// <summary>Multiplies the scene's speed for some seconds of real time; 0 seconds last until the scene ends.</summary>
    public void timeScaleJob(float factor, float seconds) => startSystemWork(new TimeScaleJob(timeScale, factor, seconds));

    protected abstract void onCreate();

    protected virtual void onBegin() { }

    protected abstract void onRelease();

    protected abstract void onFrame();

    /// <summary>Every fixed step, with its length in the scene's own time.</summary>
    protected virtual void onFixedStep(float dt) { }

    protected virtual void onLateFrame() { }

    protected virtual void onPause() { }

    protected virtual void onResume() { }

    protected virtual void onQuit() { }

    void IAwake.awake()
    {
        GlobalObjHolder<TGlobal>.Inst.sceneCreated();
        onCreate();
    }

    void IEnable.enable() => World.Current.Log.info("scene enabled");

    void IBegin.begin() => onBegin();

    void IFrame.frame(float dt) => onFrame();

    void IFixedStep.fixedStep(float dt)
    {
        // The scaled step is read anew each time: a factor that one call adds counts for the next.
        Worker.update(fixedDeltaTime);
        SystemWorker.update(fixedDeltaTimeUnscaled);
        onFixedStep(fixedDeltaTime);
        LateWorker.update(fixedDeltaTime);
        LateSystemWorker.update(fixedDeltaTimeUnscaled);
    }

    void ILateFrame.lateFrame(float dt)
    {
        Worker.lateTick();
        SystemWorker.lateTick();
        onLateFrame();
        LateWorker.lateTick();
        LateSystemWorker.lateTick();
    }

    void IAppPause.appPaused(bool paused)
    {
        if (paused) onPause();
        else onResume();
    }

    void IAppQuit.appQuit() => onQuit();

    void IDestroy.destroyed()
    {
        isDestroyed = true;
        GlobalObjHolder<TGlobal>.Inst.sceneReleased();
        onRelease();
        context = null;
        Worker.clear();
        SystemWorker.clear();
        scale?.clear();
        instance.Value = null;
    }
}
