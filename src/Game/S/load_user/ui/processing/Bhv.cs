namespace Assets.S.load_user.ui.processing;

/// <summary>Tells how far loading is, and what went wrong.</summary>
public sealed class Bhv : ProcessingView
{
    internal Bhv() : base(ui.Bhv.texts, "curse") { }

    public Node ErrorIcon => EndIcon;

    public Bhv errorIcon(bool on)
    {
        ErrorIcon.Active = on;
        return this;
    }
}
