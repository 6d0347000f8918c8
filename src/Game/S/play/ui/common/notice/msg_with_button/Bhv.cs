using Assets.Lib.text;

namespace Assets.S.play.ui.common.notice.msg_with_button;

/// <summary>A line of text with a button. The button doesn't close the notice; what it does may.</summary>
public sealed class Bhv : MsgNotice
{
    Action? buttonAction;
    Action<Bhv>? buttonItemAction;

    internal Bhv() : base(NoticeCard.line("", "", out var title, out var button), title)
    {
        Button = button;
        ButtonLabel = button.Node.find<Label>()!;
    }

    public Button Button { get; }

    public Label ButtonLabel { get; }

    /// <summary>A row of the notices' texts.</summary>
    public Bhv buttonLabel(int textId) => buttonLabel("ui.notice", textId);

    public Bhv buttonLabel(string table, int textId) => buttonLabel(TextTableHook.Inst.lookup(table, textId) ?? "");

    public Bhv buttonLabel(string text)
    {
        ButtonLabel.Text = text;
        return this;
    }

    public Bhv onButtonClicked(Action action)
    {
        buttonAction = action;
        return this;
    }

    public Bhv onButtonClicked(Action<Bhv> action)
    {
        buttonItemAction = action;
        return this;
    }

    protected override void onCreate()
    {
        base.onCreate();
        Button.onClick(() =>
        {
            buttonAction?.Invoke();
            buttonItemAction?.Invoke(this);
        });
    }

    protected override void onReset()
    {
        base.onReset();
        (buttonAction, buttonItemAction) = (null, null);
    }
}
