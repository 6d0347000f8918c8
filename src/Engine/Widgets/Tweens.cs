using System.Numerics;

namespace Engine;

/// <summary>
/// Moves one object's place, scale and opacity in frame time, each on its own; a new target replaces the
/// last. An object that becomes inactive on the way is at its target when it comes back.
/// </summary>
public sealed class Tweens : Component, IFrame, IDisable
{
    readonly Track[] tracks = new Track[3];

    public override Phase Phase => Phase.Widget;

    public bool IsRunning { get; private set; }

    public void frame(float dt)
    {
        if (!IsRunning) return;
        IsRunning = false;
        for (var i = 0; i < tracks.Length; i++) advance(i, dt);
    }

    public void disable()
    {
        for (var i = 0; i < tracks.Length; i++) advance(i, float.PositiveInfinity);
        IsRunning = false;
    }

    internal void start(Kind kind, Vector4 to, float seconds, Ease ease)
    {
        tracks[(int)kind] = new() { From = read(kind), To = to, Length = seconds, Ease = ease, Runs = true };
        IsRunning = true;
        if (seconds <= 0 || !IsLive) advance((int)kind, float.PositiveInfinity);
    }

    void advance(int i, float dt)
    {
        ref var track = ref tracks[i];
        if (!track.Runs) return;
        track.Time += dt;
        track.Runs = track.Time < track.Length;
        IsRunning |= track.Runs;
        write((Kind)i, track.Runs ? Vector4.Lerp(track.From, track.To, track.Ease.at(track.Time / track.Length)) : track.To);
    }

    Vector4 read(Kind kind) => kind switch
    {
        Kind.Place => new(Node.LocalPosition, 0),
        Kind.Scale => new(Node.LocalScale, 0, 0),
        _ => new(widget.Alpha),
    };

    void write(Kind kind, Vector4 v)
    {
        switch (kind)
        {
            case Kind.Place: Node.LocalPosition = new(v.X, v.Y, Node.LocalPosition.Z); break;
            case Kind.Scale: Node.LocalScale = new(v.X, v.Y); break;
            default: widget.Alpha = v.X; break;
        }
    }

    Widget widget => (Widget)Node;

    internal enum Kind { Place, Scale, Alpha }

    struct Track
    {
        public Vector4 From, To;
        public float Time, Length;
        public Ease Ease;
        public bool Runs;
    }
}

public static class Tweening
{
    public static void moveTo(this Node node, Vector2 place, float seconds, Ease ease = Ease.Out) =>
        tweens(node).start(Tweens.Kind.Place, new(place, 0, 0), seconds, ease);

    public static void scaleTo(this Node node, Vector2 scale, float seconds, Ease ease = Ease.Out) =>
        tweens(node).start(Tweens.Kind.Scale, new(scale, 0, 0), seconds, ease);

    public static void fadeTo(this Widget widget, float alpha, float seconds, Ease ease = Ease.Linear) =>
        tweens(widget).start(Tweens.Kind.Alpha, new(alpha), seconds, ease);

    static Tweens tweens(Node node) => node.get<Tweens>() ?? node.add(new Tweens());
}
