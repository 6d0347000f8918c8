using System.Text.Json;

namespace Engine;

/// <summary>
/// One motion of a figure, from the pose file:
/// <code>"cast": {"frames": 8, "loop": false, "frameTime": 0.07, "events": {"fire": 4, "step": [1, 5]}, "keys": [
///   {"at": 0, "head": [degrees, x, y, scale x, scale y], "reach": {"fore_arm": [x, y]}, "hide": "arrow", "glow": 1}, …]}</code>
/// Each part has keys of its own and eases in and out between them. Missing numbers mean rest. "all" moves the whole
/// figure about its foot, "reach" bends an elbow so that the hand comes to a point of the body, "hide" and "loose"
/// (let go of the hand) hold from their key on, "glow" is the strength of the lights.
/// </summary>
public sealed class SkeletonClip
{
    const float UsualFrameTime = 0.08f;

    static readonly (string Clip, float Seconds)[] frameTimes =
        [("idle", 0.12f), ("fire", 0.07f), ("damaged", 0.07f), ("dead", 0.09f)];

    readonly List<Track> tracks = [];
    readonly List<(float At, ulong Parts)> hidden = [], loose = [];
    readonly List<SkeletonEvent> events = [];

    SkeletonClip(string name, JsonElement clip)
    {
        Name = name;
        Frames = clip.GetProperty("frames").GetInt32();
        IsLoop = clip.TryGetProperty("loop", out var loop) && loop.GetBoolean();
        FrameTime = clip.TryGetProperty("frameTime", out var time) ? time.GetSingle() : usualTime(name);
        if (!(Seconds > 0)) throw new FormatException($"The motion '{name}' takes no time.");
    }

    public string Name { get; }

    public int Frames { get; }

    /// <summary>Seconds that a frame lasts.</summary>
    public float FrameTime { get; }

    /// <summary>The last key leads on to the first.</summary>
    public bool IsLoop { get; }

    public float Seconds => Frames * FrameTime;

    /// <summary>In the order of their times.</summary>
    public IReadOnlyList<SkeletonEvent> Events => events;

    internal IReadOnlyList<Track> Tracks => tracks;

    internal ulong hiddenAt(float frame) => since(hidden, frame);

    internal ulong looseAt(float frame) => since(loose, frame);

    internal static SkeletonClip[] readAll(SkeletonData data) =>
        data.Poses.ValueKind != JsonValueKind.Object ? [] : [.. data.Poses.EnumerateObject().Select(p => read(data, p.Name, p.Value))];

    static SkeletonClip read(SkeletonData data, string name, JsonElement source)
    {
        var clip = new SkeletonClip(name, source);
        foreach (var key in source.GetProperty("keys").EnumerateArray())
        {
            var at = key.GetProperty("at").GetSingle();
            foreach (var entry in key.EnumerateObject()) clip.readEntry(data, at, entry.Name, entry.Value);
        }
        if (clip.IsLoop)
            foreach (var track in clip.tracks) track.close(clip.Frames);
        if (source.TryGetProperty("events", out var events)) clip.readEvents(events);
        return clip;
    }

    static float usualTime(string clip)
    {
        foreach (var (name, seconds) in frameTimes)
            if (name == clip) return seconds;
        return UsualFrameTime;
    }

    static ulong since(List<(float At, ulong Parts)> switches, float frame)
    {
        var parts = 0ul;
        foreach (var s in switches)
            if (s.At <= frame) parts = s.Parts;
        return parts;
    }

    /// <summary>Poses may be shared: parts that this figure doesn't have are left out.</summary>
    void readEntry(SkeletonData data, float at, string name, JsonElement value)
    {
        switch (name)
        {
            case "at":
                break;
            case "hide":
                hidden.Add((at, partsIn(data, value)));
                break;
            case "loose":
                loose.Add((at, partsIn(data, value)));
                break;
            case "reach":
                foreach (var hand in value.EnumerateObject())
                    if (data.indexOf(hand.Name) is >= 0 and var i) add(TrackKind.Reach, i, at, hand.Value);
                break;
            case "glow":
                add(TrackKind.Glow, 0, at, value);
                break;
            case "all":
                add(TrackKind.Turn, data.Parts.Length, at, value);
                break;
            default:
                if (data.indexOf(name) is >= 0 and var part) add(TrackKind.Turn, part, at, value);
                break;
        }
    }

