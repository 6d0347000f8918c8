using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>
/// A paper figure that is posed at run time: its parts in the order of painting, cut out as sprites, and its clips.
/// The packer makes it from a puppet's drawing and poses and stores it as JSON (<see cref="write"/>). All places are
/// those of the drawing, y down. Shared by all who show the figure.
/// </summary>
public sealed class SkeletonData
{
    static readonly WorldValue<Dictionary<string, SkeletonData?>> loaded = new(() => []);

    SkeletonClip[]? clips;

    /// <summary>The point that stands on the object's place.</summary>
    public Vector2 Foot { get; init; }

    /// <summary>Units of the stage for one of the drawing.</summary>
    public float Unit { get; init; } = 0.5f;

    public SkeletonPart[] Parts { get; init; } = [];

    public SkeletonPoint[] Points { get; init; } = [];

    /// <summary>The pose file as its author wrote it; <see cref="SkeletonClip"/> tells the format.</summary>
    public JsonElement Poses { get; init; }

    [JsonIgnore]
    public IReadOnlyList<SkeletonClip> Clips => clips ??= SkeletonClip.readAll(this);

    /// <summary>The figure at a content path, read once a world; none when missing.</summary>
    public static SkeletonData? load(string path)
    {
        if (loaded.Value.TryGetValue(path, out var data)) return data;
        return loaded.Value[path] = World.Current.Resources.bytes(path) is { } bytes ? read(bytes) : null;
    }

    public static SkeletonData read(ReadOnlySpan<byte> json) =>
        JsonSerializer.Deserialize(json, SkeletonJson.Default.SkeletonData) ?? throw new JsonException("An empty skeleton.");

    public byte[] write() => JsonSerializer.SerializeToUtf8Bytes(this, SkeletonJson.Default.SkeletonData);

    public SkeletonClip? clip(string name)
    {
        foreach (var clip in Clips)
            if (clip.Name == name) return clip;
        return null;
    }

    /// <summary>The number of a part, or -1.</summary>
    public int indexOf(string? part) => Array.FindIndex(Parts, p => p.Name == part);

    /// <summary>A named point of a slot, or none.</summary>
    public SkeletonPoint? point(string slot, string name) => Array.Find(Points, p => p.Slot == slot && p.Name == name);
}

/// <summary>One part of a figure, which turns about its pivot and is carried by its parent.</summary>
public sealed class SkeletonPart
{
    public required string Name { get; init; }

    public string? Parent { get; init; }

    public Vector2 Pivot { get; init; }

    /// <summary>The end that reaches for things: a hand, or where a string is held.</summary>
    public Vector2 Tip { get; init; }

    /// <summary>The part whose tip this one lengthens to, as a bow's string does.</summary>
    public string? Stretch { get; init; }

    /// <summary>The part whose tip this one lies in, as an arrow does.</summary>
    public string? Carry { get; init; }

    /// <summary>What is seen of it, from back to front.</summary>
    public SkeletonSheet[] Sheets { get; init; } = [];
}

/// <summary>
/// One layer of a part. The light must not turn with the part, so it may bring several pictures, each shaded for
/// another turn; the nearest is shown.
/// </summary>
public sealed class SkeletonSheet
{
    public SheetKind Kind { get; init; }

    public required SkeletonPicture[] Pictures { get; init; }
}

public enum SheetKind
{
    Paper,
    /// <summary>Fades as the figure's lights do.</summary>
    Light,
    /// <summary>The dark place of a light that has gone out.</summary>
    Hole,
}

public sealed class SkeletonPicture
{
    /// <summary>Content path of the sprite.</summary>
    public required string Path { get; init; }

    /// <summary>What the whole sprite covers in the unturned drawing: left, top, width and height.</summary>
    public required Rect Box { get; init; }

    /// <summary>The turn in degrees, clockwise, for which it was shaded.</summary>
    public float Turn { get; init; }
}

/// <summary>A place on a part where effects can be attached.</summary>
public sealed class SkeletonPoint
{
    public required string Slot { get; init; }

    public required string Name { get; init; }

    /// <summary>The part that carries it.</summary>
    public required string Part { get; init; }

    public Vector2 Place { get; init; }

    /// <summary>Degrees, clockwise as the drawing sees it.</summary>
    public float Angle { get; init; }
}

/// <summary>Reads figures without looking through their classes first, which would hold up every start.</summary>
[JsonSourceGenerationOptions(JsonSerializerDefaults.Web, IncludeFields = true, UseStringEnumConverter = true, DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault)]
[JsonSerializable(typeof(SkeletonData))]
sealed partial class SkeletonJson : JsonSerializerContext;
