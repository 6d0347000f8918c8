namespace Assets.G.ui.system.yes_or_no;

/// <summary>What one answer of a dialog does.</summary>
public sealed class Answer(bool hidesByDefault)
{
    internal Action? callback;
    internal Action<Bhv>? dialogCallback;
    internal bool? hides;

    internal void reset() => (callback, dialogCallback, hides) = (null, null, null);

    internal void give(Bhv dialog)
    {
        callback?.Invoke();
        dialogCallback?.Invoke(dialog);
        if (hides ?? hidesByDefault) dialog.hide();
    }
}
