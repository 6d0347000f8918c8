namespace Assets.S.play.ui.common.notice.not_enough_gem;

public sealed class Bhv() : ShortageBhv(("ui.notice", 111, ""), ("ui.notice", 112, ""))
{
    public Button AddGem => Add;

    protected override void showPage(ShopWin shop) => shop.pageGem();
}
