namespace Assets.Framework.gui.popup;

public enum PopupState { none, hidden, working }

/// <summary>
/// Stacks popup windows in layers and dims what lies below the top one. A window that a lower layer holds too
/// (the status bar) moves up with the top layer and goes back to its place when that closes.
/// </summary>
public abstract class CtrlBhv<T>(Panel blackout) : Component, IAwake where T : CtrlBhv<T>
{
    public const int BaseDepth = 2000;
    public const int DepthStep = 100;

    readonly List<Layer> layers = [];
    int layerCount;
    PopupState state;

    public override Phase Phase => Phase.Ui;

    /// <summary>Dims what lies below the top layer and keeps touches from it.</summary>
    public Panel Blackout => blackout;

    /// <summary>A window is open.</summary>
    public bool isWorking => state == PopupState.working;

    /// <summary>The depth that the next window gets.</summary>
    public int CurrentDepth { get; private set; } = BaseDepth;

    Layer top => layers[layerCount - 1];

    public virtual void awake() => reset(true);

    /// <summary>Shows the window in the top layer.</summary>
    public T popUpWindow(PopupWindowBhv window)
    {
        if (layerCount == 0) nextLayer();
        window.show();
        top.add(window, nextDepth());
        state = PopupState.working;
        return (T)this;
    }

    /// <summary>Opens a layer over everything that is open.</summary>
    public T nextLayer()
    {
        showBlackout(nextDepth());
        if (layerCount == layers.Count) layers.Add(new());
        layerCount++;
        return (T)this;
    }

    /// <summary>Closes the top layer; with the last one everything.</summary>
    public T prevLayer()
    {
        if (layerCount < 2) return reset(true);
        // The layer goes first: a window that hides may open the next one, or close everything.
        LayerEntry[] closed = [.. top.all];
        top.clear();
        layerCount--;
        foreach (var entry in closed)
            if (!restoreDepth(entry.window)) entry.window.hide();
        if (layerCount == 0) return (T)this;
        showBlackout(top.minDepth - DepthStep);
        CurrentDepth = top.maxDepth + DepthStep;
        return (T)this;
    }

    /// <summary>Forgets all layers; what is shown stays, unless it is to be hidden.</summary>
    public T reset(bool hideAll)
    {
        layerCount = 0;
        CurrentDepth = BaseDepth;
        foreach (var layer in layers) layer.clear();
        if (hideAll) hideAllWindows();
        return (T)this;
    }

    public void hideAllWindows()
    {
        var windows = new List<PopupWindowBhv>();
        Node.findAll(windows);
        foreach (var window in windows) window.hide();
        Blackout.Active = false;
        state = PopupState.hidden;
    }

    bool restoreDepth(PopupWindowBhv window)
    {
        for (var i = layerCount - 1; i >= 0; i--)
            if (layers[i].applyDepth(window)) return true;
        return false;
    }

    int nextDepth()
    {
        var depth = CurrentDepth;
        CurrentDepth += DepthStep;
        return depth;
    }

    void showBlackout(int depth)
    {
        Blackout.Active = true;
        Blackout.Depth = depth;
        state = PopupState.working;
    }
}
