namespace Ashbow;

/// <summary>Shows all that moves by itself: figures, clips, particles and trails. For a series of pictures after a change.</summary>
static class MotionScene
{
    static readonly Emitter scraps = new()
    {
        Bursts = [(0, 40)], Seconds = 1, Loop = true, Area = new(20, 6), Life = (0.6f, 1), Speed = (120, 260), Direction = (40, 140),
        Gravity = new(0, -420), Drag = 1.5f, Size = (5, 11), Spin = (-300, 300), Tumble = (0.8f, 2),
        Colors = [(0, Color.hex("D8452F")), (0.5f, Color.hex("F0A830")), (1, Color.hex("FFF6E3"))], ColorOverLife = [(0.7f, Color.White), (1, new(1, 1, 1, 0))],
    };

    static readonly Emitter sparks = new()
    {
        Rate = 60, Loop = true, IsFree = true, Life = (0.3f, 0.6f), Speed = (5, 30), Gravity = new(0, -60), Size = (2, 4),
        Colors = [(0, Color.hex("F0A830")), (1, Color.hex("FFF6E3"))], SizeOverLife = [(0, 1), (1, 0)],
    };

    static readonly Clip fly = new Clip("fly", 2) { Loop = true }
        .x([(0, -150), (1, 150, Ease.InOut), (2, -150, Ease.InOut)])
        .y([(0, 0), (0.5f, 60, Ease.Out), (1, 0, Ease.In), (1.5f, -60, Ease.Out), (2, 0, Ease.In)]);

    static readonly Clip pop = new Clip("pop", 1, Ease.OutBack) { Loop = true }
        .during(0, 0.18f).scale(0.94f, 1).y(-12, 0).alpha(0, 1);

    [Template("scene/motion")]
    static Node build()
    {
        var ground = new Node("ground")
        {
            Smooth = true,
            Children =
            [
                new StageSprite { Sprite = Sprite.Plain, Color = Color.hex("6B5A78"), LocalScale = Camera.CanvasSize, Layer = SortingLayer.Background },
                new Node { LocalPosition = new(230, -160, 0), Children = [new ParticleView(scraps) { PlaysByItself = true }] },
                new Node
                {
                    LocalPosition = new(210, 110, 0),
                    Components = [new Animator(fly)],
                    Children = [new TrailView { Seconds = 0.5f, Width = [(0, 14), (1, 0)], Colors = [(0, Color.hex("FFF6E3")), (1, Color.hex("F0A83000"))] }, new ParticleView(sparks) { PlaysByItself = true }],
                },
                new StageSprite { Sprite = World.Current.Resources.sprite("icons/trophy"), LocalPosition = new(60, -130, 0), Components = [new Animator(pop)] },
            ],
        };
        addFigure(ground, "wizard", -300, "idle");
        addFigure(ground, "wizard", -180, "cast");
        addFigure(ground, "swordfighter", -40, "run");
        return new("motion") { Children = [ground, new Camera { Sees = ground }] };
    }

    static void addFigure(Node ground, string name, float x, string clip)
    {
        if (SkeletonData.load($"play/companion/{name}/skeleton") is { } data)
            ground.addChild(new SkeletonView(data) { LocalPosition = new(x, -150, 0), Loop = true, AnimationName = clip });
    }
}
