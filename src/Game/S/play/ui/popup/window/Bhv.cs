namespace Assets.S.play.ui.popup.window;

/// <summary>Base of the play scene's windows. The red seal closes one, and whoever opened it can hear of that.</summary>
public abstract class Bhv : PopupWindowBhv
{
    internal Action? closeCallback;

    /// <summary>What closes the window when it is tapped. Without one in the layout it is found by its name.</summary>
    public Node? Close { get; set; }

    /// <summary>Holds the window's contents and plays its motions.</summary>
    public Node Con => field ??= Node.child("Con")!;

    public Animator conAni => field ??= Con.get<Animator>()!;

    /// <summary>None while the window is shown alone.</summary>
    protected PlayPopup? popup => Node.findAbove<PlayPopup>();

    /// <summary>Does nothing to a window that isn't open, lest it closes another one.</summary>
    public void close()
    {
        if (!isShown) return;
        // Closing hides the window, and hiding it may forget who wanted to hear.
        var callback = closeCallback;
        onClosing();
        callback?.Invoke();
    }

    protected override void onCreate()
    {
        Close ??= Node.child("Close") ?? Node.child("Con/Close");
        if (Close != null) Close.touches().Tapped += onCloseClicked;
    }

    protected virtual void onCloseClicked() => close();

    /// <summary>Windows hide themselves here, with <see cref="closeAll"/> or <see cref="stepBack"/>.</summary>
    protected virtual void onClosing() { }

    /// <summary>Takes down every open window. For windows that the player opens from the play screen.</summary>
    protected void closeAll()
    {
        if (popup is { } ctrl) ctrl.reset(true);
        else hide();
    }

    /// <summary>Goes back to the window below. For windows that lie on a layer of their own.</summary>
    protected void stepBack()
    {
        if (popup is { } ctrl) ctrl.prevLayer();
        else hide();
    }
}

public static class BhvChain
{
    /// <summary>Runs after the window was closed, in place of the last callback.</summary>
    public static T onClose<T>(this T window, Action? callback) where T : Bhv
    {
        window.closeCallback = callback;
        return window;
    }
}
