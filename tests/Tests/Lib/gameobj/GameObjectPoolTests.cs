/*
 * Checks how a pool reserves, hands out and forgets nodes below a stage, and that a delayed job
 * cleans up after itself. A node belongs to its taker while it is active and is free again once
 * switched off. The stage is loaded into the world first, so that taken nodes become active in the
 * hierarchy and wake.
 */
using Assets.Lib.gameobj;

namespace Tests.Lib.gameobj;

public sealed class GameObjectPoolTests : IDisposable
{
    readonly TestWorld world = new();
    readonly Node stage = new();

    public GameObjectPoolTests() => world.load(stage);

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_fixed_pool_hands_out_what_it_has()
    {
        var pool = make(reserve: 3, extendable: false);
        var taken = new[] { pool.take()!, pool.take()!, pool.take()! };
        Assert.Equal(3, taken.Distinct().Count());
        Assert.All(taken, node => Assert.True(node.ActiveInHierarchy));
        Assert.Null(pool.take());

        // Switching off is the whole return: with the other two still active, take finds this one.
        taken[1].Active = false;
        Assert.Same(taken[1], pool.take());
        Assert.Equal(1, taken[0].get<Woken>()!.Times);
    }

    [Fact]
    public void Reserved_objects_sleep_until_they_are_taken()
    {
        var pool = make(reserve: 1, extendable: false);
        world.step();
        Assert.Equal(0, pool.getInstances()[0].get<Woken>()!.Times);
        // No step lies between take and the check, so the node must wake within take itself.
        Assert.Equal(1, pool.take<Woken>()!.Times);
    }

    [Fact]
    public void A_growing_pool_forgets_destroyed_objects()
    {
        var pool = make(reserve: 0, extendable: true);
        var first = pool.take()!;
        var second = pool.take()!;
        first.destroy();
        world.step();

        // The destroyed node is dropped from the list, and the new one is added behind the
        // survivor.
        var third = pool.take()!;
        Assert.Equal([second, third], pool.getInstances());

        // Reserving is no top-up: the pool already holds two nodes, yet third ends up destroyed
        // and the stage again has two children.
        pool.reserve(2);
        world.step();
        Assert.Equal(2, stage.Children.Count);
        Assert.True(third.IsDestroyed);
    }

    [Fact]
    public void A_late_job_runs_once_and_ends_its_object()
    {
        var runs = 0;
        DelayedJobs.runLater("later", 1, () => runs++);
        // Frames of 0.4 s reach 0.4, 0.8, 1.2 and 1.6 s, so the 1 s delay ends in the third, and
        // the fourth shows that the job does not repeat.
        foreach (var expected in new[] { 0, 0, 1, 1 })
        {
            world.World.frame(0.4f);
            Assert.Equal(expected, runs);
        }
        Assert.Null(world.World.Scenes.findByName("later"));
    }

    GameObjectPool make(int reserve, bool extendable) =>
        new(stage, () => new Node { Components = [new Woken()] }, reserve, extendable);

    sealed class Woken : Component, IAwake
    {
        public int Times { get; private set; }

        public void awake() => Times++;
    }
}
