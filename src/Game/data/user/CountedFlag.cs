namespace Assets.data.user;

/// <summary>On for its own sake or because some children are on, so that a pass skips branches without work.</summary>
public sealed class CountedFlag(bool defval)
{
    bool own = defval;
    int count;
    Action<bool>? changed;

    public bool isOn => own || count > 0;

    public void setOnChanged(Action<bool>? callback) => changed = callback;

    public void setOwn(bool value)
    {
        var was = isOn;
        own = value;
        report(was);
    }

    /// <summary>Counts one child in or out.</summary>
    public void applyChild(bool on)
    {
        var was = isOn;
        count = Math.Max(0, count + (on ? 1 : -1));
        report(was);
    }

    void report(bool was)
    {
        if (isOn != was) changed?.Invoke(isOn);
    }
}
