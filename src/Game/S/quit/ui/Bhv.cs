namespace Assets.S.quit.ui;

/// <summary>The screens of the quit scene.</summary>
public sealed class Bhv : FlowScreens
{
    internal const string texts = "ui.quit";

    internal Bhv() => new Canvas
    {
        Children = [Processing = new(), Failed = new(), ReportButton, ConsoleButton],
    }.add(this);

    public processing.Bhv Processing { get; }

    public failed.Bhv Failed { get; }

    /// <summary>Hides everything.</summary>
    public Bhv reset()
    {
        Processing.hide();
        Failed.hide();
        return this.consoleButton(false).reportButton(false, null);
    }

    public processing.Bhv showProcessing(bool reset) => show(Processing, reset);

    public failed.Bhv showFailed(bool reset) => show(Failed, reset);
}
