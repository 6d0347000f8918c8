using Assets.Lib.jobs;

namespace Assets.Framework.ui;

public enum CtrlState { idle, showing, hidden }

/// <summary>
/// Base of every window, page and element. Its object's active flag is its visibility: showing it refreshes
/// the content, hiding it stops its jobs.
/// </summary>
public abstract class Bhv : Component, IAwake, IBegin, IEnable, IDisable, IFrame, IFixedStep, IDestroy
{
    Worker? ownWorker;
    internal bool updateOnFrame;
    internal float updateInterval;
    float updateCountdown;

    public event Action? eventShow;

    public event Action? eventHide;

    /// <summary>Hears of the object that ended.</summary>
    public event Action<Node>? eventDestroy;

    public override Phase Phase => Phase.Ui;

    /// <summary>What the last <see cref="show"/> or effective <see cref="hide"/> asked for.</summary>
    public CtrlState ctrlState { get; private set; }

    public bool isCtrlStateIdle => ctrlState == CtrlState.idle;

    public bool isCtrlStateShowing => ctrlState == CtrlState.showing;

    public bool isCtrlStateHidden => ctrlState == CtrlState.hidden;

    public bool isAwaken { get; private set; }

    /// <summary>The object and all its parents are active.</summary>
    public bool isShown => Node is { ActiveInHierarchy: true };

    /// <summary>Runs jobs in real time for as long as the object is shown.</summary>
    public Worker worker => ownWorker ??= new();

    protected virtual bool canShow => true;

    /// <summary>True only when this call made the object active.</summary>
    public bool show()
    {
        if (!canShow) return false;
        ctrlState = CtrlState.showing;
        if (Node.Active) return false;
        Node.Active = true;
        return true;
    }

    public void hide()
    {
        if (!Node.Active) return;
        ctrlState = CtrlState.hidden;
        Node.Active = false;
    }

    public bool reshow()
    {
        hide();
        return show();
    }

    public void visible(bool wanted)
    {
        // One that isn't seen yet, because its parent isn't, must not appear with it.
        if (!wanted) hide();
        else if (!isShown) show();
    }

    /// <summary>Brings what is seen up to date with the data.</summary>
    public virtual void updateUI() { }

    /// <summary>Refreshes this object and every one below it.</summary>
    public void updateUIRecursively(bool includeInactive)
    {
        var all = new List<Bhv>();
        Node.findAll(all, includeInactive);
        foreach (var each in all) each.updateUI();
    }

    /// <summary>Stops the jobs and puts the object back to its beginning.</summary>
    public void reset()
    {
        ownWorker?.clear();
        onReset();
    }

    protected virtual void onCreate() { }

    protected virtual void onBegin() { }

    protected virtual void onShown() { }

    protected virtual void onHidden() { }

    protected virtual void onReset() { }

    protected virtual void onFrame(float dt) { }

    protected virtual void onFixedStep(float dt) { }

    protected virtual void onRelease() { }

    void IAwake.awake()
    {
        isAwaken = true;
        onCreate();
    }

    void IBegin.begin() => onBegin();

    public virtual void enable()
    {
        eventShow?.Invoke();
        onShown();
        updateUI();
    }

    public virtual void disable()
    {
        eventHide?.Invoke();
        onHidden();
        reset();
    }

    void IFrame.frame(float dt)
    {
        if (updateOnFrame)
        {
            if (updateInterval > 0) updateCountdown -= dt;
            if (updateInterval <= 0 || updateCountdown <= 0)
            {
                updateUI();
                updateCountdown = updateInterval;
            }
        }
        onFrame(dt);
    }

    void IFixedStep.fixedStep(float dt)
    {
        ownWorker?.update(dt);
        onFixedStep(dt);
    }

    void IDestroy.destroyed()
    {
        onRelease();
        eventDestroy?.Invoke(Node);
    }
}

/// <summary>Settings that answer the object, so that the chain keeps its class.</summary>
public static class BhvChain
{
    /// <summary>Refreshes the content by itself: every frame, or every so many real seconds.</summary>
    public static T updateUIOnUpdate<T>(this T ui, bool enable, float interval = 0) where T : Bhv
    {
        ui.updateOnFrame = enable;
        ui.updateInterval = interval;
        return ui;
    }

    /// <summary>Listens beside all who did so before.</summary>
    public static T onShow<T>(this T ui, Action callback) where T : Bhv
    {
        ui.eventShow += callback;
        return ui;
    }

    /// <summary>Listens beside all who did so before.</summary>
    public static T onHide<T>(this T ui, Action callback) where T : Bhv
    {
        ui.eventHide += callback;
        return ui;
    }
}
