using Assets.G.ui.system;
using Tests.S.play.stage;
using TownWin = Assets.S.play.ui.popup.town_win.Bhv;

namespace Tests.S.play.ui;

public class TownWinTests
{
    [Fact]
    public void Taxes_are_collected_once_and_then_awaited()
    {
        using var world = new WindowWorld();
        world.User.town.setPopulation(40, false);
        var window = world.open<TownWin>("town_win");
        Assert.Equal((said("ui.town", 1101, ("c", 40), ("m", 100)), "40,000"), (window.PopulationText.Label.Text, window.TaxIncomePage.GoldValue.Text));
        world.tap(window.TaxIncomePage.Gain);
        world.Test.step();
        Assert.Equal(40_000, world.User.wallet.getGold());
        Assert.False(window.TaxIncomePage.Gain.Node.Active);
    }

    [Fact]
    public void The_people_leave_their_souls_when_the_player_agrees()
    {
        using var world = new WindowWorld();
        var town = world.User.town;
        town.setPopulation(100, false);
        town.setInfluence(9);
        var window = world.open<TownWin>("town_win");
        world.tap(window.TabReincar);
        world.tap(window.ReincarPage.Execute);          // the hero has had no second life yet
        Assert.Equal(100, town.population);

        world.User.reincarnation.data!.setLong(101, 1);
        world.tap(window.ReincarPage.Execute);
        var question = SystemUIMgr.Inst.yesOrNo;
        world.wait(0.6f);
        world.tap(question.Yes);
        Assert.Equal((0, 225, 1), (town.population, world.User.wallet.getSouls(), town.influence));
        Assert.False(window.isShown || question.isShown);
        window.show();
        Assert.True(window.isReincarPage);
    }

    [Fact]
    public void The_defence_begins_in_the_window()
    {
        using var play = new PlayedScene();
        var popup = PlayBhv.LiveUI.Popup;
        var page = popup.popupTownWin().pageTownDefense().TownDefensePage;
        PlayedScene.User.wallet.addGold(100);       // for the lesson that notices make room for
        play.Test.step(2);
        Assert.True(page.Lock.Active && !page.Battle.Active);
        var opening = PlayedScene.User.stage.townDefense.getUnlockCondition().required;
        Assert.Equal(said("ui.town", 1322, ("v", opening)), page.LockDesc.Label.Text);

        PlayedScene.User.clearStages(opening);
        play.Test.step(20);
        play.Test.tap(page.BattleAutoProgressCB.Node);
        play.Test.tap(page.BattleExecute.Node);
        var mode = PlayedScene.Stage.Director.townDefenseMode;
        Assert.True(mode.autoContinue && !popup.TownWin.isShown);
        play.stepUntil(() => mode.isRunning);
        popup.popupTownWin();
        Assert.True(page.BattleInBattle.Active && !page.BattleExecute.Node.Active);
    }
}
