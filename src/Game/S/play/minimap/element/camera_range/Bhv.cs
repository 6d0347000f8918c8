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
        var left = field.cameraOffset + picture.shift;
        var right = MathF.Min(field.width, left + picture.width * StageBhv.Width);
        // The picture may run past the ends of the field, but not those of the map.
        left = MathF.Max(0, left);
        MinimapBhv.teleportByBattlefieldPos(Node, left);
        size((right - left) * MinimapBhv.Size / field.width);
    }
}
