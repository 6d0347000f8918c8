using Assets.S.play.stage;
using Assets.S.play.stage.actor;
using Assets.S.play.stage.actor.unit;

namespace Tests.S.play.stage.actor;

public class MoverTests : IDisposable
{
    readonly ActorStage stage = new();
    readonly TestUnit unit;

    public MoverTests() => unit = stage.unit();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_walker_takes_the_lane_with_its_last_step_and_arrives_in_the_next()
    {
        var arrivals = 0;
        var mover = unit.moves.setMainMover<LinearMover>().setSpeed(10);
        mover.eventArrived += () => arrivals++;
        mover.moveToXZ(15, 100);
        Assert.True(mover.heading.X > 0);                   // faces its way before the first step
        unit.update(1);
        Assert.Equal(0, unit.lane);
        while (unit.x < 15) unit.update(1);
        Assert.Equal((Entity.FarthestLane, 0), (unit.lane, arrivals));

        mover.moveToX(15);
        unit.update(1);
        Assert.Equal((1, true), (arrivals, mover.isArrived));
        mover.moveToX(0);
        Assert.True(mover.isMoving);
    }

    [Fact]
    public void The_dead_and_the_waiting_stand_still()
    {
        var walk = unit.moves.setMainMover<LinearMover>().setSpeed(10).setRunStateOnly(true);
        walk.moveLeft();
        unit.toFinish();
        unit.update(1);
        Assert.Equal((0, MoverState.stop), (unit.x, walk.state));

        var other = stage.unit();
        other.moves.setMainMover<LinearMover>().setSpeed(10).moveLeft();
        other.decreaseHp(1000);
        other.update(1);
        Assert.Equal(0, other.x);
    }

    [Theory]
    [InlineData(100, 500, 0.15f, 50)]
    [InlineData(-100, 500, 0.15f, -50)]
    [InlineData(-100, 0, 0.3f, -100)]
    public void A_push_runs_beside_the_walk_in_its_own_time(int force, int resist, float seconds, float distance)
    {
        unit.moves.setMainMover<LinearMover>().setSpeed(10).moveRight();
        unit.knockbackResist = resist;
        Assert.True(unit.knockback(force, 4));
        unit.update(seconds / 2);
        Assert.True(MathF.Abs(unit.x) > MathF.Abs(distance) * 0.9f);        // fast at first
        unit.update(seconds / 2 + 0.001f);
        unit.update(1);
        Assert.Equal(distance + 10 * (seconds + 1.001f), unit.x, 3);
    }

    [Fact]
    public void Heavy_units_push_light_ones_apart_and_the_firm_stay()
    {
        var other = stage.unit();
        other.mass = 50_000;
        KnockbackHelper.pushApart(unit, other, 1);
        unit.update(1);
        other.update(1);
        Assert.Equal((-50, -200), (unit.x, other.x));

        other.mass = 0;
        Assert.False(unit.pushAway(other, 1));
        unit.knockbackResist = 1000;
        Assert.False(unit.knockbackByPower(1000, 1));
    }

    [Fact]
    public void A_tween_bends_towards_a_new_destination_and_keeps_its_time()
    {
        var tween = unit.moves.setMainMover<TweenMover>().setDestination(new(100, 0, 0)).setDuration(2);
        tween.startMoving();
        unit.update(1);
        tween.setDestination(new(0, 100, 0));
        unit.update(0.5f);
        Assert.Equal(new(0, 75, 0), unit.position);
        unit.update(0.5f);
        Assert.Equal((new(0, 100, 0), true), (unit.position, tween.isArrived));
    }

    [Fact]
    public void A_mover_turns_the_picture_along_its_way()
    {
        unit.moves.setMainMover<LinearMover>().setFaceHeading(true).moveDir(1, 1, 0);
        Assert.Equal(45, unit.liveObject.Angle, 3);
    }
}
