using System.Numerics;

namespace Engine;

/// <summary>
/// Collects a frame: walks the tree once, lets each node add its rectangles, and sorts them. Reused from frame
/// to frame without allocating.
/// </summary>
public sealed class DrawList
{
    // A sorting key holds the view (6 bits), the depth within it (40) and the number of the rectangle (18), which
    // keeps the order of what lies equally deep and finds the rectangle again.
    const int NumberBits = 18, ViewShift = 58;
    const ulong NumberMask = (1 << NumberBits) - 1;

    static readonly Vector4 canvas = new(Camera.CanvasSize, Camera.CanvasSize.X, Camera.CanvasSize.Y);

    SpriteInstance[] items = new SpriteInstance[1024];
    ulong[] keys = new ulong[1024];
    readonly List<Camera> cameras = [];
    readonly List<Canvas> canvases = [];
    readonly Afterimages afterimages = new();
    DrawState state;
    ulong view;
    int step;
    float smooth;

    public int Count { get; private set; }

    /// <summary>What the nodes above have set. A change holds for everything below the node that makes it.</summary>
    public ref DrawState State => ref state;

    /// <summary>The rectangle that is drawn as number <paramref name="i"/>.</summary>
    public ref readonly SpriteInstance this[int i] => ref items[(int)(keys[i] & NumberMask)];

    /// <summary>Collects everything that the scenes show at this moment.</summary>
    public void collect(World world)
    {
        afterimages.keepClosed(this, world.Time.Total);
        Count = 0;
        view = 0;
        step = world.Time.Step;
        smooth = world.Time.Mix;
        cameras.Clear();
        canvases.Clear();
        findViews(world.Scenes.Lasting);
        if (world.Scenes.Root is { } root) findViews(root);
        foreach (var camera in cameras)
        {
            if (camera.Sees is not { ActiveInHierarchy: true } seen) continue;
            var area = camera.Viewport;
            begin(new Vector4(area.X - 0.5f, area.Y - 0.5f, area.Right - 0.5f, area.Top - 0.5f) * canvas, isSmooth(seen) ? smooth : 1);
            draw(seen, drawPlace(seen) * viewOf(camera));
        }
        foreach (var c in canvases) draw(c);
        afterimages.draw(this, world.Time.Total);
        Array.Sort(keys, 0, Count);
    }

    /// <summary>Collects one canvas alone.</summary>
    public void collect(Canvas only)
    {
        Count = 0;
        view = 0;
        draw(only);
        Array.Sort(keys, 0, Count);
    }

    /// <summary>
    /// Adds a rectangle of the stage. What has the larger <see cref="DrawState.Z"/> lies further back; it counts in
    /// sixteenths of a unit from -65536 to 65535. In the interface it is a widget, and its order is its depth.
    /// </summary>
    public ref SpriteInstance addStage(SortingLayer layer, int sortingOrder)
    {
        if (state.IsCanvas) return ref addWidget(sortingOrder);
        var depth = (ulong)Math.Clamp((65536 - (double)state.Z) * 16, 0, (1 << 21) - 1);
        return ref add((ulong)layer << 37 | (ulong)(ushort)(sortingOrder + 0x8000) << 21 | depth);
    }

    /// <summary>Adds a rectangle of the interface.</summary>
    public ref SpriteInstance addWidget(int depth) =>
        ref add((ulong)(ushort)(state.Panel + 0x8000) << 16 | (ushort)(depth + 0x8000));

    /// <summary>The depth of the rectangle that is drawn as number <paramref name="i"/>, its view included.</summary>
    internal ulong depthOf(int i) => keys[i] >> NumberBits;

    /// <summary>When the rectangle that is drawn as number <paramref name="i"/> was added.</summary>
    internal int numberOf(int i) => (int)(keys[i] & NumberMask);

    /// <summary>Adds a rectangle of an earlier frame at the depth that it had.</summary>
    internal ref SpriteInstance addAgain(ulong depth, in SpriteInstance earlier)
    {
        view = 0;
        ref var item = ref add(depth);
        item = earlier;
        return ref item;
    }

    ref SpriteInstance add(ulong depth)
    {
        if (Count == items.Length)
        {
            if (Count > (int)NumberMask) throw new InvalidOperationException("Too many rectangles in one frame.");
            Array.Resize(ref items, Count * 2);
            Array.Resize(ref keys, Count * 2);
        }
        keys[Count] = view << ViewShift | depth << NumberBits | (uint)Count;
        ref var item = ref items[Count++];
        item = default;
        item.Clip = state.Clip;
        item.TexSt = new(1, 1, 0, 0);
        item.Color = uint.MaxValue;
        item.Extra.Z = 1;
        return ref item;
    }

    void begin(Vector4 clip, float mix)
    {
        view++;
        state = new() { Clip = clip, Alpha = 1, Mix = mix };
    }

    void draw(Canvas root)
    {
        begin(canvas * new Vector4(-0.5f, -0.5f, 0.5f, 0.5f), 1);
        state.IsCanvas = true;
        draw(root, root.LocalMatrix);
    }

    void draw(Node node, in Matrix3x2 place)
    {
        var saved = state;
        var first = Count;
        if (node.Smooth) state.Mix = smooth;
        state.Alpha *= node.Pose.Alpha;
        state.Z += node.LocalPosition.Z;
        node.draw(this, place);
        var children = node.Children;
        for (var i = 0; i < children.Count; i++)
        {
            var child = children[i];
            if (child.Active && child is not Canvas)
                draw(child, child.drawMatrix(child.Smooth ? smooth : state.Mix, step) * place);
        }
        if (node is Panel { FadeTime: > 0 } panel) afterimages.remember(panel, first, Count);
        state = saved;
    }

    /// <summary>The object's place in the scene at the drawn moment.</summary>
    Matrix3x2 drawPlace(Node node)
    {
        var mix = isSmooth(node) ? smooth : 1;
        var m = Matrix3x2.Identity;
        for (var n = node; n != null; n = n.Parent) m *= n.drawMatrix(mix, step);
        return m;
    }

    static bool isSmooth(Node node)
    {
        for (var n = node; n != null; n = n.Parent)
            if (n.Smooth) return true;
        return false;
    }

    Matrix3x2 viewOf(Camera camera)
    {
        var at = Vector2.Transform(Vector2.Zero, drawPlace(camera));
        var area = camera.Viewport;
        var scale = new Vector2(area.Width, area.Height) * Camera.CanvasSize / camera.View;
        var middle = (area.Center - new Vector2(0.5f)) * Camera.CanvasSize;
        return new(scale.X, 0, 0, scale.Y, middle.X - at.X * scale.X, middle.Y - at.Y * scale.Y);
    }

    void findViews(Node node)
    {
        if (!node.Active) return;
        if (node is Camera camera) cameras.Add(camera);
        if (node is Canvas canvas) insert(canvas);
        var children = node.Children;
        for (var i = 0; i < children.Count; i++) findViews(children[i]);
    }

    /// <summary>Keeps the list sorted; those of the same order stay as they come.</summary>
    void insert(Canvas canvas)
    {
        var i = canvases.Count;
        while (i > 0 && canvases[i - 1].Order > canvas.Order) i--;
        canvases.Insert(i, canvas);
    }
}
