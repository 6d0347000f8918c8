using Assets.game.user;
using Tests.S.play.stage;

namespace Tests.S.play.ui.center;

public class DefeatTests
{
    [Fact]
    public void A_defeat_names_the_cure_that_the_player_has_at_hand()
    {
        using var play = new PlayedScene();
        var user = UserDataHolder.current!;
        user.wallet.spendGold(user.wallet.getGold());
        Assert.Equal(said("ui.play", 11002), cure());
        user.wallet.addGold(1000);
        Assert.Equal(said("ui.play", 11023), cure());
        for (var stage = 1; stage < 6; stage++) user.stage.stageProgress.clearStage(stage);
        Assert.Equal(said("ui.play", 11021), cure());

        string cure()
        {
            var banner = PlayBhv.UIBhv!.Center.DefeatWithFarmingHelp;
            banner.hide();
            banner.showWithAni();
            return banner.Cure.Label.Text;
        }
    }
}
