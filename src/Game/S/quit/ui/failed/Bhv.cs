using Assets.data.table;
using static Assets.S.quit.ui.Bhv;

namespace Assets.S.quit.ui.failed;

/// <summary>Tells what went wrong and lets the player try again or quit without it.</summary>
public sealed class Bhv : UiBhv
{
    internal Bhv() =>
        FlowButtons.page(new(184, 50, 432, 208), (texts, 20001, "Not saved"),
            Message = FlowButtons.message("", new(32, 44, 368, 60), 15),
            Code = Style.text("{x} {c}", 400, 116, 10, Ink.Soft, TextAlign.Right, 200).format(),
            JustQuit = Style.button(Card.vermilion, (texts, 20002, "Quit anyway"), new(32, 136, 176, 44), 16),
            Retry = Style.button(Card.moss, (texts, 30001, "Try again"), new(224, 136, 176, 44), 16)).add(this);

    public Label Message { get; }

    public FormatLabel Code { get; }

    public Button Retry { get; }

    public Button JustQuit { get; }

    public Bhv message(string text)
    {
        Message.Text = text;
        return this;
    }

    /// <summary>A numbered error of the log.</summary>
    public Bhv messageError(int id) => message(GameTableRegistry.Inst.textRegistry.t220.getText(id) ?? "");

    /// <summary>Where it happened, and the code that it ended with.</summary>
    public Bhv errorCode(string source, int code)
    {
        Code.assignFree("x", source);
        Code.assignFree("c", code.ToString());
        Code.updateUI();
        return this;
    }

    public Bhv retry(Action action)
    {
        Retry.onClick(action);
        return this;
    }

    protected override void onCreate() => JustQuit.onClick(() => quit.Bhv.StateMch!.change(QuitId.exit));

    protected override void onReset() => Retry.onClick(null);
}
