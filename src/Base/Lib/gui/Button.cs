namespace Assets.Lib.gui;

/// <summary>
/// Makes an object a button: callbacks set in a chain, a guard time after it appears, and a second action for a
/// quick second tap.
/// </summary>
public class Button : Component, IAwake, IEnable, IFrame, ITap, IPress, IDestroy
{
    /// <summary>A second tap within this time counts as a double tap, in seconds.</summary>
    const float DoubleTapTime = 0.5f;

    internal Action? click;
    internal Action? doubleClick;
    internal Action<bool>? pressed;
    bool isEnabled;
    float safeTimeLeft;
    float doubleTapLeft;
    HitShape? shape;

    public override Phase Phase => Phase.Widget;

    /// <summary>For how many seconds after it appears the button ignores the player.</summary>
    public float SafeTime { get; set; }

    /// <summary>Switches the looks of the button, not its taps.</summary>
    public bool Enable
    {
        get => isEnabled;
        set
        {
            if (isEnabled == value) return;
            isEnabled = value;
            if (get<ButtonScale>() is { } scale) scale.Enabled = value;
            if (Node is Widget widget) widget.Enabled = value;
        }
    }

    public bool isPressed => World.Current.Touch.isPressed(Node);

    public HitShape hitShape => shape ??= get<HitShape>() ?? Node.add(new HitShape());

    public virtual void awake() => _ = hitShape;

    public virtual void enable() => safeTimeLeft = SafeTime;

    public virtual void frame(float dt)
    {
        safeTimeLeft = Math.Max(0, safeTimeLeft - dt);
        doubleTapLeft = Math.Max(0, doubleTapLeft - dt);
    }

    public virtual void tap()
    {
        if (safeTimeLeft > 0) return;
        if (doubleTapLeft > 0 && doubleClick != null)
        {
            doubleClick();
            return;
        }
        click?.Invoke();
        if (doubleClick != null) doubleTapLeft = DoubleTapTime;
    }

    public virtual void press(bool down)
    {
        if (safeTimeLeft <= 0) pressed?.Invoke(down);
    }

    public virtual void destroyed() => shape = null;
}

/// <summary>Callbacks of a button. Each replaces the one before and answers the button.</summary>
public static class ButtonChain
{
    public static T onClick<T>(this T button, Action? callback) where T : Button
    {
        button.click = callback;
        return button;
    }

    /// <summary>Runs in place of the click when a tap follows another one quickly.</summary>
    public static T onDoubleClick<T>(this T button, Action? callback) where T : Button
    {
        button.doubleClick = callback;
        return button;
    }

    /// <summary>Hears true when the button goes down and false when it is released.</summary>
    public static T onPress<T>(this T button, Action<bool>? callback) where T : Button
    {
        button.pressed = callback;
        return button;
    }
}
