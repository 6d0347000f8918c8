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
        hand = jsonNode.vector2("hand", usual.hand);
        isLoose = jsonNode.flag("loose");
        isEmpty = jsonNode.flag("empty");
    }

    public Vector3 scale { get; } = Vector3.One;

    public Vector3 rotation { get; }

    public Vector3 position { get; }

    /// <summary>Where the hand is that draws the string, in units of the bow's drawing from its grip.</summary>
    public Vector2 hand { get; }

    /// <summary>The hand has let the string go.</summary>
    public bool isLoose { get; }

    /// <summary>The hand holds no arrow.</summary>
    public bool isEmpty { get; }
}
