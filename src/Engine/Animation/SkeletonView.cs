using System.Numerics;

namespace Engine;

/// <summary>
/// Shows a paper figure and plays its clips. The clock runs in the steps, so rules may rely on its events; only the
/// pose is worked out for the drawn moment.
/// </summary>
public sealed class SkeletonView : AnimatedNode, ISorted
{
    /// <summary>Seconds in which one clip becomes the next, so that no limb jumps.</summary>
    const float Change = 0.08f;

    readonly SkeletonPose pose;
    readonly Sprite?[][][] sprites;
    readonly Matrix3x2 toOwn;
    SkeletonClip? clip;
    float time;
    float lastAdvance;
    float sinceStart = Change;
    (int Run, float Time, float SinceStart) posed = (-1, 0, 0);
    int run;
    bool hasMoved;

    public SkeletonView(SkeletonData data)
    {
        Data = data;
        pose = new(data);
        toOwn = Matrix3x2.CreateTranslation(-data.Foot) * Matrix3x2.CreateScale(data.Unit, -data.Unit);
        var resources = World.Current.Resources;
        sprites = [.. data.Parts.Select(p => p.Sheets.Select(s => s.Pictures.Select(x => resources.sprite(x.Path)).ToArray()).ToArray())];
    }

    /// <summary>Name of the clip and of its event.</summary>
    public event Action<string, string>? Happened;

    public SkeletonData Data { get; }

    public Color Color { get; set; } = Color.White;

    public SortingLayer Layer { get; set; }

    public int Order { get; set; }

    public SpriteValues Values = new();

    /// <summary>Factor on the unscaled time; 0 holds the figure.</summary>
    public float TimeScale { get; set; } = 1;

    public bool Loop { get; set; }

    /// <summary>The clip's name. Setting it starts the clip anew; one that the figure doesn't have changes nothing.</summary>
    public string AnimationName
    {
        get => clip?.Name ?? "";
        set
        {
            if (Data.clip(value) is not { } found) return;
            if (hasMoved && clip != null)
            {
                poseAt(0);
                pose.keep();
                sinceStart = 0;
            }
            clip = found;
            time = lastAdvance = 0;
            run++;
        }
    }

    /// <summary>A clip that doesn't loop has come to its end.</summary>
    public bool IsFinished => clip == null || !Loop && time >= clip.Seconds;

    public bool hasAnimation(string name) => Data.clip(name) != null;

    /// <summary>Seconds at time scale 1, or 0 without such a clip.</summary>
    public float length(string name) => Data.clip(name)?.Seconds ?? 0;

    /// <summary>Place of an attachment point in the object's own space.</summary>
    public Vector2 placeOf(SkeletonPoint point) => Vector2.Transform(point.Place, partMatrix(point));

    /// <summary>Turn of an attachment point in the object's own space: degrees, counter-clockwise.</summary>
    public float angleOf(SkeletonPoint point)
    {
        var (sin, cos) = MathF.SinCos(point.Angle * (MathF.PI / 180));
        var way = Vector2.TransformNormal(new(cos, sin), partMatrix(point));
        return MathF.Atan2(way.Y, way.X) * (180 / MathF.PI);
    }

    /// <summary>Place of an attachment point in the scene.</summary>
    public Vector2 worldPlaceOf(SkeletonPoint point) => Vector2.Transform(placeOf(point), WorldMatrix);

    /// <summary>What comes from a pool begins in the pose of its first clip.</summary>
    protected override void stopped()
    {
        hasMoved = false;
        sinceStart = Change;
    }

    protected override void advance(float dt)
    {
        hasMoved = true;
        if (clip == null) return;
        lastAdvance = dt * TimeScale;
        var from = time;
        time += lastAdvance;
        sinceStart += lastAdvance;
        var now = run;
        while (Loop && time >= clip.Seconds)
        {
            tell(clip, from, clip.Seconds);
            if (run != now) return;                          // a listener has started another clip
            from = 0;
            time -= clip.Seconds;
        }
        tell(clip, from, time);
    }

    protected internal override void draw(DrawList list, in Matrix3x2 place)
    {
        if (Color.A <= 0) return;
        poseAt((1 - list.State.Mix) * lastAdvance);
        var drawing = toOwn * place;
        for (var i = 0; i < sprites.Length; i++)
        {
            if (pose.isHidden(i)) continue;
            var part = pose[i] * drawing;
            var sheets = Data.Parts[i].Sheets;
            for (var j = 0; j < sheets.Length; j++)
            {
                var alpha = sheets[j].Kind switch { SheetKind.Light => pose.Glow, SheetKind.Hole when pose.Glow >= 1 => 0, _ => 1 };
                if (alpha <= 0) continue;
                var k = nearestTurn(sheets[j].Pictures, pose[i]);
                if (sprites[i][j][k] is { } sprite) put(list, sprite, sheets[j].Pictures[k].Box, part, alpha);
            }
        }
    }

    void put(DrawList list, Sprite sprite, Rect box, in Matrix3x2 part, float alpha)
    {
        ref var item = ref list.addStage(Layer, Order);
        // The sprite's own space has its pivot as origin and y up; the box says what its whole size covers.
        var size = sprite.Size / sprite.PixelsPerUnit;
        var scale = new Vector2(box.Width, -box.Height) / size;
        var corner = new Vector2(box.X, box.Top) + scale * size * sprite.Pivot;
        sprite.put(ref item, new Matrix3x2(scale.X, 0, 0, scale.Y, corner.X, corner.Y) * part);
        item.Color = Color.withAlpha(Color.A * alpha * list.State.Alpha).packed();
        Values.put(ref item, sprite);
    }

    static int nearestTurn(SkeletonPicture[] pictures, in Matrix3x2 place)
    {
        if (pictures.Length == 1) return 0;
        var angle = MathF.Atan2(place.M12, place.M11) * (180 / MathF.PI);
        var best = 0;
        for (var i = 1; i < pictures.Length; i++)
            if (away(i) < away(best)) best = i;
        return best;

        float away(int i) => Math.Abs(MathF.IEEERemainder(pictures[i].Turn - angle, 360));
    }

    Matrix3x2 partMatrix(SkeletonPoint point)
    {
        poseAt(0);
        return pose[Data.indexOf(point.Part)] * toOwn;
    }

    /// <summary>Poses the figure as it was some seconds before its newest step.</summary>
    void poseAt(float before)
    {
        if (clip == null) return;
        var at = time - before;
        // A looping clip may have begun a new round since; a rounding error hasn't.
        if (at < 0) at = Loop && at < -0.0001f ? at + clip.Seconds : 0;
        var since = MathF.Min(Change, MathF.Max(0, sinceStart - before));
        if (posed == (run, at, since)) return;
        posed = (run, at, since);
        pose.set(clip, at / clip.FrameTime);
        if (since < Change) pose.leave(since / Change);
    }

    void tell(SkeletonClip clip, float from, float to)
    {
        var now = run;
        for (var i = 0; i < clip.Events.Count && run == now; i++)
            if (clip.Events[i].Time >= from && clip.Events[i].Time < to) Happened?.Invoke(clip.Name, clip.Events[i].Name);
    }
}
