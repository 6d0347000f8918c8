namespace Tests.Engine.Drawing;

public sealed class DrawListTests : IDisposable
{
    readonly TestWorld test = new();
    readonly DrawList list = new();

    public void Dispose() => test.Dispose();

    [Fact]
    public void Stage_is_drawn_by_layer_then_order_then_far_first_then_as_it_comes()
    {
        // Who stands on something further back lies there with it.
        var actor = new Node { Children = [dot(3, SortingLayer.StageUnit, 0, 0.1f)] };
        actor.LocalPosition = new(0, 0, -15000);
        show(
            dot(7, SortingLayer.StageFx, 0, 0),
            dot(6, SortingLayer.StageUnit, 1, 500),
            dot(4, SortingLayer.StageUnit, 0, -15000),
            dot(5, SortingLayer.StageUnit, 0, -15000),
            actor,
            dot(2, SortingLayer.StageUnit, 0, 6000),
            dot(1, SortingLayer.Background, 100, -9));
        Assert.Equal([1, 2, 3, 4, 5, 6, 7], widths());
    }

    [Fact]
    public void Views_are_drawn_one_after_the_other_and_the_interface_last()
    {
        var far = new Node { Children = [dot(1, SortingLayer.Overlay, 9, 0)] };
        var near = new Node { Children = [dot(2, SortingLayer.Background, 0, 0)] };
        test.load(new Node
        {
            Children =
            [
                new Canvas { Children = [dot(3, SortingLayer.Background, 0, 0)] },
                new Camera { Sees = far },
                new Camera { Sees = near },
                far, near,
            ],
        });
        Assert.Equal([1, 2, 3], widths());
    }

    [Fact]
    public void What_moves_in_steps_is_drawn_in_between_but_jumps_are_not()
    {
        var walker = dot(1, SortingLayer.StageUnit, 0, 0);
        var jumper = dot(1, SortingLayer.StageUnit, 1, 0);
        var plain = dot(1, SortingLayer.StageUnit, 2, 0);
        show(new Node { Smooth = true, Children = [walker, jumper] }, plain);
        var wrapper = dot(1, SortingLayer.StageUnit, 3, 0);
        walker.Parent!.addChild(wrapper);
        foreach (var node in new[] { walker, jumper, plain, wrapper }) node.add(new Walk());
        test.step(2);
        jumper.add(new Step(node => node.snap()));
        wrapper.add(new Step(node => node.shift(new(-1000, 0))));

        // One step and a third of the next: drawn a third of the way from the last place but one.
        test.World.advance(GameTime.FixedStep * 4 / 3.0);
        list.collect(test.World);
        Assert.Equal(20 + 10 / 3f, middle(0), 0.01f);
        Assert.Equal(30, middle(1), 0.01f);
        Assert.Equal(30, middle(2), 0.01f);
        Assert.Equal(20 + 10 / 3f - 1000, middle(3), 0.01f);
    }

    [Fact]
    public void On_any_screen_a_steady_walker_moves_the_same_way_each_frame()
    {
        var walker = dot(1, SortingLayer.StageUnit, 0, 0);
        show(new Node { Smooth = true, Children = [walker] });
        walker.add(new Walk());
        test.step(2);
        foreach (var rate in new[] { 60, 75, 144 })
        {
            test.World.advance(1.0 / rate);
            list.collect(test.World);
            for (var i = 0; i < 50; i++)
            {
                var last = middle(0);
                test.World.advance(1.0 / rate);
                list.collect(test.World);
                Assert.Equal(10 / GameTime.FixedStep / rate, middle(0) - last, 0.01f);
            }
        }
    }

    [Fact]
    public void Batches_split_only_when_more_pages_are_seen_than_fit()
    {
        show([.. Enumerable.Range(0, 40).Select(i => page(i % 20, i))]);
        list.collect(test.World);
        var batches = new DrawBatches();
        batches.build(list);

        var drawn = new List<int>();
        for (var b = 0; b < batches.Count; b++)
            foreach (var item in batches.instancesOf(b)) drawn.Add(batches.pagesOf(b)[(int)item.Page]);
        Assert.Equal(Enumerable.Range(0, 40).Select(i => i % 20), drawn);
        Assert.Equal(3, batches.Count);
    }

