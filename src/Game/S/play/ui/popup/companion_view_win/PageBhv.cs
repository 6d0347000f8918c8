using Assets.game.user.companion;

namespace Assets.S.play.ui.popup.companion_view_win;

/// <summary>A page about the window's companion. While it is hidden it stays as it is and catches up when it is shown.</summary>
public abstract class PageBhv : UiBhv
{
    bool isPending;

    public CompanionViewWin ViewWin => field ??= Node.findAbove<CompanionViewWin>()!;

    public Companion? CompanionObj => ViewWin.CompanionObj;

    /// <summary>The window shows another companion.</summary>
    public void onChangeTarget() => isPending = !tryApply();

    /// <summary>Builds the page for the companion; false when that must wait.</summary>
    protected abstract bool applyTarget();

    protected override void onShown()
    {
        if (isPending) isPending = !tryApply();
    }

    bool tryApply() => isShown && ViewWin.isShown && CompanionObj != null && applyTarget();
}
