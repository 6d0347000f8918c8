namespace Ashbow;

/// <summary>Shows what the shader can do, a row for each value; developers compare its picture after a change.</summary>
static class DemoScene
{
    static readonly string[] icons =
        ["icons/bow", "icons/gold", "icons/gem", "icons/soul", "icons/heart", "icons/shield", "icons/clock", "icons/trophy", "icons/arrow_ice", "icons/arrow_lava"];

    [Template("scene/demo")]
    static Node build()
    {
        var stage = new Node("stage")
        {
            Children =
            [
                new StageSprite { Sprite = Sprite.Plain, Color = Color.hex("3A2E45"), LocalScale = Camera.CanvasSize, Layer = SortingLayer.Background },
                row(200, (s, part) => s.Values.Fill = part),
                row(140, (s, part) => s.Values.GrayScale = part),
                row(80, (s, part) => s.Values.SwapColor = part),
                row(20, (s, part) => s.Values.AddColor = new(1, 1, 1, part)),
                row(-40, (s, part) => s.Values.MainTexSt = new(1 + part, 1 + part, part / 2, 0)),
                row(-100, (s, part) => s.Color = Color.lerp(Color.hex("FF8855"), Color.hex("5588FF22"), part)),
                row(-160, (s, part) => s.Angle = part * 180),
                row(-215, (s, part) => s.LocalScale *= new Vector2(part < 0.5f ? -1 : 1, 1) * (0.3f + part)),
            ],
        };
        return new("demo") { Children = [stage, new Camera { Sees = stage }] };
    }

    /// <summary>Ten icons with a value that goes from 0.1 to 1.</summary>
    static Node row(float y, Action<StageSprite, float> change)
    {
        var row = new Node { LocalPosition = new(0, y, 0) };
        for (var i = 0; i < icons.Length; i++)
        {
            var sprite = World.Current.Resources.sprite(icons[i]);
            var icon = new StageSprite { Sprite = sprite, LocalPosition = new(-342 + i * 76, 0, 0), LocalScale = new(52 / (sprite?.Size.Y ?? 1)) };
            change(icon, (i + 1) / 10f);
            row.addChild(icon);
        }
        return row;
    }
}
