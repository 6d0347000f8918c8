namespace Assets.G.ui.style;

/// <summary>
/// A living figure for windows and for scenes beside play, with its feet at a place and its shadow below. It is made each
/// time it appears, so the hero wears what he wears on the stage, and closed windows hold no pictures.
/// </summary>
public abstract class Puppet : LivingWidget, IForeseen
{
    /// <summary>Stage units that the picture of a shadow is wide.</summary>
    const float shadowWidth = 48;

    Node? figure;

    protected Puppet(float x, float y, string motion)
    {
        Box = new(x, y, 0, 0);
        Motion = motion;
        add(new Unveiling());
    }

    /// <summary>The name of a clip: "idle", "move", "cast", "damaged", "dead" …</summary>
    public string Motion { get; private set; }

    /// <summary>How high it floats over its shadow.</summary>
    public float Lift
    {
        get;
        set
        {
            field = value;
            figure?.Y = value;
        }
    }

    /// <summary>Multiplies its colours: dark for one who stands in the night.</summary>
    public Color Tint
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            paint();
        }
    } = Color.White;

    /// <summary>With his bow. His clips are "idle", "run", "fire", "damaged" and "dead".</summary>
    public static Puppet hero(float x, float y, string motion = "idle") => new HeroPuppet(x, y, motion);

    public static Puppet companion(string name, float x, float y, string motion = "idle") => new CompanionPuppet(name, x, y, motion);

    /// <summary>Looks to the left.</summary>
    public static Puppet monster(string name, float x, float y, string motion = "idle", float lift = 0) =>
        new UnitPuppet<Framework.res.MonsterSprDefine>(name, -1, x, y, motion) { Lift = lift };

    /// <summary>One of the town's people or guards, who look to the right.</summary>
    public static Puppet townsman(string name, float x, float y, string motion = "idle") => new UnitPuppet<Framework.res.MercenSprDefine>(name, 1, x, y, motion);

    /// <summary>Starts a motion anew.</summary>
    public void play(string motion)
    {
        Motion = motion;
        if (figure != null) start();
    }

    void IForeseen.foresee()
    {
        if (figure == null && make() != null) start();
    }

    /// <summary>The figure in stage units with its foot on the origin, and how wide it stands; none without pictures.</summary>
    protected abstract (Node Figure, float Width)? make();

    /// <summary>Begins <see cref="Motion"/>.</summary>
    protected abstract void start();

    protected override void advance(float dt) { }

    protected override void appear()
    {
        // Where nothing is drawn, nobody appears.
        if (World.Current.Resources.sprite("props/shadow") is not { } shadow || make() is not var (made, width)) return;
        addChild(new StageSprite { Sprite = shadow, Layer = SortingLayer.StageUnit, LocalScale = new(width / shadowWidth) });
        figure = addChild(made);
        figure.Y = Lift;
        paint();
        start();
        // Neighbours don't move in step.
        advance(MathF.Abs(Box.X * 0.037f % 1));
    }

    void paint()
    {
        if (figure?.find<StageSprite>() is { } picture) picture.Color = Tint;
    }

    protected override void vanish()
    {
        figure = null;
        foreach (var child in Children) child.destroy();
    }
}