    [Fact]
    public void Only_what_is_seen_is_drawn_with_no_more_than_it_needs()
    {
        var grey = dot(10, SortingLayer.Background, 2, 0);
        grey.Values.GrayScale = 1;
        var outside = dot(10, SortingLayer.Background, 1, 0);
        outside.X = 420;
        var turned = dot(50, SortingLayer.Background, 3, 0);
        (turned.X, turned.Angle) = (420, 30);
        show(new Panel(dot(100, SortingLayer.Background, 0, 0), dot(30, SortingLayer.Background, 0, 0)), outside, grey, turned);
        list.collect(test.World);
        var batches = new DrawBatches(splitsByNeeds: true);
        batches.build(list);

        Assert.Equal(
            [(DrawNeeds.Pictures | DrawNeeds.Clip, 1), (DrawNeeds.Pictures, 1), (DrawNeeds.Pictures | DrawNeeds.Effects, 1), (DrawNeeds.Pictures, 1)],
            Enumerable.Range(0, batches.Count).Select(b => (batches[b].Needs, batches[b].Count)));
    }

    [Theory]
    [InlineData(800, 1, 1)]
    [InlineData(800, 0.99f, 2)]
    [InlineData(799, 1, 2)]
    public void What_is_hidden_behind_the_whole_canvas_is_not_drawn(float width, float alpha, int drawn)
    {
        test.load(new Canvas { Children = [new Image { Sprite = Sprite.Plain, Box = new(9, 9, 9, 9) }, new Image { Sprite = Sprite.Plain, Box = new(0, 0, width, 480), Alpha = alpha }] });
        list.collect(test.World);
        var batches = new DrawBatches();
        batches.build(list);
        Assert.Equal(drawn, batches[0].Count);
    }

    [Theory]
    [InlineData(1280, 768, 0, 0, 1280, 768)]
    [InlineData(1920, 1080, 60, 0, 1800, 1080)]
    [InlineData(1000, 1000, 0, 200, 1000, 600)]
    [InlineData(1, 1, 0, 0, 1, 1)]
    public void Any_window_shows_the_whole_canvas(int width, int height, int x, int y, int boxWidth, int boxHeight)
    {
        var box = Letterbox.fit(width, height);
        Assert.Equal(new(x, y, boxWidth, boxHeight), box);
        Assert.Equal(new Vector2(-400, 240), box.toCanvas(new(x, y)));
    }

    void show(params Node[] nodes)
    {
        var stage = new Node { Children = nodes };
        test.load(new Node { Children = [stage, new Camera { Sees = stage }] });
    }

    /// <summary>Told apart by its width.</summary>
    static StageSprite dot(int width, SortingLayer layer, int order, float z) =>
        new() { Sprite = Sprite.Plain, LocalScale = new(width, 1), Layer = layer, Order = order, LocalPosition = new(0, 0, z) };

    static StageSprite page(int number, int order) =>
        new() { Sprite = new() { Page = number, Region = new(0, 0, 1, 1), Size = Vector2.One }, Order = order };

    IEnumerable<int> widths()
    {
        list.collect(test.World);
        return Enumerable.Range(0, list.Count).Select(i => (int)MathF.Round(list[i].AxisX.X));
    }

    float middle(int i) => list[i].Corner.X + 0.5f;

    /// <summary>Cuts its content off 20 units from its middle.</summary>
    sealed class Panel : Node
    {
        public Panel(params Node[] content) => Children = content;

        protected internal override void draw(DrawList list, in Matrix3x2 place) => list.State.clipTo(new(-20, -20, 40, 40));
    }

    sealed class Walk : Component, IFixedStep
    {
        public void fixedStep(float dt) => Node.X += 10;
    }

    sealed class Step(Action<Node> action) : Component, IFixedStep
    {
        public void fixedStep(float dt) => action(Node);
    }
}
