namespace Engine;

/// <summary>
/// A short motion, written like a score:
/// <code>new Clip("show", 0.18f, Ease.OutBack).scale(0.94f, 1).y(-12, 0).alpha(0, 1)</code>
/// Places, scales and turns are added to where the object stands (see <see cref="Pose"/>); colours and fields are
/// set as they are. A clip is immutable once an animator has it, and any number of objects may share it.
/// </summary>
public sealed class Clip(string name, float seconds, Ease ease = Ease.Linear)
{
    readonly List<ClipTrack> tracks = [];
    string path = "";
    float from;
    float to = seconds;
    Ease ease = ease;

    public string Name { get; } = name;

    public float Seconds { get; } = seconds;

    public bool Loop { get; init; }

    /// <summary>The animator's parameter (0 to 1) that says how far the clip has come, in place of the time.</summary>
    public string? TimeParameter { get; init; }

    /// <summary>Hear when an animator enters or leaves the clip. Shared by all who play it.</summary>
    public IReadOnlyList<StateBehaviour> Behaviours { get; init; } = [];

    internal IReadOnlyList<ClipTrack> Tracks => tracks;

    /// <summary>What follows moves this object below the animator's own ("Body/Icon"); "" for its own.</summary>
    public Clip at(string path)
    {
        this.path = path;
        return this;
    }

    /// <summary>What follows goes from its first to its last value between these seconds.</summary>
    public Clip during(float from, float to, Ease? ease = null)
    {
        (this.from, this.to, this.ease) = (from, to, ease ?? this.ease);
        return this;
    }

    public Clip x(float first, float last) => x(between(first, last));

    public Clip x(Curve curve) => add(new PoseTrack(path, PosePart.X, curve));

    public Clip y(float first, float last) => y(between(first, last));

    public Clip y(Curve curve) => add(new PoseTrack(path, PosePart.Y, curve));

    public Clip scale(float first, float last) => scale(between(first, last));

    public Clip scale(Curve curve) => scaleX(curve).scaleY(curve);

    public Clip scaleX(Curve curve) => add(new PoseTrack(path, PosePart.ScaleX, curve));

    public Clip scaleY(Curve curve) => add(new PoseTrack(path, PosePart.ScaleY, curve));

    /// <summary>Degrees, counter-clockwise.</summary>
    public Clip angle(float first, float last) => angle(between(first, last));

    public Clip angle(Curve curve) => add(new PoseTrack(path, PosePart.Angle, curve));

    /// <summary>Of the object and everything below it.</summary>
    public Clip alpha(float first, float last) => alpha(between(first, last));

    public Clip alpha(Curve curve) => add(new PoseTrack(path, PosePart.Alpha, curve));

    /// <summary>The object's own colour.</summary>
    public Clip color(Color first, Color last) => add(new ColorTrack(path, first, last, between(0, 1)));

    /// <summary>Any number of the object or one of its components: <c>field&lt;Stage&gt;((s, v) => s.Shake = v, [(0, 0), (0.1f, 5)])</c>.</summary>
    public Clip field<T>(Action<T, float> set, Curve curve) where T : class => add(new FieldTrack<T>(path, set, curve));

    Curve between(float first, float last) => [(from, first), (to, last, ease)];

    Clip add(ClipTrack track)
    {
        tracks.Add(track);
        return this;
    }
}
