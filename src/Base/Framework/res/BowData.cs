using System.Text.Json;

namespace Assets.Framework.res;

/// <summary>How the bow is held in each frame of a hero's motion, in pixels of the figure from its foot.</summary>
public sealed class BowData
{
    public BowData(JsonElement jsonNode)
    {
        offset = jsonNode.vector3("offset", offset);
        var usual = jsonNode.has("frame_default", out var first) ? new BowFrame(first, new()) : new();
        if (jsonNode.has("frames", out var list)) frames = [.. list.EnumerateArray().Select(f => new BowFrame(f, usual))];
    }

    public Vector3 offset { get; }

    public BowFrame[]? frames { get; }

    /// <summary>Puts a bow into the hands of a frame, or hides it where they are empty.</summary>
    public void hold(Node bow, int frame)
    {
        bow.Active = frames?.Length > frame;
        if (!bow.Active) return;
        var place = frames![frame];
        bow.LocalScale = new(place.scale.X, place.scale.Y);
        bow.Angle = place.rotation.Z;
        bow.LocalPosition = offset + place.position;
    }
}

/// <summary>The bow in one frame; the rotation is in degrees.</summary>
public sealed class BowFrame
{
    public BowFrame() { }

    public BowFrame(JsonElement jsonNode, BowFrame usual)
    {
        scale = jsonNode.vector3("scale", usual.scale);
        rotation = jsonNode.vector3("rotation", usual.rotation);
        position = jsonNode.vector3("position", usual.position);
    }

    public Vector3 scale { get; } = Vector3.One;

    public Vector3 rotation { get; }

    public Vector3 position { get; }
}
