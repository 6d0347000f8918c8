namespace Assets.S.play.ui.common.notice;

/// <summary>The purse holds too little of something, and the shop has more.</summary>
public abstract class ShortageBhv : NoticeItem
{
    protected ShortageBhv(Caption words, Caption help)
    {
        NoticeCard.line(words, help, out _, out var button).add(this);
        Add = button;
    }

    protected Button Add { get; }

    /// <summary>Turns to the page that sells it.</summary>
    protected abstract void showPage(ShopWin shop);

    protected override void onCreate()
    {
        base.onCreate();
        Add.onClick(() =>
        {
            showPage(PlayBhv.LiveUI.Popup.reset(true).popupShopWin());
            close();
        });
    }
}
