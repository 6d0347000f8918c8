using Assets.game.user;
using Tests.S.play.stage;

namespace Tests.S.play.ui.center;

public class DefeatTests
{
    [Fact]
    public void A_defeat_names_the_cure_that_the_player_has_at_hand()
    {
        using var play = new PlayedScene();
        var user = UserDataHolder.user;
        user.wallet.spendGold(user.wallet.getGold());
        Assert.Equal(said("ui.play", 11002), cure());
        user.wallet.addGold(1000);
        Assert.Equal(said("ui.play", 11028), cure());
        user.hero.archery.skills[0].learn(null);
        Assert.Equal(said("ui.play", 11023), cure());
        user.wallet.addGold(100_000);
        Assert.Equal(said("ui.play", 11026), cure());
        user.wallet.spendGold(user.wallet.getGold());
        user.clearStages(5);
        Assert.Equal(said("ui.play", 11021), cure());
        var glove = user.hero.relics.find(101)!;
        user.clearStages(glove.info.boundRow.unlockStage);
        user.wallet.addGems(glove.levelUpCost.gemPrice);
        Assert.Equal(said("ui.play", 11027), cure());

        string cure() => show().Cure.Label.Text;
    }

    [Fact]
    public void A_lost_town_and_a_dungeon_have_words_of_their_own()
    {
        using var play = new PlayedScene();
        var (user, director) = (UserDataHolder.user, PlayBhv.Director!);
        user.clearStages(299);
        play.stepUntil(() => director.isInBattleState);
        director.startTownDefenseMode();
        play.stepUntil(() => director is { isTownDefenseMode: true, isInBattleState: true });
        Assert.Equal(said("ui.play", 11013), show().Cause.Label.Text);
        director.startProgressMode();
        play.stepUntil(() => director is { isProgressMode: true, isInBattleState: true });
        director.startDungeon(Assets.game.stage.StagedDungeonSection.Id, [], 1);
        play.stepUntil(() => director is { isDungeonMode: true, isInBattleState: true });
        Assert.Equal(said("ui.play", 11014, ("v", 1)), show().Cause.Label.Text);
    }

    static Assets.S.play.ui.center.defeat.Bhv show()
    {
        var banner = PlayBhv.LiveUI.Center.DefeatWithFarmingHelp;
        banner.hide();
        banner.showWithAni();
        return banner;
    }
}
