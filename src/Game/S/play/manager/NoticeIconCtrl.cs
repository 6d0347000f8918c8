using Assets.game.core;

namespace Assets.S.play.manager;

/// <summary>Keeps the badges of the menu and of open windows.</summary>
public sealed class NoticeIconCtrl : Job
{
    public void refreshNoticeIcons() { }
}
