namespace Assets.S.play.ui.common.notice.not_enough;

/// <summary>The purse holds too little of something, and the shop has more.</summary>
public sealed class Bhv : NoticeItem
{
    public required Button Add { get; init; }

    /// <summary>Turns the shop to the page that sells it.</summary>
    public required Action<ShopWin> ShowPage { get; init; }

    internal static Bhv layout(Caption words, Caption help, Action<ShopWin> showPage)
    {
        var card = NoticeCard.line(words, help, out _, out var button);
        return card.add(new Bhv { Add = button, ShowPage = showPage });
    }

    protected override void onCreate()
    {
        base.onCreate();
        Add.onClick(() =>
        {
            ShowPage(PlayBhv.UIBhv!.Popup.reset(true).popupShopWin());
            close();
        });
    }
}
