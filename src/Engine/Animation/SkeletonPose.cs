using System.Numerics;
using static Engine.SkeletonClip;

namespace Engine;

/// <summary>
/// Works out where the parts of a figure are at a moment of a clip. The packer poses the frames of its sheets with
/// the same class. Reused from moment to moment without allocating.
/// </summary>
public sealed class SkeletonPose
{
    readonly SkeletonData data;
    readonly Joint[] joints;
    readonly int all;
    readonly int body;

    public SkeletonPose(SkeletonData data)
    {
        if (data.Parts.Length > 64) throw new ArgumentException("A figure has at most 64 parts.");
        this.data = data;
        all = data.Parts.Length;
        body = data.indexOf("body");
        joints = new Joint[all + 1];
        for (var i = 0; i < all; i++)
        {
            var part = data.Parts[i];
            joints[i].Parent = part.Parent == null ? all : data.indexOf(part.Parent);
            joints[i].Hand = data.indexOf(part.Stretch ?? part.Carry);
            joints[i].IsShadow = part.Name == "shadow";
        }
        rest();
    }

    /// <summary>Strength of the lights, 0 to 1.</summary>
    public float Glow { get; private set; }

    /// <summary>From the unturned drawing to where the part is; y down.</summary>
    public ref readonly Matrix3x2 this[int part] => ref joints[part].Place;

    public bool isHidden(int part) => (Hidden >> part & 1) != 0;

    /// <summary>The hand that usually holds the part has let it go.</summary>
    public bool isLoose(int part) => (Loose >> part & 1) != 0;

    ulong Hidden { get; set; }

    ulong Loose { get; set; }

    /// <summary>The figure as it is drawn.</summary>
    public void rest()
    {
        begin();
        solve();
    }

    /// <param name="clip">One of the same figure.</param>
    /// <param name="frame">Frames since its start; between whole ones it is as smooth. Behind the last it stays there.</param>
    public void set(SkeletonClip clip, float frame)
    {
        begin();
        Hidden = clip.hiddenAt(frame);
        Loose = clip.looseAt(frame);
        for (var i = 0; i < clip.Tracks.Count; i++)
        {
            var track = clip.Tracks[i];
            var turn = track.at(frame);
            ref var joint = ref joints[track.Part];
            switch (track.Kind)
            {
                case TrackKind.Turn: joint.Turn = turn; break;
                case TrackKind.Reach: (joint.Target, joint.IsReaching) = (new(turn.Angle, turn.X), true); break;
                case TrackKind.Glow: Glow = turn.Angle; break;
            }
        }
        solve();
    }

    /// <summary>Remembers how the figure is, for <see cref="leave"/>.</summary>
    public void keep()
    {
        for (var i = 0; i < all; i++) joints[i].Kept = joints[i].Place;
    }

    /// <summary>Puts the figure between its kept pose and this one: at 0 as it was kept, at 1 as it is set.</summary>
    public void leave(float t)
    {
        for (var i = 0; i < all; i++) joints[i].Place = Matrix3x2.Lerp(joints[i].Kept, joints[i].Place, t);
    }

    void begin()
    {
        (Glow, Hidden, Loose) = (1, 0, 0);
        for (var i = 0; i <= all; i++) (joints[i].Turn, joints[i].IsReaching, joints[i].IsPlaced) = (PartTurn.Rest, false, false);
    }

    void solve()
    {
        for (var i = 0; i < all; i++)
            if (joints[i].IsReaching) bend(i);
        for (var i = 0; i < all; i++) place(i);
    }

