using Assets.Lib.text;

namespace Assets.S.play.ui.popup;

/// <summary>Base of the tutorial's windows. They have no seal: a button confirms them, and whoever opened them closes them.</summary>
public abstract class TutorialWindow<T> : PlayWindow where T : TutorialWindow<T>
{
    protected const string table = "ui.tutorial";

    Action? confirmCallback;

    public abstract Button Confirm { get; }

    public Label ConfirmText => field ??= Confirm.Node.find<Label>(includeInactive: true)!;

    public T confirmText(int textId) => confirmText(lookupText(textId));

    public T confirmText(string text) => write(ConfirmText, text);

    /// <summary>Runs before the callback of the window's closing, in place of the last one.</summary>
    public T onConfirmClicked(Action? callback)
    {
        confirmCallback = callback;
        return (T)this;
    }

    protected static string lookupText(int id) => TextTableHook.Inst.lookup(table, id) ?? "";

    protected T write(Label label, string text)
    {
        label.format().showText(text);
        return (T)this;
    }

    protected override void onCreate()
    {
        base.onCreate();
        Confirm.onClick(onConfirmed);
    }

    protected override void onShown() => conAni.play("show");

    protected override void onReset() => closeCallback = confirmCallback = null;

    void onConfirmed()
    {
        confirmCallback?.Invoke();
        close();
    }
}
