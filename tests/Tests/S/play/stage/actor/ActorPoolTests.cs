using Assets.S.play.stage.actor;

namespace Tests.S.play.stage.actor;

public class ActorPoolTests : IDisposable
{
    readonly ActorStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_pool_hands_out_the_free_and_drops_the_ended()
    {
        var pool = new ActorPool<TestUnit>().setOnCreated(unit => unit.build(TestUnit.body));
        pool.preallocate(2);
        pool.preallocate(1);
        var first = pool.takeEmpty(false)!;
        Assert.Same(first, pool.takeEmpty(false));          // not moved on yet
        first.toWait();
        Assert.Same(first, pool.takeWaiting(false));
        pool.takeEmpty(false)!.toWait();
        Assert.Null(pool.takeEmpty(false));
        Assert.Same(pool.takeEmpty(true), pool.items[2]);

        first.toRun();
        pool.sendAllToWait();
        Assert.Equal([true, true, false], pool.items.Select(unit => unit.isWait));
        first.toDestroy();
        pool.update(0);
        Assert.DoesNotContain(first, pool.items);
        pool.resetAll();
        Assert.All(pool.items, unit => Assert.True(unit.isEmpty));
    }

    [Fact]
    public void The_nearest_is_found_along_x_and_lists_keep_only_what_passes()
    {
        var (from, far, near, alike) = (stage.unit(), stage.unit(50), stage.unit(-20, 300), stage.unit(20));
        var running = new RunningActorList<TestUnit>();
        foreach (var unit in (TestUnit[])[from, far, near, alike, alike]) running.add(unit);
        Assert.Equal(4, running.items.Count);
        Assert.Same(near, running.findXClosest(from));
        Assert.Same(far, running.findXClosest(from, unit => unit.x > 20));
        near.toFinish();
        running.update(0);
        Assert.Same(alike, running.findXClosest(from));
        Assert.False(running.addUnique(near));
    }
}
