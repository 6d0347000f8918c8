using System.Text.Json;

namespace Assets.S.play.stage.bg;

static class Layout
{
    /// <summary>What hangs before the actors, behind numbers and effects.</summary>
    const int frontOrder = -3000;

    /// <summary>The layers of a place, as its list tells them, and the theatre's light over them.</summary>
    public static Node build(string place)
    {
        var path = $"play/bg/{place}";
        var root = new Node(path + "/obj");
        if (World.Current.Resources.text(path + "/layers") is not { } list)
        {
            Log.error($"{path}: the place has no layers");
            return root;
        }
        using var layers = JsonDocument.Parse(list);
        foreach (var layer in layers.RootElement.EnumerateArray())
        {
            if (World.Current.Resources.sprite(layer.GetProperty("sprite").GetString()!) is not { } picture) continue;
            var depth = (int)MathF.Round(layer.GetProperty("scroll").GetSingle() * 1000);
            var front = layer.GetProperty("front").GetBoolean();
            root.addChild(strip(picture, depth, layer.GetProperty("speed").GetSingle(), front));
        }
        root.add(new CtrlBhv());
        return root;
    }

    static Strip strip(Sprite picture, int depth, float drift, bool front) => new()
    {
        Name = picture.Path,
        Sprite = picture,
        Layer = front ? SortingLayer.StageFx : SortingLayer.Background,
        Order = front ? frontOrder + depth : depth,
        Components = [new Bhv { Depth = depth, Drift = drift }],
    };
}
