using System.Text;
using System.Text.Json.Nodes;
using Content.Packing;
using SkiaSharp;

namespace Content.Art;

/// <summary>
/// Figures that are shown frame by frame: one sheet for each clip and a "define" that tells how to play them. All
/// frames of a figure share one box, whose lower edge is the ground and whose middle is the foot. The floor shadow
/// is left out, since the game adds it; so is a hero's bow, whose place in each frame is written down instead.
/// </summary>
public sealed class FigureStep : IStep
{
    /// <summary>Pixels for a unit of the stage, and units of a drawing for one of the stage.</summary>
    const float pixelsPerStageUnit = 2.5f, drawingPerStageUnit = 2;

    const float density = pixelsPerStageUnit / drawingPerStageUnit;

    /// <summary>Drawing units around the canvas that soft edges and wide gestures may use.</summary>
    const float margin = 60;

    /// <summary>Pixels in front of the foot that are still ground, since we look down on it a little.</summary>
    const int groundDepth = 6;

    static readonly string[] unitClips = ["idle", "dead", "move", "cast", "casting", "damaged", "stun", "walk", "run", "defend"];

    static readonly (string Folder, string Path)[] kinds =
        [("monster", "play/monster/"), ("mercen", "play/mercen/"), ("enemy_barrier", "play/enemy_barrier/"), ("hero_skin", "g/hero_skin/")];

    public IEnumerable<Piece> pieces(Sources sources) =>
        from kind in kinds
        from drawing in sources.below("art/figures/" + kind.Folder, ".svg")
        let poses = Puppet.posesOf(sources, drawing)
        select new Piece(kind.Folder + "/" + drawing.Name, [drawing, .. poses], o => pack(new(drawing, poses), kind.Path + drawing.Name, kind.Folder == "hero_skin", o));

    static void pack(Puppet puppet, string path, bool isHero, PieceOutput output)
    {
        var hands = isHero ? new BowHands(puppet) : null;
        bool leavesOut(string part) => part == "shadow" || hands != null && isPartOf(puppet.Skeleton, part, "weapon");
        var canvas = new FrameCanvas(puppet);
        var pictures = new List<Picture>();
        var clips = new List<(string Name, SkeletonClip Clip, Picture[] Frames)>();
        var bows = new Dictionary<string, JsonObject>();
        foreach (var clip in puppet.Clips)
        {
            var name = isHero && clip.Name == "move" ? "run" : clip.Name;
            if (!isHero && !unitClips.Contains(name)) continue;
            var frames = new Picture[clip.Frames];
            var places = new JsonArray();
            for (var i = 0; i < frames.Length; i++)
            {
                var pose = puppet.posed(clip, i);
                var drawn = canvas.paint(c => puppet.draw(c, leavesOut));
                var lift = canvas.settle(drawn);
                if (hands != null) places.Add(hands.describe(pose, density, lift));
                if (canvas.isCut(drawn)) throw puppet.Svg.error(puppet.Svg.Root, $"frame {i} of \"{clip.Name}\" leaves the canvas: enlarge the viewBox");
                frames[i] = pictures.Find(drawn.isSame) ?? drawn;
                if (frames[i] == drawn) pictures.Add(drawn);
            }
            clips.Add((name, clip, frames));
            // The bow is drawn in drawing units, and its hand in pixels.
            if (hands != null) bows[name] = new() { ["frame_default"] = new JsonObject { ["scale"] = new JsonArray(density, density, 1) }, ["frames"] = places };
        }
        if (clips.Count == 0) throw puppet.Svg.error(puppet.Svg.Root, "the figure has no clips");

        Atlas.pack(pictures, output);
        var box = canvas.commonBox(pictures);
        foreach (var (name, _, frames) in clips) writeSheet(path + "/" + name, frames, canvas, box, output);

        var define = new JsonObject();
        if (isHero) define["body_scale"] = vector(new(1 / pixelsPerStageUnit));
        else
        {
            var idle = clips.Find(c => c.Name == "idle");
            var size = canvas.silhouette((idle.Frames ?? clips[0].Frames)[0]);
            // An arm or a lantern held out is no body: then the drawing says how wide the body is.
            if (puppet.Svg.Root.Attribute("data-body") != null) size.X = MathF.Round(puppet.Svg.number(puppet.Svg.Root, "data-body") * density);
            define["size"] = vector(size);
            define["scale"] = vector(new(1 / pixelsPerStageUnit));
            if (puppet.Svg.Root.Attribute("data-look") != null) define["look"] = (int)puppet.Svg.number(puppet.Svg.Root, "data-look");
        }
        foreach (var (name, clip, _) in clips)
        {
            var play = new JsonObject { ["interval_time"] = clip.FrameTime, ["loop"] = clip.IsLoop };
            if (name == "idle" && (string?)puppet.Svg.Root.Attribute("data-idle") is { } variant) play["idle_ani"] = variant;
            if (bows.TryGetValue(name, out var places)) play["bow"] = places;
            define[name] = play;
        }
        output.file(path + "/define", define.ToJsonString());
    }

