using System.Text.Json;

namespace Assets.S.play.stage.bg;

static class Layout
{
    /// <summary>Stands in for places that nobody has drawn.</summary>
    const string usualPlace = "dusk";

    /// <summary>What hangs before the actors, behind numbers and effects.</summary>
    const int frontOrder = -10000;

    /// <summary>The theatre's light falls on everything but numbers and effects.</summary>
    const int lightOrder = -1000;

    /// <summary>The layers of a place, as its list tells them, and the theatre's light over them.</summary>
    public static Node build(string place)
    {
        var root = new Node($"play/bg/{place}/obj");
        using var layers = JsonDocument.Parse(layersOf(place) ?? layersOf(usualPlace) ?? "[]");
        foreach (var layer in layers.RootElement.EnumerateArray())
        {
            var name = layer.GetProperty("sprite").GetString()!;
            if (World.Current.Resources.sprite(name) is not { } picture) continue;
            var depth = (int)MathF.Round(layer.GetProperty("scroll").GetSingle() * 1000);
            var front = layer.GetProperty("front").GetBoolean();
            root.addChild(strip(picture, depth, layer.GetProperty("speed").GetSingle(), front));
        }
        root.addChild(new StageSprite
        {
            Name = "light",
            Sprite = World.Current.Resources.sprite("backgrounds/stage_light"),
            Layer = SortingLayer.StageFx,
            Order = lightOrder,
        });
        root.add(new CtrlBhv());
        return root;
    }

    static string? layersOf(string place) => World.Current.Resources.text($"play/bg/{place}/layers");

    static Strip strip(Sprite picture, int depth, float drift, bool front) => new()
    {
        Name = picture.Path,
        // The view begins with the left end of the picture.
        X = (picture.Size.X / picture.PixelsPerUnit - StageBhv.Width) / 2,
        Sprite = picture,
        Layer = front ? SortingLayer.StageFx : SortingLayer.Background,
        Order = front ? frontOrder + depth : depth,
        Components = [new Bhv { Depth = depth, Drift = drift }],
    };
}
