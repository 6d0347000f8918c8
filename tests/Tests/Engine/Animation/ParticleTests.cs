namespace Tests.Engine.Animation;

public sealed class ParticleTests : IDisposable
{
    readonly TestWorld world = new();
    readonly DrawList list = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_burst_flies_falls_and_ends()
    {
        var view = new ParticleView(new() { Bursts = [(0, 20)], Seconds = 0.1f, Life = (0.2f, 0.3f), Speed = 100, Direction = 90, Gravity = new(0, -1000) });
        show(view);
        Assert.False(view.IsPlaying);
        view.play();
        world.step();
        Assert.Equal(20, view.Count);
        world.step(6);
        Assert.Equal(20, drawn().Length);
        var rising = list[0].Corner.Y;
        world.step(7);
        Assert.True(drawn()[0].Corner.Y < rising);
        view.SimulationSpeed = 0;
        world.step(100);
        Assert.Equal(20, view.Count);
        view.SimulationSpeed = 1;
        world.step(20);
        Assert.False(view.IsPlaying);
    }

    [Fact]
    public void A_loop_makes_its_rate_until_it_stops()
    {
        var view = new ParticleView(new() { Rate = 100, Bursts = [(0.5f, 10)], Loop = true, Life = 100, Most = 1000 }) { PlaysByItself = true };
        show(view);
        world.step(200);                                        // three seconds
        Assert.InRange(view.Count, 329, 331);
        view.stop();
        world.step();
        Assert.InRange(view.Count, 329, 331);
        view.Active = false;
        Assert.False(view.IsPlaying);
    }

    [Fact]
    public void Free_particles_and_trails_stay_on_the_ground_when_their_object_moves_on()
    {
        var view = new ParticleView(new() { Bursts = [(0, 1)], IsFree = true, Life = 100 });
        var trail = new TrailView { Seconds = 1 };
        var arrow = new Node { Children = [view, trail] };
        var ground = new Node { Smooth = true, Children = [arrow] };
        show(ground);
        view.play();
        world.step();
        for (var i = 0; i < 10; i++)
        {
            arrow.X += 20;
            ground.X -= 5;                                       // the camera follows
            world.step();
        }
        var particle = drawn()[0];
        Assert.Equal(-50, particle.Corner.X + particle.AxisX.X / 2, 1);
        Assert.Equal(150, drawn()[1].Corner.X, 1);
        Assert.Equal(-50, drawn()[^1].Corner.X + drawn()[^1].AxisX.X, 1);
        trail.clear();
        Assert.Single(drawn());
    }

    [Fact]
    public void What_moves_by_itself_allocates_nothing_once_warm()
    {
        var view = new ParticleView(new() { Rate = 2000, Bursts = [(0, 5)], Loop = true, Life = 0.1f, Most = 300, Speed = 100, Tumble = 2, IsFree = true }) { PlaysByItself = true };
        var turn = new Clip("turn", 0.3f) { Loop = true }.angle(0, 360).y(0, 20).color(Color.White, Color.Black);
        show(new Node { Components = [new Animator(turn)], Children = [view, new TrailView(), new SkeletonView(SkeletonTests.Archer) { Loop = true, AnimationName = "fire" }] });
        Assert.Equal(0, Memory.takenBy(50, moment));

        void moment()
        {
            world.World.stepAndFrame();
            list.collect(world.World);
        }
    }

    SpriteInstance[] drawn()
    {
        list.collect(world.World);
        return [.. Enumerable.Range(0, list.Count).Select(i => list[i])];
    }

    void show(Node node) => world.load(new Node { Children = [new Camera { Sees = node }, node] });
}
