namespace Tests.Lib.shader;

public class ShaderValueTests
{
    [Fact]
    public void Values_arrive_at_the_frames_end_and_leave_the_others_alone()
    {
        using var world = new TestWorld();
        var uv = new Assets.Lib.shader.sprite_uv.bhv();
        var clipping = new Assets.Lib.shader.sprite_clipping.bhv();
        var model = new Assets.Resources.shader.gui_model.bhv { AddColor = Color.White };
        var sprite = new StageSprite { Components = [uv, clipping] };
        var image = new Image { Components = [model] };
        world.load(new Node { Children = [sprite, image] });
        sprite.Values.GrayScale = 0.5f;
        uv.TexPosX = 0.25f;
        clipping.Fill = 0.3f;
        world.step();
        Assert.Equal(new Vector4(1, 1, 0.25f, 0), sprite.Values.MainTexSt);
        Assert.Equal(0.3f, sprite.Values.Fill);
        Assert.Equal(0.5f, sprite.Values.GrayScale);
        Assert.Equal(Color.White, image.Values.AddColor);
    }
}
