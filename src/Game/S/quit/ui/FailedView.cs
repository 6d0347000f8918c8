using Assets.data.table;

namespace Assets.S.quit.ui;

/// <summary>Tells what went wrong and lets the player try again or quit without it.</summary>
public sealed class FailedView : UiBhv
{
    public required Label Message { get; init; }

    public required FormatLabel Code { get; init; }

    public required Button Retry { get; init; }

    public required Button JustQuit { get; init; }

    public FailedView message(string text)
    {
        Message.Text = text;
        return this;
    }

    /// <summary>A numbered error of the log.</summary>
    public FailedView messageError(int id) => message(GameTableRegistry.Inst.textRegistry.t220.getText(id) ?? "");

    /// <summary>Where it happened, and the code that it ended with.</summary>
    public FailedView errorCode(string source, int code)
    {
        Code.assignFree("x", source);
        Code.assignFree("c", code.ToString());
        Code.updateUI();
        return this;
    }

    public FailedView retry(Action action)
    {
        Retry.onClick(action);
        return this;
    }

    protected override void onCreate() => JustQuit.onClick(() => quit.Bhv.StateMch!.change(QuitId.exit));

    protected override void onReset() => Retry.onClick(null);
}
