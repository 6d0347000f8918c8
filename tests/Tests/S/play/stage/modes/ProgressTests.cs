using Assets.S.play.stage;
using Assets.S.play.stage.actor.unit.monster;
using Assets.S.play.stage.modes.progress;

namespace Tests.S.play.stage.modes;

public class ProgressTests : IDisposable
{
    readonly PlayedScene scene = new();

    public void Dispose() => scene.Dispose();

    [Fact]
    public void Every_stage_has_its_place_and_hour()
    {
        (long Stage, int Place, long Segment, float Hour)[] all =
        [
            (1, 10001, 0, 0), (5, 10001, 0, 1), (6, 1, 1, 0), (15, 1, 1, 1), (16, 5, 2, 0), (25, 5, 2, 1),
            (26, 10001, 3, 0), (31, 2, 4, 0), (41, 3, 5, 0), (56, 4, 7, 0),
        ];
        Assert.All(all, one => Assert.Equal(one, (one.Stage, PlayedScene.Progress.stageIdFor(one.Stage), ProgressMode.segmentOf(one.Stage), ProgressMode.hourOf(one.Stage))));
    }

    [Fact]
    public void Later_places_come_in_an_order_that_never_changes()
    {
        int[] cycle() => [.. new long[] { 66, 81, 91, 106, 116 }.Select(PlayedScene.Progress.stageIdFor)];
        Assert.Equal([1, 2, 3, 4, 5], cycle().Order());
        Assert.Equal(cycle(), cycle());
    }

    [Fact]
    public void A_monster_slides_in_and_stands_before_the_hero()
    {
        scene.stepUntil(() => PlayedScene.Progress.isInBattleState);
        Assert.Equal(100, PlayedScene.Stage.HeroObj.localX - PlayedScene.Stage.DirCamera.position, 0.01f);

        var monsters = PlayedScene.Stage.MonsterCtrl;
        scene.stepUntil(() => monsters.appearing.items.Count == 1, 2);
        var monster = monsters.appearing.items[0];
        Assert.True(monster.targetMark.marked);
        Assert.Equal(4, scene.stepUntil(() => monster.isRunning, 4), 1d);
        scene.stepUntil(() => !monster.targetMark.marked, 12);
        Assert.Equal((680f, 0f, -20f), (monster.battlefieldX, monster.y, monster.lane));
    }

    [Fact]
    public void Twenty_stages_are_played_and_paid()
    {
        scene.Test.step();
        var progress = PlayedScene.Progress;
        var user = PlayedScene.User;
        // One hit beats a monster, and six a boss, before it casts.
        user.hero.bow.view.attackPower.addModifier(_ => MonsterGrowthCurves.curveValue(progress.monsterLevel));
        List<BigInt> payments = [];
        user.wallet.goldGained += payments.Add;
        for (var stage = 1; stage <= 20; stage++)
        {
            Assert.Equal(stage, progress.progressIndex);
            user.hero.bow.refreshView();
            scene.stepUntil(() => progress.isInBattleState);
            var steps = scene.stepUntil(() => user.stage.stageProgress.clearedStage == stage);
            // That takes fifteen arrows, one every two seconds.
            Assert.InRange(steps * GameTime.FixedStep, 28, 29);
            Assert.Equal(16 * stage, payments[^1]);
            // Monsters pay a piece a level, the boss six times as much; thieves have more with them.
            Assert.InRange(payments.Sum(gold => gold.toInt64()), 31 * stage, 62 * stage);
            payments.Clear();
            scene.stepUntil(() => progress.progressIndex == stage + 1);
        }
        Assert.Equal(20, user.stage.stageProgress.bestStage);
        // Each stage of the first place frees somebody.
        Assert.Equal(5, user.town.population);
    }

    [Fact]
    public void A_defeated_hero_tries_the_same_stage_again()
    {
        scene.stepUntil(() => PlayedScene.Stage.MonsterCtrl.running.items.Count == 1);
        var hero = PlayedScene.Stage.HeroObj;
        hero.section.setLife(0);
        hero.refreshStats();
        hero.die(false);
        scene.stepUntil(() => !PlayedScene.Progress.isInBattleState, 2);
        Assert.Equal(0.25f, PlayBhv.Current.timeScale.product);
        PlayedScene.Stage.pushTextDamagedNormal(default, 1_000_000);
        var untilHint = scene.stepUntil(() => PlayBhv.LiveUI.Center.DefeatWithFarmingHelp.isShown);
        // Two of the six seconds pass at a quarter of the speed.
        Assert.Equal(7.5f, (untilHint + scene.stepUntil(() => hero.isAlive)) * GameTime.FixedStep, 0.1f);
        scene.stepUntil(() => PlayedScene.Progress.isInBattleState, 70);
        Assert.Equal(1, PlayedScene.Progress.progressIndex);
        // Numbers hurry away from a lost fight, but not from the next one.
        PlayedScene.Stage.pushTextDamagedNormal(default, 1_000_000);
        Assert.Equal(1, Assert.Single(World.Current.Scenes.findAll<Assets.S.play.stage.text.damaged.Bhv>()).ani.Speed);
    }

    [Fact]
    public void Drawing_never_changes_the_fight()
    {
        var plain = fight(scene.Test.World, frames: 1);
        using var drawn = new PlayedScene();
        Assert.Equal(plain, fight(drawn.Test.World, frames: 3));
    }

    static List<string> fight(World world, int frames)
    {
        world.enter();
        var list = new DrawList();
        List<string> seen = [];
        for (var i = 0; i < 2000; i++)
        {
            world.step();
            for (var k = 0; k < frames; k++)
            {
                world.frame(GameTime.FixedStep / frames);
                if (frames > 1) list.collect(world);
            }
            if (i % 50 == 0)
                seen.Add(string.Join(' ', PlayedScene.Stage.RunningActors.items.Select(a => $"{a.Kind} {a.position}")) + PlayedScene.User.wallet.getGold());
        }
        return seen;
    }
}
