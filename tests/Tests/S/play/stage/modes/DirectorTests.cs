using Assets.data.table;
using Assets.S.play.stage.modes;

namespace Tests.S.play.stage.modes;

public class DirectorTests : IDisposable
{
    readonly PlayedScene scene = new();

    public void Dispose() => scene.Dispose();

    [Fact]
    public void A_mode_that_is_asked_for_again_ends_first_and_then_begins_anew()
    {
        scene.stepUntil(() => PlayedScene.Stage.MonsterCtrl.running.items.Count == 1);
        var director = PlayedScene.Stage.Director;
        Assert.Equal((ModeCode.AlreadyBegun, ModeCode.NotWaiting), (director.begin(), director.startProgressMode()));

        Assert.Equal(1, director.restartCurrent());
        Assert.True(PlayedScene.Progress.isFinished);
        // The curtain closes before anything changes, and nobody falls behind it.
        scene.Test.step(2);
        Assert.True(PlayedScene.Stage.HeroObj.isInvulnerable);
        Assert.InRange(scene.stepUntil(() => PlayedScene.Progress.isRunning), 31, 34);
        Assert.Equal((1, false), (PlayedScene.Progress.progressIndex, director.isInBattleState));
        Assert.Empty(PlayedScene.Stage.MonsterCtrl.active.items);
        Assert.False(PlayedScene.Stage.BF.isActive);
    }

    [Fact]
    public void Every_mode_is_won_and_lost_without_a_screen()
    {
        scene.begin(300);
        var (director, user) = (StrongHero.Director, PlayedScene.User);
        foreach (var mode in director.modes) mode.screen = null;
        scene.fightUntil(() => user.stage.stageProgress.clearedStage == 301);
        play(director.startFarmingMode(5), () => director.farmingMode.waveCount == 1);
        play(director.startTownDefenseMode(), () => user.town.influence == 2);
        foreach (var row in GameTableRegistry.Inst.d111.rows)
            play(director.startDungeon(row.id, null, 1), () => director.findDungeonMode(row.id)!.currentFloor == 2);
        user.reincarnation.addPendingSouls(7);
        play(director.startReincarnationMode(), () => user.reincarnation.reincarnationCount == 1);

        void play(int code, Func<bool> isWon)
        {
            Assert.Equal(ResultCode.Success, code);
            scene.fightUntil(isWon);
            scene.fightUntil(() => director.isInBattleState);
            StrongHero.fall();
            scene.stepUntil(() => !director.isInBattleState, 2);
            director.startProgressMode();
            scene.fightUntil(() => director is { isProgressMode: true, isInBattleState: true });
        }
    }

    [Fact]
    public void A_monster_that_escapes_counts_as_beaten()
    {
        var part = PlayedScene.Progress.mainPart;
        for (var gone = 1; gone <= 10; gone++)
        {
            scene.stepUntil(() => part.runningCount == 1);
            PlayedScene.Stage.MonsterCtrl.running.items[0].toFinish();
            Assert.Equal((gone, gone), (part.killCount, part.spawnCount));
        }
        Assert.True(part.isFinished);
        scene.stepUntil(() => PlayedScene.Progress.progressIndex == 2);
    }

    [Fact]
    public void A_pause_without_an_advert_counts_as_absence()
    {
        scene.Test.step();
        var now = 0L;
        scene.Test.World.Clock.Steady = () => now;
        var mode = PlayedScene.Progress;
        PlayedScene.Stage.Director.restartCurrent();
        scene.Test.step();
        scene.Test.World.pause(true);
        now += TimeSpan.TicksPerMinute;
        scene.Test.World.pause(false);
        Assert.Equal(TimeSpan.TicksPerMinute, mode.unaccountedTicks);
    }
}
