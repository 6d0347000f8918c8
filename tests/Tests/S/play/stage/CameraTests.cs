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
        Assert.Equal(-50, PlayBhv.Inst!.StageCameraDirector.X);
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
}
