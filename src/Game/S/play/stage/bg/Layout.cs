using Assets.Framework.res;

namespace Assets.S.play.stage.bg;

static class Layout
{
    /// <summary>What hangs before the actors, behind numbers and effects.</summary>
    const int frontOrder = -10000;

    /// <summary>The theatre's light falls on everything but numbers and effects.</summary>
    const int lightOrder = -1000;

    /// <summary>The layers of a place, as its list tells them, and the theatre's light over them.</summary>
    public static Node build(string place, int visit)
    {
        var root = new Node($"play/bg/{place}/obj");
        foreach (var layer in PlaceLayer.of(place, visit))
            if (World.Current.Resources.sprite(layer.Sprite) is { } picture) root.addChild(strip(picture, layer));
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

    static Strip strip(Sprite picture, PlaceLayer layer)
    {
        var depth = (int)MathF.Round(layer.Scroll * 1000);
        return new(SceneryPart.of(layer, picture))
        {
            Name = picture.Path,
            // The view begins with the left end of the picture.
            X = (picture.Size.X / picture.PixelsPerUnit - StageBhv.Width) / 2 - CtrlBhv.Margin,
            Sprite = picture,
            Layer = layer.IsFront ? SortingLayer.StageFx : SortingLayer.Background,
            Order = layer.IsFront ? frontOrder + depth : depth,
            Components = [new Bhv { Depth = depth, Drift = layer.Speed }],
        };
    }
}
