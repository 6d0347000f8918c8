namespace Assets.S.quit.ui.processing;

/// <summary>Tells how far saving is. A long wait can be cancelled.</summary>
public sealed class Bhv : ProcessingView
{
    const int cancelText = 101;

    internal Bhv() : base(ui.Bhv.texts, "exit") { }

    public Node ExitIcon => EndIcon;

    public Button Cancel => Button;

    public Bhv exitIcon(bool on)
    {
        ExitIcon.Active = on;
        return this;
    }

    public Bhv cancel(Action action)
    {
        button(cancelText, action);
        return this;
    }
}