    void add(TrackKind kind, int part, float at, JsonElement value)
    {
        var track = tracks.Find(t => t.Kind == kind && t.Part == part);
        if (track == null) tracks.Add(track = new(kind, part));
        var turn = PartTurn.Rest;
        if (value.ValueKind != JsonValueKind.Array) turn.Angle = value.GetSingle();
        else
            for (var i = 0; i < value.GetArrayLength(); i++) turn[i] = value[i].GetSingle();
        track.Keys.Add((at, turn));
    }

    void readEvents(JsonElement source)
    {
        foreach (var e in source.EnumerateObject())
            if (e.Value.ValueKind == JsonValueKind.Array)
                foreach (var at in e.Value.EnumerateArray()) events.Add(new(at.GetSingle() * FrameTime, e.Name));
            else events.Add(new(e.Value.GetSingle() * FrameTime, e.Name));
        events.Sort((a, b) => a.Time.CompareTo(b.Time));
    }

    static ulong partsIn(SkeletonData data, JsonElement names)
    {
        var parts = 0ul;
        foreach (var name in names.GetString()!.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            if (data.indexOf(name) is >= 0 and var i) parts |= 1ul << i;
        return parts;
    }

    internal enum TrackKind { Turn, Reach, Glow }

    /// <summary>The keys of one part, or of one of the other values (which use the angle alone; a reach uses the first two).</summary>
    internal sealed class Track(TrackKind kind, int part)
    {
        public TrackKind Kind => kind;

        public int Part => part;

        public List<(float At, PartTurn Turn)> Keys { get; } = [];

        /// <summary>Lets the last key lead on to the first, a round later.</summary>
        public void close(int frames)
        {
            var (first, last) = (Keys[0], Keys[^1]);
            Keys.Insert(0, (last.At - frames, last.Turn));
            Keys.Add((first.At + frames, first.Turn));
        }

        public PartTurn at(float frame)
        {
            if (frame <= Keys[0].At) return Keys[0].Turn;
            for (var i = 1; i < Keys.Count; i++)
            {
                if (frame >= Keys[i].At) continue;
                var from = Keys[i - 1];
                return PartTurn.mix(from.Turn, Keys[i].Turn, Ease.InOut.at((frame - from.At) / (Keys[i].At - from.At)));
            }
            return Keys[^1].Turn;
        }
    }
}

/// <summary>Something that a clip tells while it plays, at a number of seconds after its start.</summary>
public readonly record struct SkeletonEvent(float Time, string Name);

/// <summary>How a part is turned, moved and scaled about its pivot.</summary>
struct PartTurn
{
    public static readonly PartTurn Rest = new() { ScaleX = 1, ScaleY = 1 };

    public float Angle, X, Y, ScaleX, ScaleY;

    public float this[int i]
    {
        set
        {
            switch (i)
            {
                case 0: Angle = value; break;
                case 1: X = value; break;
                case 2: Y = value; break;
                case 3: ScaleX = value; break;
                case 4: ScaleY = value; break;
            }
        }
    }

    public static PartTurn mix(in PartTurn a, in PartTurn b, float t) => new()
    {
        Angle = a.Angle + (b.Angle - a.Angle) * t,
        X = a.X + (b.X - a.X) * t,
        Y = a.Y + (b.Y - a.Y) * t,
        ScaleX = a.ScaleX + (b.ScaleX - a.ScaleX) * t,
        ScaleY = a.ScaleY + (b.ScaleY - a.ScaleY) * t,
    };
}
