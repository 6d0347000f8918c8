using Assets.S.play.stage.modes;

namespace Tests.S.play.stage.modes;

public class ReincarnationTests : IDisposable
{
    readonly PlayedScene scene = new();

    public void Dispose() => scene.Dispose();

    [Fact]
    public void The_next_life_begins_on_the_road_with_the_souls_of_the_last()
    {
        scene.begin(120);
        var director = StrongHero.Director;
        Assert.Equal(10102, director.startReincarnationMode());
        for (var life = 1; life <= 2; life++)
        {
            PlayedScene.User.reincarnation.addPendingSouls(7);
            Assert.Equal(1, director.startReincarnationMode());
            // The stage is dark for a moment, each time.
            Assert.InRange(scene.stepUntil(() => PlayedScene.User.reincarnation.reincarnationCount == life), 20, 23);
            scene.stepUntil(() => director.isInBattleState);
            Assert.Equal((true, 1), (director.isProgressMode, PlayedScene.Progress.progressIndex));
            Assert.Equal(7 * life, PlayedScene.User.wallet.getSouls());
            PlayedScene.User.clearStages(110);
        }
    }

    [Fact]
    public void The_first_boss_carries_souls_into_the_next_life()
    {
        scene.begin(99);
        var (user, stage) = (PlayedScene.User, PlayedScene.User.stage.stageProgress);
        scene.fightUntil(() => stage.clearedStage == 100);
        var souls = user.reincarnation.pendingSouls;
        Assert.True(souls > 0);
        user.hero.statsView.stageRollChance.addModifier(_ => 0);
        scene.fightUntil(() => stage.clearedStage == 101);
        Assert.Equal(souls, user.reincarnation.pendingSouls);
        Assert.Equal(1, StrongHero.Director.startReincarnationMode());
        scene.stepUntil(() => user.reincarnation.reincarnationCount == 1);
        Assert.Equal(souls, user.wallet.getSouls());
    }

    [Fact]
    public void Nobody_begins_anew_in_the_middle_of_a_siege()
    {
        scene.begin(120);
        PlayedScene.User.reincarnation.addPendingSouls(7);
        StrongHero.Director.startTownDefenseMode();
        scene.stepUntil(() => StrongHero.Director.isTownDefenseMode);
        Assert.Equal(ModeCode.NotFromHere, StrongHero.Director.startReincarnationMode());
        var window = PlayBhv.LiveUI.Popup.popupReincarWin();
        scene.Test.step();
        Assert.False(((Widget)window.Execute.Node).Enabled);
    }
}
