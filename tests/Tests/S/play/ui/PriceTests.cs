using Assets.game.user;
using Assets.G.ui.style;
using Tests.S.play.stage;

namespace Tests.S.play.ui;

public class PriceTests
{
    [Fact]
    public void A_price_that_the_player_cannot_pay_looks_so_and_still_answers_a_press()
    {
        using var play = new PlayedScene();
        var world = play.Test;
        var wallet = UserDataHolder.user.wallet;
        wallet.spendGold(wallet.getGold());
        var page = PlayBhv.LiveUI.Popup.popupArrowWin().LevelUpPage;
        var ticket = page.LevelUpExecute.Node.find<Image>()!;
        world.step(20);
        Assert.Equal(("kit/price_gold_short", Ink.Short), (ticket.Path, page.GoldValue.Color));

        world.press(page.LevelUpExecute.Node);
        Assert.Equal("kit/price_gold_short_pressed", ticket.Path);
        world.release();
        Assert.True(PlayBhv.Current.NoticeCtrl.isWorking);
        Assert.Equal("shake", page.GoldValue.get<Animator>()!.StateName);

        wallet.addGold(1_000_000);
        world.step(2);
        Assert.Equal(("kit/price_gold", Ink.Dark), (ticket.Path, page.GoldValue.Color));
    }
}
