using QuestWin = Assets.S.play.ui.popup.quest_win.Bhv;

namespace Tests.S.play.ui;

public class QuestWinTests
{
    const int advert = 1, daily = 2, waves = 10, kills = 101;

    [Fact]
    public void A_reward_is_claimed_with_a_tap()
    {
        using var world = new WindowWorld();
        var window = world.open<QuestWin>("quest_win");
        var card = cardOf(window, daily);
        var reward = world.User.quests.quests.Single(quest => quest.getKey() == daily).reward;
        Assert.Equal($"{reward}", card.RewardValue.Label.Text);
        world.tap(card.Claim);
        Assert.Equal(reward, world.User.wallet.getGems());
        Assert.False(card.Claim.Node.Active);
        Assert.True(cardOf(window, advert).ShowAds.Node.Active);
        Assert.Null(window.findElementByID(999));
    }

    [Fact]
    public void Quests_that_are_done_go_to_the_end()
    {
        using var world = new WindowWorld();
        var window = world.open<QuestWin>("quest_win");
        var quest = world.User.quests.energyWaveQuest!;
        Assert.Equal((155f, -110f), placeOf(waves));
        quest.setStep(quest.stepCount - 1, clamp: false);
        for (var i = 0; i < 30; i++) quest.countHit();
        world.Test.step();
        world.tap(cardOf(window, waves).Claim);
        Assert.True(cardOf(window, waves).Completed.Active);
        var last = world.User.quests.quests.Count - 1;
        Assert.Equal((last % 2 == 0 ? -155f : 155f, -110f * (last / 2)), placeOf(waves));
        Assert.Equal((155f, -110f), placeOf(kills));

        (float, float) placeOf(int id) => (window.findElementByID(id)!.X, window.findElementByID(id)!.Y);
    }

    static Assets.S.play.ui.popup.quest_win.element.Bhv cardOf(QuestWin window, int id) =>
        window.findElementByID(id)!.get<Assets.S.play.ui.popup.quest_win.element.Bhv>()!;
}
