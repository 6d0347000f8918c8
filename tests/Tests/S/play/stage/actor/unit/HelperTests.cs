using Assets.S.play.stage.actor;
using Assets.S.play.stage.actor.unit.mercen;
using Tests.S.play.stage.actor.unit.monster;

namespace Tests.S.play.stage.actor.unit;

/// <summary>Hired fighters, townsfolk and walls.</summary>
public class HelperTests : IDisposable
{
    const int guard = 10001, townsman = 10101, shellWalker = 10002;

    readonly MonsterStage stage = new();

    static StageBhv battle => PlayBhv.StageBhv;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_guard_throws_monsters_back_and_falls_at_their_first_hit()
    {
        var (mercen, monster) = (take(guard, 400), stage.walker());
        monster.x = 450;
        Assert.Equal((true, MercenAnimStateId.idle), (mercen.isAlive, mercen.animator.current));
        stage.seconds(0.3f);
        Assert.True(monster.x > 500);
        Assert.Equal((true, true), (mercen.isFinish, mercen.isDead));
        stage.seconds(1.4f);
        Assert.Equal((true, null), (mercen.isEmpty, mercen.kind));
        Assert.Same(mercen, take(townsman, 0));
    }

    [Fact]
    public void Townsfolk_pass_by_for_four_seconds()
    {
        var (mercen, monster) = (take(townsman, 400), stage.normal());
        monster.x = 350;
        mercen.moves.mainMoverAs<LinearMover>()!.moveLeft();
        stage.seconds(3.9f);
        Assert.Equal((true, MercenAnimStateId.move, true), (mercen.isRunning, mercen.animator.current, mercen.liveBhv.isLookLeft));
        Assert.Equal(10, mercen.x, 2f);
        stage.seconds(0.7f);
        Assert.True(mercen.isEmpty);
    }

    [Fact]
    public void Who_grows_out_of_the_ground_runs_when_he_stands()
    {
        var mercen = battle.MercenPool.takeEmpty(createIfNone: true)!;
        Assert.True(mercen.setup(townsman));
        mercen.appearance = MercenAppearance.scale_over_up;
        mercen.toEnter();
        stage.seconds(0.3f);
        Assert.True(mercen.isEnter);
        stage.seconds(0.2f);
        Assert.True(mercen.isRunning);
    }

    [Fact]
    public void A_beetle_leaves_its_shell_as_a_wall_until_arrows_have_worn_it_down()
    {
        var beetle = stage.walker(shellWalker, level: 100);
        var points = beetle.shieldGauge.getMax();
        Assert.True(points > 0);
        Assert.Null(stage.Hero.XClosestEnemyBarrier);
        stage.hit(beetle, beetle.hitPoints.maximum, hit => hit.setPierce(true));
        stage.seconds(0.3f);
        var wall = stage.Hero.XClosestEnemyBarrier!;
        Assert.Equal((beetle.x, points, true), (wall.x, wall.shieldGauge.getCur(), wall.isRunning));

        Assert.True(stage.hit(wall, 1, hit => hit.setShieldDamage(points - 1)));
        Assert.True(wall.isAlive);
        stage.hit(wall, 1);
        Assert.Equal((true, 1), (wall.isDead, wall.liveBhv.GrayScale));
        Assert.Null(stage.Hero.XClosestEnemyBarrier);
        stage.seconds(0.6f);
        Assert.Equal((true, 0), (wall.isEmpty, wall.liveBhv.GrayScale));
    }

    static MercenLogic take(int id, float x)
    {
        var mercen = battle.MercenPool.takeEmpty(createIfNone: true)!;
        Assert.True(mercen.setup(id));
        mercen.setPosition(x, 0, 0);
        mercen.toRun();
        return mercen;
    }
}
