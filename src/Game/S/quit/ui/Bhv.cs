namespace Assets.S.quit.ui;

/// <summary>The screens of the quit scene.</summary>
public sealed class Bhv : FlowScreens
{
    internal const string texts = "ui.quit";

    internal Bhv() : base(texts, "exit") => new Canvas
    {
        Children = [Processing, Failed = new(), ReportButton, ConsoleButton],
    }.add(this);

    public FailedView Failed { get; }

    /// <summary>Hides everything.</summary>
    public Bhv reset()
    {
        Processing.hide();
        Failed.hide();
        return this.consoleButton(false).reportButton(false, null);
    }

    public FailedView showFailed(bool reset) => show(Failed, reset);
}
