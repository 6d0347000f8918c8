namespace Tests.Engine;

public class NodeTests
{
    [Fact]
    public void Handlers_run_at_once_and_in_order()
    {
        using var world = new TestWorld();
        var heard = new List<string>();
        Node inner;
        var root = new Node { Children = [inner = new Node("inner") { Active = false, Components = [new Probe(heard)] }] };
        world.load(root);
        Assert.Empty(heard);

        inner.Active = true;
        Assert.Equal(["awake", "enable"], heard);
        root.Active = false;
        root.Active = true;
        world.step();
        inner.destroy();
        Assert.True(inner.IsDestroyed);
        world.step();
        Assert.Equal(["awake", "enable", "disable", "enable", "begin", "step", "frame"], heard[..7]);
        Assert.Equal(["disable", "destroyed"], heard[^2..]);
        Assert.Empty(root.Children);
    }

    [Fact]
    public void One_components_exception_stops_no_other()
    {
        using var world = new TestWorld();
        var heard = new List<string>();
        world.load(new Node { Components = [new Thrower(), new Probe(heard)] });
        world.expectErrors();
        world.step();
        Assert.Contains("step", heard);
        Assert.Single(world.Errors);
    }

    [Fact]
    public void Changing_scenes_ends_the_old_one_and_keeps_lasting_objects()
    {
        using var world = new TestWorld();
        var heard = new List<string>();
        var lasting = world.World.Scenes.Lasting.addChild(new Node("kept"));
        world.load(new Node("first") { Components = [new Probe(heard)] });
        world.World.Scenes.register("second", () => new Node("other"));
        var load = world.World.Scenes.loadLater("second");
        world.step(3);
        Assert.Equal(0.9f, load.Progress);
        Assert.Equal("test", world.World.Scenes.ActiveName);
        load.AllowActivation = true;
        world.step();
        Assert.Equal("destroyed", heard[^1]);
        Assert.Equal("second", world.World.Scenes.ActiveName);
        Assert.Same(lasting, world.World.Scenes.findByName("kept"));
    }

    sealed class Probe(List<string> heard) : Component, IAwake, IEnable, IDisable, IBegin, IFixedStep, IFrame, IDestroy
    {
        public void awake() => heard.Add("awake");
        public void enable() => heard.Add("enable");
        public void disable() => heard.Add("disable");
        public void begin() => heard.Add("begin");
        public void fixedStep(float dt) => heard.Add("step");
        public void frame(float dt) => heard.Add("frame");
        public void destroyed() => heard.Add("destroyed");
    }

    sealed class Thrower : Component, IFixedStep
    {
        public void fixedStep(float dt) => throw new InvalidOperationException("meant");
    }
}
