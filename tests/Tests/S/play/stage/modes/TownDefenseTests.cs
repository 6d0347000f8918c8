using Assets.S.play.stage;
using Assets.S.play.stage.actor.unit.monster;
using Assets.S.play.stage.modes;
using Assets.S.play.stage.modes.town_defense;

namespace Tests.S.play.stage.modes;

public class TownDefenseTests : IDisposable
{
    readonly PlayedScene scene = new();

    static TownDefenseMode town => StrongHero.Director.townDefenseMode;

    public void Dispose() => scene.Dispose();

    [Fact]
    public void The_town_calls_only_who_has_come_far_enough()
    {
        scene.begin(4);
        Assert.Equal(10011, StrongHero.Director.startTownDefenseMode());
        PlayedScene.User.stage.stageProgress.clearStage(5);
        Assert.Equal(1, StrongHero.Director.startTownDefenseMode());
    }

    [Fact]
    public void Victories_raise_the_town_and_lead_to_the_next_defence()
    {
        scene.begin(6);
        var user = PlayedScene.User;
        List<BigInt> payments = [];
        user.wallet.goldGained += payments.Add;
        town.autoContinue = true;
        StrongHero.Director.startTownDefenseMode();
        scene.stepUntil(() => town.isInBattleState);
        Assert.Equal((1, 5, 30), (town.defenseLevel, town.monsterLevel, town.mainPart.spawnLimit));
        Assert.True(PlayedScene.Stage.BF is { isActive: true, width: 1200 });
        Assert.Empty(town.mainPart.spawnTable[SpawnCategory.has_defense]);          // nobody yet

        var seen = new HashSet<MonsterObj>();
        scene.fightUntil(() =>
        {
            if (town.mainPart.lastMonster is { } last && seen.Add(last)) Assert.Equal(town.mainPart.spawnCount % 5 == 0, last.isChampion);
            return !town.isInBattleState;
        });
        Assert.Equal((2, 5 * 54), (user.town.influence, payments[^1]));

        // The mode never stops running, and counts a new battle.
        Assert.InRange(scene.stepUntil(() => town.defenseLevel == 2) * GameTime.FixedStep, 2.9f, 3.1f);
        town.autoContinue = false;
        Assert.True(town.isRunning);
        Assert.Equal((10, 2), (town.monsterLevel, user.stage.townDefense.getRunCount()));
        scene.fightUntil(() => StrongHero.Director.isProgressMode);
        Assert.Equal(3, user.town.influence);
    }

    [Fact]
    public void The_picture_holds_the_guards_and_the_nearest_attacker_while_the_camera_keeps_to_the_field()
    {
        scene.begin(6);
        StrongHero.Director.startTownDefenseMode();
        var (stage, camera) = (PlayedScene.Stage, PlayedScene.Stage.DirCamera);
        float left() => camera.position + camera.picture.shift;
        scene.stepUntil(() => StrongHero.Director.isTownDefenseMode);
        scene.stepUntil(() => stage.MonsterCtrl.running.findXClosest(stage.HeroObj)?.localX < left() + camera.picture.width * StageBhv.Width, 600);
        Assert.InRange(camera.position, 0, 400);
        Assert.Equal(3, stage.MercenPool.items.Count(guard => guard.isRunning && guard.localX > left()));
        StrongHero.fall();
        scene.stepUntil(() => StrongHero.Director.isProgressMode);
        Assert.Equal((0, 1), (camera.picture.shift, camera.picture.width));
    }

    [Fact]
    public void A_defeat_is_shown_to_its_end_and_changes_nothing()
    {
        scene.begin(6);
        StrongHero.Director.startTownDefenseMode();
        scene.stepUntil(() => town.isInBattleState);
        StrongHero.fall();
        scene.stepUntil(() => !town.isInBattleState, 2);
        Assert.Equal(1, StrongHero.Director.startProgressMode());
        // Two of the six seconds pass at a quarter of the speed.
        Assert.Equal(7.5f, scene.stepUntil(() => StrongHero.Director.isProgressMode) * GameTime.FixedStep, 0.1f);
        Assert.Equal(1, PlayedScene.User.town.influence);
    }

    [Fact]
    public void Each_level_has_its_map()
    {
        Assert.Equal([1, 1, 2, 2, 3, 3], new long[] { 1, 20, 21, 40, 41, 60 }.Select(TownDefenseMode.chooseMap));
        int[] maps() => [.. Enumerable.Range(61, 60).Select(level => TownDefenseMode.chooseMap(level))];
        Assert.Equal([1, 2, 3], maps().Distinct().Order());
        Assert.Equal(maps(), maps());
    }
}
