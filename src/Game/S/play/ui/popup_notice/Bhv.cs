using Assets.game.core;
using Assets.S.play.ui.common.notice;

namespace Assets.S.play.ui.popup_notice;

/// <summary>Notices lie over all open windows, where the player wants to have them.</summary>
public sealed class Bhv : UiBhv
{
    /// <summary>Windows hide the menu, so a line lies at their lower edge. The card of new things is as large as the archer and hangs over him.</summary>
    const float underWindow = -102, overArcher = 119;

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

    public Vector2 RightBottom { get; init; } = new(392, -135);

    /// <summary>Comes to lie over the windows that are open now.</summary>
    public void updateDepth() => ((Panel)Node).Depth = PlayBhv.LiveUI.Popup.CurrentDepth - 1;

    public void updateLayout()
    {
        var position = GameOptions.Inst.noticePosition;
        var place = position is < NoticePosition.bottom_left or > NoticePosition.top_right
            ? default
            : new Vector2(((int)position % 3) switch { 0 => LeftTop.X, 1 => Center.X, _ => RightBottom.X }, position < NoticePosition.top_left ? RightBottom.Y : LeftTop.Y);
        Layout.LocalPosition = new(place, Layout.LocalPosition.Z);
        Node.Y = place.Y >= 0 ? 0
            : PlayBhv.isWindowOpen ? underWindow
            : place.X < 0 && Con.Unlock.Node.Active ? overArcher
            : 0;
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
        if (!Con.isShown) hide();
    }

    void onPositionChanged(NoticePosition position) => updateLayout();
}
