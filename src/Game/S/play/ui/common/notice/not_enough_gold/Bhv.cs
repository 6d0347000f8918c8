namespace Assets.S.play.ui.common.notice.not_enough_gold;

/// <summary>The purse holds too little gold, and the shop has more.</summary>
public sealed class Bhv : NoticeItem
{
    public required Button AddGold { get; init; }

    internal static Bhv layout()
    {
        var card = NoticeCard.line(("ui.notice", 101, ""), ("ui.notice", 102, ""), out _, out var button);
        return card.add(new Bhv { AddGold = button });
    }

    protected override void onCreate()
    {
        base.onCreate();
        AddGold.onClick(() =>
        {
            PlayBhv.UIBhv!.Popup.reset(true).popupShopWin().pageGold(true);
            close();
        });
    }
}
