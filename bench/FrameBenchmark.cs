namespace Bench;

/// <summary>The processor's share of a full frame: 500 moving sprites of 12 pages and 60 labels.</summary>
sealed class FrameBenchmark : Benchmark
{
    readonly DrawList list = new();
    readonly DrawBatches batches = new();
    readonly List<Node> moving = [];

    public FrameBenchmark()
    {
        var stage = new Node { Smooth = true };
        for (var i = 0; i < 50; i++)
        {
            var unit = stage.addChild(new Node { LocalPosition = new(i * 8 - 200, 0, 0), Angle = i });
            moving.Add(unit);
            for (var part = 0; part < 10; part++)
                unit.addChild(new StageSprite { Sprite = sprite(i % 12), Layer = (SortingLayer)(i % 3), Order = part, LocalPosition = new(part, part, i) });
        }
        var texts = new Canvas();
        for (var i = 0; i < 60; i++)
            texts.addChild(new Label { Box = new(i % 4 * 200, i / 4 * 30, 200, 0), Text = "Level [ffff00]164[-] 12,840a", Style = FontStyle.Heavy });
        World.Current.Resources.Content ??= PackedContent.beside();
        World.Current.Scenes.register("frame", () => new Node { Children = [stage, new Camera { Sees = stage }, texts] });
        World.Current.Scenes.load("frame");
        World.Current.frame(0);
    }

    public override string Name => "frame: 500 sprites and 60 labels collected";

    public override void run()
    {
        for (var i = 0; i < moving.Count; i++) moving[i].X += 0.01f;
        list.collect(World.Current);
        batches.build(list);
    }

    static Sprite sprite(int page) => new() { Page = page, Region = new(0, 0, 40, 60), Size = new(50, 70), Offset = new(5, 5) };
}
