namespace Assets.G.ui;

/// <summary>Base of the system's dialogs, their pages and elements.</summary>
public abstract class Bhv : UiBhv
{
    /// <summary>For a key that opens the dialog and closes it again.</summary>
    internal void toggle() => visible(!isShown);
}
