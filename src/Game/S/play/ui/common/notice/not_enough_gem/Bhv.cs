namespace Assets.S.play.ui.common.notice.not_enough_gem;

/// <summary>The purse holds too few gems, and the shop has more.</summary>
public sealed class Bhv : NoticeItem
{
    public required Button AddGem { get; init; }

    internal static Bhv layout()
    {
        var card = NoticeCard.line(("ui.notice", 111, ""), ("ui.notice", 112, ""), out _, out var button);
        return card.add(new Bhv { AddGem = button });
    }

    protected override void onCreate()
    {
        base.onCreate();
        AddGem.onClick(() =>
        {
            PlayBhv.UIBhv!.Popup.reset(true).popupShopWin().pageGem();
            close();
        });
    }
}
