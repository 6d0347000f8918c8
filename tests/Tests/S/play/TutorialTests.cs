using Assets.game.user;
using Tests.S.play.stage;
using Highlight = Assets.S.play.ui.dynamic.tutorial_highlight.Bhv;

namespace Tests.S.play;

public sealed class TutorialTests : IDisposable
{
    readonly PlayedScene play = new();

    static GameUserData user => PlayedScene.User;

    static Tutorial record => user.tutorial.tutorialById(MainTutorial.Id)!;

    public TutorialTests() => play.Test.step(2);

    public void Dispose() => play.Dispose();

    [Fact]
    public void The_first_step_leads_through_the_arrow_window()
    {
        var (ui, window) = (PlayBhv.LiveUI, PlayBhv.LiveUI.Popup.ArrowWin);
        Assert.Equal((true, false, said("ui.tutorial", 21021)), (mission!.isShown, ui.Bottom.Reincar.isShown, mission.Desc.Text));
        Assert.Equal([ui.Bottom.MainMenu.Arrows.Node], pointedAt());
        play.Test.tap(ui.Bottom.MainMenu.Arrows.Node);
        window.selectArrowObj(user.hero.arrows.findArrow(1));
        play.Test.step(2);
        Assert.Contains(window.LevelUpPage.LevelUpExecute.Node, pointedAt());
        user.wallet.addGold(1000);
        user.hero.arrows.findArrow(1)!.levelUp(null);
        play.Test.step(2);
        Assert.Equal((2, said("ui.tutorial", 21101)), (record.step, mission!.Desc.Text));
    }

    [Fact]
    public void Steps_whose_goal_is_reached_are_passed_and_the_last_one_brings_the_reward()
    {
        record.setTutorialStep(12);
        play.Test.step(2);
        var popup = PlayBhv.LiveUI.Popup;
        Assert.Equal([PlayBhv.LiveUI.Top.StatusBar.Bow], pointedAt());
        popup.popupStatusWin();
        play.Test.step(2);
        popup.reset(true);
        play.Test.step(4);
        var window = popup.Node.find<Assets.S.play.ui.popup.tutorial_complete_confirm_win.Bhv>()!;
        Assert.True(window.isShown && record.isCompleted);
        play.Test.step(30);
        var gems = user.wallet.getGems();
        play.Test.tap(window.Confirm.Node);
        play.Test.step(3);
        Assert.Equal((gems + record.row.boundRow.rewardGems, true, false, true), (user.wallet.getGems(), record.isClosed, popup.isWorking, PlayBhv.LiveUI.Bottom.Reincar.isShown));
        Assert.Null(PlayBhv.Current.TutorialCtrl.currentRunner);
    }

    [Fact]
    public void A_reward_that_was_not_taken_is_offered_in_the_next_scene()
    {
        record.completeTutorial();
        play.Test.World.Scenes.load("play");
        play.Test.World.frame(0);
        play.Test.step(3);
        Assert.True(PlayBhv.LiveUI.Popup.Node.find<Assets.S.play.ui.popup.tutorial_complete_confirm_win.Bhv>()!.isShown);
    }

    [Fact]
    public void Each_step_can_begin_and_its_targets_exist()
    {
        while (user.stage.townDefense.isLocked) user.stage.stageProgress.clearStage(user.stage.stageProgress.bestStage + 1);
        for (var step = 1; step <= record.stepCount; step++)
        {
            record.setTutorialStep(step);
            play.Test.step(2);
            var marks = new List<Highlight>();
            PlayBhv.LiveUI.Node.findAll(marks, includeInactive: true);
            Assert.True(marks.Exists(mark => !mark.isFree), $"Step {step} points at nothing.");
        }
    }

    static Assets.S.play.ui.bottom.tutorial_mission.Bhv? mission => PlayBhv.LiveUI.Node.find<Assets.S.play.ui.bottom.tutorial_mission.Bhv>();

    static IEnumerable<Node> pointedAt()
    {
        var marks = new List<Highlight>();
        PlayBhv.LiveUI.Node.findAll(marks);
        return marks.Where(mark => mark.isShown).Select(mark => mark.TargetUI!);
    }
}
