namespace Assets.S.quit.ui;

/// <summary>The screens of the quit scene.</summary>
public sealed class Bhv : Component
{
    internal const string texts = "ui.quit";

    internal Bhv() => new Canvas
    {
        Children =
        [
            Processing = new(texts, "exit"), Failed = new(),
            ReportButton = FlowButtons.hidden(Card.teal, FlowButtons.report, new(688, 16, 96, 36)),
            ConsoleButton = new(),
        ],
    }.add(this);

    public ProcessingView Processing { get; }

    public FailedView Failed { get; }

    public Button ReportButton { get; }

    public Node ConsoleButton { get; }

    /// <summary>Hides everything.</summary>
    public Bhv reset()
    {
        Processing.hide();
        Failed.hide();
        return consoleButton(false).reportButton(false, null);
    }

    public ProcessingView showProcessing(bool reset)
    {
        if (reset) Processing.reset();
        Processing.show();
        return Processing;
    }

    public FailedView showFailed(bool reset)
    {
        if (reset) Failed.reset();
        Failed.show();
        return Failed;
    }

    public Bhv reportButton(bool on, Action? action)
    {
        ReportButton.Node.Active = on;
        ReportButton.onClick(action);
        if (on && action == null) Log.error("report button error");
        return this;
    }

    public Bhv consoleButton(bool on)
    {
        ConsoleButton.Active = on;
        return this;
    }
}
