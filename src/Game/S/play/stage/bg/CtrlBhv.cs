namespace Assets.S.play.stage.bg;

/// <summary>Moves all layers of a background together.</summary>
public sealed class CtrlBhv : Component, IFixedStep
{
    /// <summary>The scenery goes on so far beside the view, for shakes.</summary>
    internal const float Margin = 10;

    /// <summary>Where the actors stand, from the middle of the scenery.</summary>
    const float road = -121;

    readonly List<Bhv> layers = [];
    float defaultPos;
    float pos;

    /// <summary>Stage units a second that the background scrolls by itself; 0 for none.</summary>
    public float Velocity { get; init; }

    /// <summary>Where the stage's camera stands.</summary>
    public float Pos
    {
        get => pos;
        set
        {
            if (pos == value) return;
            pos = value;
            apply();
        }
    }

    /// <summary>Added to <see cref="Pos"/>, so that a place doesn't always begin with the same view.</summary>
    public float DefaultPos
    {
        get => defaultPos;
        set
        {
            if (defaultPos == value) return;
            defaultPos = value;
            apply();
        }
    }

    public Daylight Light { get; } = new();

    /// <summary>Width of the widest layer.</summary>
    public float Size => Bhvs.Count == 0 ? 0 : Bhvs.Max(layer => ((Strip)layer.Node).Width);

    public IReadOnlyList<Bhv> Bhvs
    {
        get
        {
            if (layers.Count == 0) Node.findAll(layers);
            return layers;
        }
    }

    public void move(float dx) => Pos += dx;

    public void fixedStep(float _)
    {
        var dt = PlayBhv.Inst?.fixedDeltaTime ?? 0;
        for (var i = 0; i < Bhvs.Count; i++) layers[i].drift(dt);
        pos += MathF.Max(0, Velocity) * dt;
        apply();
        var light = Light.update(dt);
        for (var i = 0; i < layers.Count; i++) ((Strip)layers[i].Node).Color = light;
    }

    /// <summary>What doesn't scroll grows with the picture. The rest repeats itself sideways, and grows from the road up and down.</summary>
    internal void fill(WidePicture picture)
    {
        var children = Node.Children;
        for (var i = 0; i < children.Count; i++)
        {
            if (children[i] is not StageSprite { Sprite: { } sprite } layer) continue;
            if (layer.get<Bhv>() is { Depth: not 0 })
            {
                if (layer is Strip strip) strip.Seen = picture.width * StageBhv.Width + 2 * Margin;
                layer.LocalScale = new(1, picture.stretch);
                layer.LocalPosition = layer.LocalPosition with { Y = road * (1 - picture.stretch) };
                continue;
            }
            var size = picture.width * (1 + 2 * Margin / StageBhv.Width);
            var x = (size * sprite.Size.X / sprite.PixelsPerUnit - StageBhv.Width) / 2 - picture.width * Margin;
            layer.LocalScale = new(size);
            layer.LocalPosition = new(x, picture.y, layer.LocalPosition.Z);
        }
    }

    /// <summary>The view has jumped: nothing glides to its new place.</summary>
    internal void snap()
    {
        Node.snap();
        foreach (var layer in Bhvs) layer.snap();
    }

    void apply()
    {
        for (var i = 0; i < Bhvs.Count; i++) layers[i].Pos = defaultPos + pos;
    }
}
