/*
 * Writes a clip's values onto a node at a given time, for the animator layer that holds the node
 * and passes it in. Tracks keep nothing about the nodes they move, so one clip can run on many at
 * once. Leaving a clip undoes poses only: colours and fields have no reset and keep the last value
 * written.
 */
namespace Engine;

/// <summary>One value of one object during a clip.</summary>
abstract class ClipTrack(string path)
{
    public string Path => path;

    public abstract void apply(Node node, float time);

    /// <summary>Gives the value back that the object has without the clip.</summary>
    public virtual void reset(Node node) { }
}

enum PosePart { X, Y, ScaleX, ScaleY, Angle, Alpha }

sealed class PoseTrack(string path, PosePart part, Curve curve) : ClipTrack(path)
{
    public override void apply(Node node, float time) => set(node, curve.at(time));

    /// <summary>
    /// The values of Pose.Rest: factors and alpha rest at 1, shifts and the angle at 0.
    /// </summary>
    public override void reset(Node node) => set(node, part is PosePart.ScaleX or PosePart.ScaleY or PosePart.Alpha ? 1 : 0);

    void set(Node node, float v)
    {
        // Replaces one part and keeps the rest, so several tracks can share a node. Alpha is
        // clamped since an ease may overshoot: OutBack from 0 to 1 rises to about 1.1.
        var pose = node.Pose;
        node.Pose = part switch
        {
            PosePart.X => pose with { Shift = pose.Shift with { X = v } },
            PosePart.Y => pose with { Shift = pose.Shift with { Y = v } },
            PosePart.ScaleX => pose with { Scale = pose.Scale with { X = v } },
            PosePart.ScaleY => pose with { Scale = pose.Scale with { Y = v } },
            PosePart.Angle => pose with { Angle = v },
            _ => pose with { Alpha = Math.Clamp(v, 0, 1) },
        };
    }
}

sealed class ColorTrack(string path, Color first, Color last, Curve way) : ClipTrack(path)
{
    public override void apply(Node node, float time)
    {
        var color = Color.lerp(first, last, way.at(time));
        switch (node)
        {
            case Widget widget: widget.Color = color; break;
            case StageSprite sprite: sprite.Color = color; break;
            case SkeletonView skeleton: skeleton.Color = color; break;
        }
    }
}

sealed class FieldTrack<T>(string path, Action<T, float> set, Curve curve) : ClipTrack(path) where T : class
{
    public override void apply(Node node, float time)
    {
        if (node.get<T>() is { } target) set(target, curve.at(time));
    }
}
