using Assets.S.play.stage.screen;

namespace Tests.S.play.stage;

public class CameraTests : IDisposable
{
    readonly PlayedScene scene = new();

    public void Dispose() => scene.Dispose();

    [Fact]
    public void The_camera_stays_on_the_battlefield_until_its_own_setting_is_released()
    {
        var stage = PlayedScene.Stage;
        var (camera, field) = (stage.DirCamera.reset(0), stage.BF);

        var first = field.set(0, 1000);
        var second = field.set(0, 2000);
        camera.setPosition(1500);
        Assert.Equal(1200, camera.position);
        camera.setPosition(-50);
        Assert.Equal(0, camera.position);

        field.release(first);
        Assert.True(field.isActive);
        field.release(second);
        camera.setPosition(-50);
        Assert.Equal(-50, camera.position);
        Assert.Equal(-50, PlayBhv.Current.StageCameraDirector.X);
    }

    [Fact]
    public void Drags_move_the_view_only_where_they_are_allowed()
    {
        var camera = PlayedScene.Stage.DirCamera.reset(0);
        camera.drag(10);
        Assert.Equal(0, camera.position);
        camera.setDragEnabled(true).drag(10);
        Assert.Equal(20, camera.position);
    }

    [Fact]
    public void A_change_of_place_hides_behind_the_curtain_and_dimming_does_without()
    {
        scene.Test.step();
        var screen = PlayedScene.Stage.Screen;
        var curtain = screen.Curtain!;
        bool isHung() => curtain.Children.Any(part => part.Active);

        screen.fadeOut(0, 0.7f);
        scene.Test.step(10);
        Assert.False(isHung());

        screen.fadeOut(0, 1);
        while (screen.state == ScreenState.fade_out) scene.Test.step();
        var halves = curtain.Children.Where(half => half.Active).Cast<StageSprite>().OrderBy(half => half.X).ToArray();
        Assert.Equal(2, halves.Length);
        Assert.True(edge(halves[0], 1) > 0 && edge(halves[1], -1) < 0);
        Assert.True(edge(halves[0], -1) < -StageBhv.Width / 2 && edge(halves[1], 1) > StageBhv.Width / 2);

        screen.fadeIn(0, 1);
        while (screen.state == ScreenState.fade_in) scene.Test.step();
        Assert.False(isHung());

        screen.turnOff(0, 1);
        Assert.Equal((1, false), (screen.Transparent, isHung()));
        screen.fadeIn(0, 1);
        scene.Test.step(10);
        Assert.False(isHung());

        static float edge(StageSprite half, int side) => half.X + side * MathF.Abs(half.LocalScale.X) * half.Sprite!.Size.X / half.Sprite.PixelsPerUnit / 2;
    }
}
