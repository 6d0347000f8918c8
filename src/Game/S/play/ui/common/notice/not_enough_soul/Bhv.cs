namespace Assets.S.play.ui.common.notice.not_enough_soul;

/// <summary>The purse holds too few souls, and the shop has more.</summary>
public sealed class Bhv : NoticeItem
{
    public required Button AddSoul { get; init; }

    internal static Bhv layout()
    {
        var card = NoticeCard.line(("ui.notice", 121, ""), ("ui.notice", 122, ""), out _, out var button);
        return card.add(new Bhv { AddSoul = button });
    }

    protected override void onCreate()
    {
        base.onCreate();
        AddSoul.onClick(() =>
        {
            PlayBhv.UIBhv!.Popup.reset(true).popupShopWin().pageSoul(true);
            close();
        });
    }
}
