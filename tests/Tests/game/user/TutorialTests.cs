using Assets.game.user;

namespace Tests.game.user;

public class TutorialTests
{
    [Fact]
    public void It_leads_a_new_player_step_by_step_and_pays_once()
    {
        using var world = new TestWorld();
        var user = create();
        var tutorial = user.tutorial.tutorialById(1)!;
        var heard = "";
        tutorial.eventStepChanged += (from, to) => heard += $"{from}-{to} ";
        Assert.Equal((true, 1, false), (tutorial.isRunning, tutorial.step, tutorial.claimTutorialReward()));
        for (var i = 0; i < 3; i++) Assert.True(tutorial.advanceTutorial());
        Assert.Equal(("1-2 2-3 ", true, false), (heard, tutorial.isCompleted, tutorial.advanceTutorial()));
        Assert.True(tutorial.claimTutorialReward());
        Assert.False(tutorial.claimTutorialReward());
        Assert.Equal((5, 700), (user.wallet.getGems(), user.wallet.getGold()));
        Assert.True(tutorial.closeTutorial());
        Assert.Equal((true, false), (tutorial.isFinished, tutorial.startTutorial()));
    }

    [Fact]
    public void Who_drops_it_is_left_alone_also_after_a_restart()
    {
        using var world = new TestWorld();
        var user = create();
        user.startNew();
        Assert.True(user.tutorial.tutorialById(1)!.dropTutorial());
        user.ratePrompt.setPromptState(RatePromptState.postponed);
        Assert.Equal((true, false), (user.helpTips.showTip(10, false), user.helpTips.showTip(10, false)));
        user.requestSave(101);
        user = create();
        user.loadLocal(null);
        var tutorial = user.tutorial.tutorialById(1)!;
        Assert.Equal((TutorialState.dropped, false, true), (tutorial.state, tutorial.startTutorial(), tutorial.isEnded));
        Assert.True(user.ratePrompt.shouldAsk);
        Assert.Equal((true, false), (user.helpTips.tipById(10)!.isExhausted, user.helpTips.showTip(11, false)));
    }

    static GameUserData create() => TestPlayer.create(tables => tables
        .add("d190", "id | name | targetCount | rewardGems | rewardGold\n1 | first | 3 | 5 | 700")
        .add("d180", "id | name | helpId | limit\n10 | a | 1 | 1"));
}
