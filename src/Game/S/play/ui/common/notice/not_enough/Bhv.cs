namespace Assets.S.play.ui.common.notice.not_enough;

/// <summary>The purse holds too little of something, and the shop has more.</summary>
public sealed class Bhv : NoticeItem
{
    internal Bhv(Caption words, Caption help, Action<ShopWin> showPage)
    {
        NoticeCard.line(words, help, out _, out var button).add(this);
        (Add, ShowPage) = (button, showPage);
    }

    public Button Add { get; }

    /// <summary>Turns the shop to the page that sells it.</summary>
    public Action<ShopWin> ShowPage { get; }

    protected override void onCreate()
    {
        base.onCreate();
        Add.onClick(() =>
        {
            ShowPage(PlayBhv.LiveUI.Popup.reset(true).popupShopWin());
            close();
        });
    }
}
