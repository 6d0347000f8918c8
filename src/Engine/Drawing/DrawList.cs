using System.Numerics;

namespace Engine;

/// <summary>What a node passes on to everything below it while the tree is drawn.</summary>
public struct DrawState
{
    /// <summary>Left, bottom, right, top on the canvas.</summary>
    public Vector4 Clip;

    public Vector4 Softness;

    public float Alpha;

    /// <summary>Depth of the panel above; widgets are sorted by panel, then by their own depth, then as they come.</summary>
    public int Panel;

    /// <summary>From 0 to 1 between the last two steps for objects below a smooth one, else 1.</summary>
    public float Mix;
}

/// <summary>
/// Collects a frame: walks the tree once, lets each node add its rectangles, and sorts them. Reused from frame
/// to frame without allocating.
/// </summary>
public sealed class DrawList
{
    static readonly Vector4 canvas = new(Camera.CanvasSize, Camera.CanvasSize.X, Camera.CanvasSize.Y);

    SpriteInstance[] items = new SpriteInstance[1024];
    ulong[] keys = new ulong[1024];
    int[] order = new int[1024];
    readonly List<Camera> cameras = [];
    readonly List<Canvas> canvases = [];
    DrawState state;
    int group;
    int step;
    float smooth;

    public int Count { get; private set; }

    /// <summary>What the nodes above have set. A change holds for everything below the node that makes it.</summary>
    public ref DrawState State => ref state;

    /// <summary>The rectangle drawn as number <paramref name="i"/>.</summary>
    public ref readonly SpriteInstance this[int i] => ref items[order[i]];

    /// <summary>Collects everything that the scenes show at this moment.</summary>
    public void collect(World world)
    {
        Count = 0;
        step = world.Time.Step;
        smooth = world.Time.Mix;
        cameras.Clear();
        canvases.Clear();
        findViews(world.Scenes.Lasting);
        if (world.Scenes.Root is { } root) findViews(root);
        cameras.Sort(static (a, b) => a.Order.CompareTo(b.Order));
        canvases.Sort(static (a, b) => a.Order.CompareTo(b.Order));
        group = 0;
        foreach (var camera in cameras)
        {
            if (camera.Sees is not { ActiveInHierarchy: true } seen) continue;
            var area = camera.Viewport;
            begin(new Vector4(area.X - 0.5f, area.Y - 0.5f, area.Right - 0.5f, area.Top - 0.5f) * canvas);
            draw(seen, drawPlace(seen) * viewOf(camera));
        }
        foreach (var c in canvases)
        {
            begin(canvas * new Vector4(-0.5f, -0.5f, 0.5f, 0.5f));
            draw(c, c.LocalMatrix);
        }
        Array.Sort(keys, order, 0, Count);
    }

    /// <summary>Adds a rectangle of the stage.</summary>
    public ref SpriteInstance addStage(SortingLayer layer, int sortingOrder, float z) =>
        ref add((ulong)layer << 32 | (ulong)(ushort)(sortingOrder + 0x8000) << 16 | 0xFFFF - (ulong)Math.Clamp(z + 0x8000, 0, 0xFFFF));

    /// <summary>Adds a rectangle of the interface.</summary>
    public ref SpriteInstance addWidget(int depth) =>
        ref add((ulong)(ushort)(state.Panel + 0x8000) << 16 | (ushort)(depth + 0x8000));

    ref SpriteInstance add(ulong key)
    {
        if (Count == items.Length)
        {
            Array.Resize(ref items, Count * 2);
            Array.Resize(ref keys, Count * 2);
            Array.Resize(ref order, Count * 2);
        }
        // View, then depth, then as they come: the sort isn't stable, so the number is part of the key.
        keys[Count] = (ulong)group << 58 | key << 18 | (uint)Count;
        order[Count] = Count;
        ref var item = ref items[Count++];
        item = default;
        item.Clip = state.Clip;
        item.TexSt = new(1, 1, 0, 0);
        return ref item;
    }

    void begin(Vector4 clip)
    {
        group++;
        state = new() { Clip = clip, Alpha = 1, Mix = 1 };
    }

    void draw(Node node, in Matrix3x2 place)
    {
        var saved = state;
        if (node.Smooth) state.Mix = smooth;
        node.draw(this, place);
        var children = node.Children;
        for (var i = 0; i < children.Count; i++)
        {
            var child = children[i];
            if (child.Active && child is not Canvas)
                draw(child, child.drawMatrix(child.Smooth ? smooth : state.Mix, step) * place);
        }
        state = saved;
    }

    /// <summary>The object's place in the scene at the drawn moment.</summary>
    Matrix3x2 drawPlace(Node node)
    {
        var isSmooth = false;
        for (var n = node; n != null; n = n.Parent) isSmooth |= n.Smooth;
        var m = Matrix3x2.Identity;
        for (var n = node; n != null; n = n.Parent) m *= n.drawMatrix(isSmooth ? smooth : 1, step);
        return m;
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
        if (node is Canvas c) canvases.Add(c);
        var children = node.Children;
        for (var i = 0; i < children.Count; i++) findViews(children[i]);
    }
}
