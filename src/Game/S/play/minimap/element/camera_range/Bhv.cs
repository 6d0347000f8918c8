using Assets.Lib.gameobj;

namespace Assets.S.play.minimap.element.camera_range;

/// <summary>The part of the battlefield that the camera shows.</summary>
public sealed class Bhv(Node img) : element.Bhv(img)
{
    public Bhv size(float width)
    {
        Img.setLocalScaleX(width).setLocalX(width * 0.5f);
        return this;
    }

    public override void updatePos()
    {
        if (PlayBhv.StageBhv.BF is not { isActive: true } field) return;
        var picture = PlayBhv.StageBhv.DirCamera.picture;
        MinimapBhv.teleportByBattlefieldPos(Node, field.cameraOffset + picture.shift);
        size(picture.width * StageBhv.Width * MinimapBhv.Size / field.width);
    }
}
