using Assets.S.play;
using Assets.S.play.stage.actor.unit.monster;

namespace Tests.S.play.stage.actor.unit.monster;

public class WalkerTests : IDisposable
{
    const int zigzag = 10005, hastening = 11001, enraging = 11005, recoiling = 11007, thief = 101;

    readonly MonsterStage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(MonsterStage.Goblin, 5000, 90_000, 108)]
    [InlineData(zigzag, 6250, 60_000, 211.2f)]                          // 8 grades of 12, times 2.2
    [InlineData(recoiling, 5000, 80_000, 240)]
    public void Each_kind_has_its_strength_weight_and_pace(int id, int health, int mass, float speed)
    {
        var monster = stage.walker(id, level: 5);
        Assert.Equal((health, mass), (monster.hitPoints.maximum, monster.mass));
        Assert.Equal(speed, monster.moves.mainMover!.speed, 0.01f);
        monster = stage.walker(id, level: 5, MonsterGrade.boss);
        Assert.Equal((health * 6, mass * 12 / 10), (monster.hitPoints.maximum, monster.mass));
    }

    [Fact]
    public void The_bearer_of_the_hollow_is_worth_two()
    {
        var (bearer, plain) = (stage.walker(MonsterId.HollowBearer, level: 7), stage.walker(level: 7));
        Assert.Equal((plain.ai.goldBase * 2, plain.ai.soulBase * 2, plain.ai.cxpBase * 2), (bearer.ai.goldBase, bearer.ai.soulBase, bearer.ai.cxpBase));
    }

    [Fact]
    public void A_zigzag_runner_turns_to_and_fro_and_gains_ground()
    {
        var monster = stage.walker(zigzag);
        monster.x = 400;
        stage.seconds(0.75f);
        var turn = monster.x;
        Assert.True(turn < 250 && monster.liveBhv.Node.LocalScale.X > 0);
        stage.seconds(0.3f);
        Assert.True(monster.x > turn && monster.liveBhv.isLookRight);
        stage.seconds(3);
        Assert.True(monster.x < 0);
    }

    [Fact]
    public void A_runner_becomes_faster_until_something_stops_it()
    {
        var monster = stage.walker(hastening, level: 100);
        var speed = monster.moves.mainMover!.speed;
        stage.step();
        var stride = monster.aniSpeed.spriteAnimFactors.product;
        stage.seconds(2);
        Assert.Equal(speed * 1.8f, monster.moves.mainMover.speed, 1f);
        Assert.Equal(stride * 1.8f, monster.aniSpeed.spriteAnimFactors.product, 0.02f);
        // Sent in again as it is, it is soon as fast as it was.
        monster.toWait();
        monster.toRun();
        stage.step();
        Assert.Equal(speed * 1.8f, monster.moves.mainMover.speed, 1.5f);
        monster.stun.applyStun(0.1f);
        stage.seconds(0.12f);
        Assert.Equal(speed, monster.moves.mainMover.speed, 1f);
    }

    [Fact]
    public void Rage_reddens_and_speeds_up_the_hurt()
    {
        var monster = stage.walker(enraging, level: 100);
        var speed = monster.moves.mainMover!.speed;
        monster.hitPoints.setCurrent(monster.hitPoints.maximum / 2);
        stage.step(2);
        Assert.Equal((2 * speed, new Color(1, 0.625f, 0.625f)), (monster.moves.mainMover.speed, monster.liveBhv.LayeredColor.getColor()));
    }

    [Fact]
    public void Direct_hits_throw_the_recoiling_back_and_critical_ones_halt_everybody()
    {
        var monster = stage.walker(recoiling, level: 100);
        var x = monster.x;
        stage.hit(monster, 1000, hit => hit.setCritChance(1000));
        Assert.True(monster.stun.active);
        stage.seconds(0.19f);
        Assert.InRange(monster.x, x + 50, x + 100);
        stage.seconds(1);
        Assert.False(monster.stun.active);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_thief_loses_gold_step_by_step_and_the_rest_with_its_life(bool walks)
    {
        MonsterObj monster = walks ? stage.walker(thief, level: 10) : stage.normal(thief, level: 10);
        monster.shieldGauge.setMax(0);
        var before = stage.Gold;
        stage.hit(monster, 1);
        Assert.Equal(10, stage.Gold - before);
        stage.hit(monster, monster.hitPoints.maximum / 2);
        Assert.Equal(30, stage.Gold - before);
        stage.hit(monster, monster.hitPoints.maximum);
        Assert.Equal(60, stage.Gold - before);
    }

    [Fact]
    public void A_walker_ends_its_run_at_its_edge_alive_and_cant_be_pushed_out_behind()
    {
        var field = PlayBhv.StageBhv.BF;
        field.set(0, 800);
        var monster = stage.walker();
        monster.runLimits.setKeepInside(true).setEdge(true, 590);
        monster.x = 900;
        stage.step();
        Assert.InRange(monster.x, 790, 800);
        monster.x = 591;
        stage.step(2);
        Assert.Equal((true, false), (monster.isFinish, monster.isDead));
    }
}
