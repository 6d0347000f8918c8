namespace Bench;

/// <summary>A step and a frame of a full stage: 30 walking figures of 12 parts with an animator each, and 300 particles.</summary>
sealed class AnimationBenchmark : Benchmark
{
    const string walk = """{"move": {"frames": 8, "loop": true, "keys": [{"at": 0, "p1": [10], "p5": [-30], "p9": [4, 2]}, {"at": 4, "p1": [-10], "p5": [30], "reach": {"p3": [30, 40]}}]}}""";

    readonly DrawList list = new();

    public AnimationBenchmark()
    {
        var figure = new SkeletonData
        {
            Poses = System.Text.Json.JsonDocument.Parse(walk).RootElement,
            Parts = [.. Enumerable.Range(0, 12).Select(i => new SkeletonPart
            {
                Name = i == 0 ? "body" : "p" + i, Parent = i == 0 ? null : i == 3 ? "p2" : "body", Pivot = new(i * 5, i * 7), Tip = new(i * 9, i * 3),
            })],
        };
        var sway = new Clip("sway", 1) { Loop = true }.angle([(0, -2), (0.5f, 2), (1, -2)]).scale(1, 1.1f);
        var stage = new Node { Smooth = true };
        for (var i = 0; i < 30; i++)
            stage.addChild(new Node { X = i * 10, Components = [new Animator(sway)], Children = [new SkeletonView(figure) { Loop = true, AnimationName = "move" }] });
        stage.addChild(new ParticleView(new() { Rate = 300, Loop = true, Life = 1, Most = 300, Speed = 50, Tumble = 1 }) { PlaysByItself = true });
        World.Current.Scenes.register("animation", () => new Node { Children = [stage, new Camera { Sees = stage }] });
        World.Current.Scenes.load("animation");
        World.Current.frame(0);
        for (var i = 0; i < 100; i++) run();
    }

    public override string Name => "frame: 30 figures posed, 300 particles";

    public override void run()
    {
        World.Current.stepAndFrame();
        list.collect(World.Current);
    }
}
