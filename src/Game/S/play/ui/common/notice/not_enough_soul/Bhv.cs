namespace Assets.S.play.ui.common.notice.not_enough_soul;

public sealed class Bhv() : ShortageBhv(("ui.notice", 121, ""), ("ui.notice", 122, ""))
{
    public Button AddSoul => Add;

    protected override void showPage(ShopWin shop) => shop.pageSoul(true);
}