    /// <summary>Turns an arm at shoulder and elbow so that its hand comes as near to the target as it can.</summary>
    void bend(int fore)
    {
        var upper = joints[fore].Parent;
        var (shoulder, elbow, hand) = (data.Parts[upper].Pivot, data.Parts[fore].Pivot, data.Parts[fore].Tip);
        var target = back(carried(upper), Vector2.Transform(joints[fore].Target, place(body)));
        var (first, second) = (Vector2.Distance(shoulder, elbow), Vector2.Distance(elbow, hand));
        var reach = Math.Clamp(Vector2.Distance(shoulder, target), Math.Abs(first - second) + 0.01f, first + second - 0.01f);
        var (a, b) = (elbow - shoulder, hand - shoulder);
        var side = a.X * b.Y - a.Y * b.X < 0 ? -1 : 1;                   // the elbow stays on its side
        var line = angle(target - shoulder);
        var up = line - side * MathF.Acos((first * first + reach * reach - second * second) / (2 * first * reach));
        var along = direction(line) * reach - direction(up) * first;
        var turned = up - angle(a);
        joints[upper].Turn.Angle = turned * Degrees;
        joints[fore].Turn.Angle = (angle(along) - angle(hand - elbow) - turned) * Degrees;
    }

    ref readonly Matrix3x2 place(int i)
    {
        ref var joint = ref joints[i];
        if (joint.IsPlaced) return ref joint.Place;
        joint.IsPlaced = true;
        if (i == all || joint.IsShadow)                                  // the shadow stays on the floor
        {
            joint.Frame = joint.Place = move(data.Foot, joint.Turn);
            return ref joint.Place;
        }
        var part = data.Parts[i];
        var parent = carried(i);
        var stiff = joint.Turn with { ScaleX = 1, ScaleY = 1 };
        var own = move(part.Pivot, stiff);
        var whole = move(part.Pivot, joint.Turn);
        if (joint.Hand >= 0 && !isLoose(i))
        {
            var hand = back(parent, Vector2.Transform(data.Parts[joint.Hand].Tip, place(joint.Hand)));
            if (part.Stretch != null) whole = stretch(part.Pivot, part.Tip, hand);
            else whole = own = move(part.Pivot, stiff with { X = hand.X - part.Pivot.X + stiff.X, Y = hand.Y - part.Pivot.Y + stiff.Y });
        }
        joint.Frame = own * parent;
        joint.Place = whole * parent;
        return ref joint.Place;
    }

    /// <summary>The parent's place without its own scale: a squashed robe doesn't squash the head.</summary>
    Matrix3x2 carried(int i)
    {
        var parent = joints[i].Parent;
        var pivot = data.Parts[i].Pivot;
        var place = this.place(parent);
        var frame = joints[parent].Frame;
        frame.Translation += Vector2.Transform(pivot, place) - Vector2.Transform(pivot, frame);
        return frame;
    }

    const float Degrees = 180 / MathF.PI;

    static Matrix3x2 move(Vector2 pivot, in PartTurn t) =>
        Matrix3x2.CreateScale(t.ScaleX, t.ScaleY, pivot) * Matrix3x2.CreateRotation(t.Angle / Degrees, pivot) * Matrix3x2.CreateTranslation(t.X, t.Y);

    /// <summary>Turns and lengthens what leads from the pivot to the tip until it ends at another point.</summary>
    static Matrix3x2 stretch(Vector2 pivot, Vector2 tip, Vector2 to) =>
        Matrix3x2.CreateRotation(-angle(tip - pivot), pivot)
        * Matrix3x2.CreateScale(Vector2.Distance(pivot, to) / Vector2.Distance(pivot, tip), 1, pivot)
        * Matrix3x2.CreateRotation(angle(to - pivot), pivot);

    static Vector2 back(in Matrix3x2 m, Vector2 p) =>
        Matrix3x2.Invert(m, out var inverse) ? Vector2.Transform(p, inverse) : p;

    static float angle(Vector2 v) => MathF.Atan2(v.Y, v.X);

    static Vector2 direction(float angle) => new(MathF.Cos(angle), MathF.Sin(angle));

    struct Joint
    {
        public int Parent, Hand;
        public bool IsShadow, IsReaching, IsPlaced;
        public PartTurn Turn;
        public Vector2 Target;

        /// <summary>Where the part is, and the same without its own scale, which is what it hands on.</summary>
        public Matrix3x2 Place, Frame;

        public Matrix3x2 Kept;
    }
}