    static void writeSheet(string path, Picture[] frames, FrameCanvas canvas, Vector2 box, PieceOutput output)
    {
        var list = new StringBuilder();
        var sprites = new Sprite[frames.Length];
        var name = path[(path.LastIndexOf('/') + 1)..];
        for (var i = 0; i < frames.Length; i++)
        {
            sprites[i] = canvas.sprite(frames[i], box, path);
            list.Append(i == 0 ? "" : "\n").Append($"{name}_{i} = {i * (int)box.X} 0 {(int)box.X} {(int)box.Y}");
        }
        output.file(path, list.ToString());
        output.sprite(new() { Path = path, Page = frames[0].Page, Size = new(box.X * frames.Length, box.Y), Frames = sprites });
    }

    static bool isPartOf(SkeletonData skeleton, string? part, string whole)
    {
        for (; part != null; part = skeleton.Parts[skeleton.indexOf(part)].Parent)
            if (part == whole) return true;
        return false;
    }

    static JsonObject vector(Vector2 v) => new() { ["x"] = v.X, ["y"] = v.Y };

    /// <summary>The canvas of all frames of a figure. Its foot lies on the corner of a pixel, so that no frame trembles.</summary>
    sealed class FrameCanvas
    {
        readonly SKPoint foot;
        readonly SKRect area;
        readonly int footX, footY;

        public FrameCanvas(Puppet puppet)
        {
            foot = puppet.Foot;
            var drawn = puppet.Svg.Box;
            footX = (int)MathF.Ceiling((foot.X - drawn.Left + margin) * density);
            footY = (int)MathF.Ceiling((foot.Y - drawn.Top + margin) * density);
            var right = (int)MathF.Ceiling((drawn.Right - foot.X + margin) * density);
            var below = (int)MathF.Ceiling((drawn.Bottom - foot.Y + margin) * density);
            area = SKRect.Create(foot.X - footX / density, foot.Y - footY / density, (footX + right) / density, (footY + below) / density);
        }

        public bool isCut(Picture frame) =>
            frame.Left == 0 || frame.Top == 0
            || frame.Left + frame.Width >= MathF.Round(area.Width * density) || frame.Top + frame.Height >= MathF.Round(area.Height * density);

        public Picture paint(Action<SKCanvas> draw) => Picture.paint(area, density, Edge.Empty, draw);

        /// <summary>
        /// Who falls or strides would sink into the ground here and there, since poses only turn limbs. Such a frame is
        /// lifted, by the pixels that are answered.
        /// </summary>
        public int settle(Picture frame)
        {
            const int solid = 160, least = 3;
            for (var y = frame.Height - 1; y >= 0; y--)
            {
                var row = 0;
                for (var x = 0; x < frame.Width; x++)
                    if (frame.Pixels[y * frame.Width + x] >> 24 >= solid) row++;
                if (row < least) continue;
                var lift = Math.Max(0, frame.Top + y + 1 - footY - groundDepth);
                frame.Top -= lift;
                return lift;
            }
            return 0;
        }

        /// <summary>Width and height that hold all frames above the ground, the foot in the middle.</summary>
        public Vector2 commonBox(IEnumerable<Picture> frames)
        {
            var (side, height) = (1, 1);
            foreach (var f in frames)
            {
                side = Math.Max(side, Math.Max(footX - f.Left, f.Left + f.Width - footX));
                height = Math.Max(height, footY - f.Top);
            }
            return new(side * 2, height);
        }

        public Sprite sprite(Picture frame, Vector2 box, string path) => new()
        {
            Path = path,
            Page = frame.Page,
            Region = new(frame.X, frame.Y, frame.Width, frame.Height),
            Size = box,
            Offset = new(frame.Left - footX + box.X / 2, footY - frame.Top - frame.Height),
            PixelsPerUnit = Math.Max(box.X, box.Y),
        };

        /// <summary>Width of what is solid, and its height above the ground. Threads and soft shadows don't count.</summary>
        public Vector2 silhouette(Picture frame)
        {
            const int least = 5;
            var columns = new int[frame.Width];
            var top = -1;
            for (var y = 0; y < frame.Height; y++)
            {
                var row = 0;
                for (var x = 0; x < frame.Width; x++)
                {
                    if (frame.Pixels[y * frame.Width + x] >> 24 < 160) continue;
                    row++;
                    columns[x]++;
                }
                if (top < 0 && row >= least) top = y;
            }
            var left = Array.FindIndex(columns, n => n >= least);
            var right = Array.FindLastIndex(columns, n => n >= least);
            return new(right - left + 1, footY - frame.Top - Math.Max(top, 0));
        }
    }
}
