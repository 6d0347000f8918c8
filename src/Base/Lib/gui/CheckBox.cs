namespace Assets.Lib.gui;

/// <summary>A switch that shows one object while it is on and another while it is off.</summary>
public class CheckBox : Button
{
    readonly OptionalValue<bool> check = new(false, false);
    Action<bool>? checkedCallback;

    public Node? On { get; init; }

    public Node? Off { get; init; }

    /// <summary>The value when it appears and nobody has set one.</summary>
    public bool DefaultCheck { get; init; }

    public bool Check
    {
        get => check.active && check.value;
        set
        {
            if (check.active && check.value == value) return;
            check.active = true;
            check.value = value;
            updateCheck();
            onChanged(value);
            checkedCallback?.Invoke(value);
        }
    }

    /// <summary>Replaces the callback that hears of each new value.</summary>
    public CheckBox onCheck(Action<bool>? callback)
    {
        checkedCallback = callback;
        return this;
    }

    public void updateCheck()
    {
        if (On != null) On.Active = check.value;
        if (Off != null) Off.Active = !check.value;
    }

    public void turn() => Check = check.active ? !check.value : !DefaultCheck;

    public override void awake()
    {
        base.awake();
        if (!check.active) Check = DefaultCheck;
    }

    public override void tap()
    {
        base.tap();
        turn();
    }

    protected virtual void onChanged(bool value) { }
}
