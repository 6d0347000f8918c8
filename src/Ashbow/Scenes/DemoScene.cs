namespace Ashbow;

/// <summary>A code-made scene that shows every value of the shader; developers compare its picture after a change.</summary>
static class DemoScene
{
    [Template("scene/demo")]
    static Node build()
    {
        var stage = new Node("stage");
        for (var i = 0; i < 10; i++)
            stage.addChild(new StageSprite
            {
                Sprite = Sprite.Plain,
                Color = Color.hex("E8A33D"),
                LocalScale = new(60, 60),
                Angle = i * 9,
                LocalPosition = new(-360 + i * 80, 150, 0),
                Values = new() { Fill = (i + 1) / 10f, GrayScale = i / 9f, AddColor = new(0, 0, 1, i / 18f) },
            });
        return new("demo") { Children = [stage, new Camera { Sees = stage }] };
    }
}
