using Assets.game.core;
using Assets.S.play.ui.common.notice;

namespace Assets.S.play.ui.popup_notice;

/// <summary>Notices lie over all open windows, where the player wants to have them.</summary>
public sealed class Bhv : UiBhv
{
    /// <summary>Notices at the lower edge leave room for what stands on the menu.</summary>
    const float overOthers = 40;

    /// <summary>An open window hides the menu, and there notices cover the least of it.</summary>
    const float overMenu = 62;

    internal Bhv()
    {
        Layout = new("Layout") { Children = [Con = new()] };
        new Panel { Name = "PopupNotice", Depth = PlayPopup.BaseDepth - 1, Children = [Layout] }.add(this);
    }

    public Node Layout { get; }

    public ConBhv Con { get; }

    /// <summary>The places of <see cref="Layout"/>: x from all three, y from the outer two.</summary>
    public Vector2 LeftTop { get; init; } = new(-392, 100);

    public Vector2 Center { get; init; }

    public Vector2 RightBottom { get; init; } = new(392, -175);

    /// <summary>A tutorial's arrows, or a message that stays until it is closed. On the left, most notices end before that one.</summary>
    bool standsOnMenu => PlayBhv.Inst?.TutorialCtrl?.currentRunner != null
        || PlayBhv.UIBhv is { Bottom.ImportantNotice.isNoticeShowing: true } && (Con.position != NoticePosition.bottom_left || Con.width > 316);

    /// <summary>Comes to lie over the windows that are open now.</summary>
    public void updateDepth() => ((Panel)Node).Depth = PlayBhv.LiveUI.Popup.CurrentDepth - 1;

    public void updateLayout()
    {
        var position = Con.position;
        var place = position is < NoticePosition.bottom_left or > NoticePosition.top_right
            ? default
            : new Vector2(((int)position % 3) switch { 0 => LeftTop.X, 1 => Center.X, _ => RightBottom.X }, position < NoticePosition.top_left ? RightBottom.Y : LeftTop.Y);
        if (position is >= NoticePosition.bottom_left and <= NoticePosition.bottom_right)
        {
            if (PlayBhv.UIBhv?.Popup.isWorking == true) place.Y -= overMenu;
            else if (standsOnMenu) place.Y += overOthers;
        }
        Layout.LocalPosition = new(place, Layout.LocalPosition.Z);
    }

    protected override void onCreate()
    {
        GameOptions.Inst.noticePositionChanged += onPositionChanged;
        updateLayout();
    }

    protected override void onRelease() => GameOptions.Inst.noticePositionChanged -= onPositionChanged;

    protected override void onShown() => updateLayout();

    protected override void onFrame(float dt)
    {
        updateLayout();
        // Who comes back is welcomed by a window; what he waited for must not vanish behind it.
        updateDepth();
        if (!Con.isShown) hide();
    }

    void onPositionChanged(NoticePosition position) => updateLayout();
}
