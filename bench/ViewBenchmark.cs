using Assets.G.ui.style;

namespace Bench;

/// <summary>
/// A frame of a window with three places of the stage, as the list of dungeons shows them. Its name tells what the
/// graphics card gets: rectangles, and pages with their size.
/// </summary>
sealed class ViewBenchmark : Benchmark
{
    readonly World outside = World.Current;
    readonly World world = new();
    readonly DrawList list = new();
    readonly DrawBatches batches = new();

    public ViewBenchmark()
    {
        var content = PackedContent.beside();
        world.Resources.Content = content;
        world.Scenes.register("views", () => new Canvas
        {
            Children =
            [
                Style.view("mine", new(28, 86, 744, 122), 0.72f, left: 0, lower: 410, light: new(500, 20),
                    Puppet.hero(120, 100), Puppet.monster("coin_snail", 280, 100), Puppet.monster("chest_mimic", 380, 100)),
                Style.view("hollow", new(28, 216, 744, 122), 0.72f, left: 0, lower: 410, light: new(500, 20),
                    Puppet.hero(120, 100), Puppet.companion("wizard", 200, 100), Puppet.monster("lamp_moth", 380, 100)),
                Style.view("tower", new(28, 346, 744, 122), 0.72f, left: 0, lower: 410, light: new(500, 20),
                    Puppet.hero(120, 100), Puppet.companion("priest", 200, 100), Puppet.monster("wick_goblin", 380, 100)),
            ],
        });
        world.Scenes.load("views");
        run();
        world.enter();
        var pages = new HashSet<int>();
        for (var i = 0; i < list.Count; i++)
            if (list[i].Page >= 0) pages.Add((int)list[i].Page);
        var bytes = 0L;
        foreach (var number in pages)
        {
            using var page = content.page(number, takesBlocks: true)!;
            bytes += page.Size;
        }
        Name = $"view: 3 places, {list.Count} rectangles, {pages.Count} pages of {bytes >> 20} MB";
        outside.enter();
    }

    public override string Name { get; }

    public override void run()
    {
        world.enter();
        world.frame(0.016f);
        list.collect(world);
        batches.build(list);
        outside.enter();
    }
}
