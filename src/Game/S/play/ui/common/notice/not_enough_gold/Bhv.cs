namespace Assets.S.play.ui.common.notice.not_enough_gold;

public sealed class Bhv() : ShortageBhv(("ui.notice", 101, ""), ("ui.notice", 102, ""))
{
    public Button AddGold => Add;

    protected override void showPage(ShopWin shop) => shop.pageGold(true);
}
