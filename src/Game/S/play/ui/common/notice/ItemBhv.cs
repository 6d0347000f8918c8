using Assets.G.gui.sound;
using Assets.Lib.sound;

namespace Assets.S.play.ui.common.notice;

/// <summary>Base of the notices. The container shows one at a time and hides it.</summary>
public abstract class ItemBhv : UiBhv
{
    internal Action? closeAction;

    /// <summary>What closes the notice when it is tapped. Without one in the layout it is found by its name.</summary>
    public Node? Close { get; set; }

    public Widget Face => (Widget)Node;

    public void close()
    {
        onClosing();
        closeAction?.Invoke();
    }

    /// <summary>Replaces what closing does.</summary>
    public ItemBhv onClose(Action action)
    {
        closeAction = action;
        return this;
    }

    protected override void onCreate()
    {
        Close ??= Node.child("Close");
        if (Close != null) Close.touches().Tapped += onCloseClicked;
    }

    protected override void onShown() => SoundManager.Inst.playUi((int)UISoundID.but_003);

    protected virtual void onCloseClicked() => close();

    protected virtual void onClosing() { }
}
