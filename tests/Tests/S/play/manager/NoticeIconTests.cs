using Assets.Lib.jobs;
using Assets.S.play.manager;
using Assets.S.play.ui.bottom.main_menu;
using Tests.S.play.stage;

namespace Tests.S.play.manager;

public sealed class NoticeIconTests : IDisposable
{
    readonly PlayedScene play = new();

    static Bhv menu => PlayBhv.LiveUI.Bottom.MainMenu;

    public void Dispose() => play.Dispose();

    [Fact]
    public void Badges_say_what_can_be_done_and_how_often()
    {
        refresh();
        Assert.False(menu.ArrowLevelUpNotice.isShown || menu.SkillLevelUpNotice.isShown || menu.BowImproveNotice.isShown || menu.DungeonReadyNotice.isShown);
        var user = PlayedScene.User;
        user.wallet.addGold(1_000_000);
        user.wallet.addSouls(1_000_000);
        refresh();
        var arrows = user.hero.arrows.arrows.Count(arrow => arrow.canBuy || arrow.canLevelUp);
        Assert.Equal((true, arrows.ToString()), (menu.ArrowLevelUpNotice.isShown, menu.ArrowLevelUpNotice.Label!.Text));
        Assert.True(menu.BowImproveNotice.isShown && menu.BowEvolveNotice.isShown);
        SingleJob<BowWorkCtrl>.instance!.onEvolvePressed();
        refresh();
        Assert.False(menu.BowImproveNotice.isShown || menu.BowEvolveNotice.isShown, "The forge is still hot.");
    }

    [Fact]
    public void A_tab_follows_when_its_window_opens()
    {
        var window = PlayBhv.LiveUI.Popup.SkillWin;
        PlayedScene.User.wallet.addSouls(1_000_000);
        refresh();
        Assert.True(menu.SkillLevelUpNotice.isShown);
        Assert.False(window.TabSkillNoticeIcon.Node.Active);
        PlayBhv.LiveUI.Popup.popupSkillWin();
        Assert.True(window.TabSkillNoticeIcon.isShown);
    }

    [Fact]
    public void Looking_for_badges_takes_no_memory()
    {
        PlayedScene.User.wallet.addGold(1_000_000);
        PlayedScene.User.wallet.addSouls(1_000_000);
        var badges = SingleJob<NoticeIconCtrl>.instance!;
        Assert.Equal(0, Memory.takenBy(50, badges.refreshNoticeIcons));
    }

    void refresh() => play.Test.step(15);
}
