using System.Numerics;

namespace Engine;

/// <summary>
/// Finds the object under the pointer, the nearest first, and tells its components what happens to it. Runs
/// before each frame.
/// </summary>
public sealed class Touch
{
    /// <summary>How far a pressed object must be moved before that is a drag, in canvas units.</summary>
    const float DragDistance = 6;

    /// <summary>Most seconds between the presses of a double click. Who has seen what opened needs longer.</summary>
    const float DoubleClick = 0.25f;

    readonly List<HitShape> shapes = [];
    World world = null!;
    Node? dragged;
    Vector2 pressedAt;
    Vector2 heldAt;
    Vector2 last;
    double pressedTime = double.NegativeInfinity;
    bool isDown;
    bool isDragging;

    /// <summary>Where the running touch is on the canvas, also while its release is being told; none between touches.</summary>
    public Vector2? Current { get; private set; }

    public Node? Hovered { get; private set; }

    public Node? Pressed { get; private set; }

    public Node? Selected { get; private set; }

    public bool isPressed(Node node) => Pressed == node;

    /// <summary>Gives an object the keys, or takes them away.</summary>
    public void select(Node? node)
    {
        if (Selected == node) return;
        var old = Selected;
        Selected = node;
        if (old != null) tell<ISelect, bool>(old, false, static (x, on) => x.select(on));
        if (node != null) tell<ISelect, bool>(node, true, static (x, on) => x.select(on));
    }

    /// <summary>Does what a tap on the object does.</summary>
    public void tap(Node node) => tell<ITap, int>(node, 0, static (x, _) => x.tap());

    internal void add(HitShape shape) => shapes.Add(shape);

    internal void remove(HitShape shape) => shapes.Remove(shape);

    internal void update(World current)
    {
        world = current;
        var pointer = world.Input.Pointer;
        var hit = find(pointer);
        if (world.Input.Wheel != 0 && above<IWheel>(hit) is { } turned)
            tell<IWheel, float>(turned, world.Input.Wheel, static (x, steps) => x.wheel(steps));
        if (!isDown) hover(hit);
        if (isDown || world.Input.PointerDown) Current = pointer;
        if (isDown) move(pointer);
        if (world.Input.PointerDown)
        {
            if (!isDown) press(hit, pointer);
            heldAt = pointer;
        }
        else if (isDown) release(hit);
    }

    void hover(Node? hit)
    {
        if (Hovered == hit) return;
        var old = Hovered;
        Hovered = hit;
        if (old != null) tell<IHover, bool>(old, false, static (x, over) => x.hover(over));
        if (hit != null) tell<IHover, bool>(hit, true, static (x, over) => x.hover(over));
    }

    /// <summary>The second half of a double click is meant for what stood there, not for what the first half has opened.</summary>
    bool isOpenedByDoubleClick(Node? hit, Vector2 pointer) =>
        world.Time.Total - pressedTime < DoubleClick && Vector2.Distance(pointer, pressedAt) < DragDistance
        && hit != null && hit.get<HitShape>()!.Since >= pressedTime;

    void press(Node? hit, Vector2 pointer)
    {
        isDown = true;
        if (isOpenedByDoubleClick(hit, pointer)) hit = null;
        else pressedTime = world.Time.Total;
        pressedAt = last = pointer;
        Pressed = hit;
        select(hit);
        if (hit == null) return;
        dragged = above<IDrag>(hit);
        tell<IPress, bool>(hit, true, static (x, down) => x.press(down));
    }

    void move(Vector2 pointer)
    {
        if (dragged == null || pointer == last) return;
        if (!isDragging)
        {
            if (Vector2.Distance(pointer, pressedAt) < DragDistance) return;
            // A list that is let go at once wouldn't move: that was a click on what it holds.
            if (!world.Input.PointerDown && dragged != Pressed) return;
            isDragging = true;
            last = pointer;
            tell<IDrag, int>(dragged, 0, static (x, _) => x.dragStart());
            return;
        }
        var way = pointer - last;
        last = pointer;
        tell<IDrag, Vector2>(dragged, way, static (x, delta) => x.drag(delta));
    }

    void release(Node? hit)
    {
        var (target, draggedTarget, wasDragging) = (Pressed, dragged, isDragging);
        (isDown, isDragging, dragged, Pressed) = (false, false, null, null);
        if (target != null) tell<IPress, bool>(target, false, static (x, down) => x.press(down));
        if (wasDragging) tell<IDrag, int>(draggedTarget!, 0, static (x, _) => x.dragEnd());
        // Since the last frame the pointer may have gone on to something else. On a slow machine that is a long time.
        else if (target != null && (target == hit || target == find(heldAt))) tell<ITap, int>(target, 0, static (x, _) => x.tap());
        Current = null;
        hover(hit);
    }

    void tell<T, TArg>(Node node, TArg arg, Action<T, TArg> message) where T : class
    {
        // A handler may add components, or end the object: read the list anew each time.
        for (var i = 0; i < node.Components.Count; i++)
        {
            if (node.Components[i] is not T listener || !node.Components[i].IsLive) continue;
            try { message(listener, arg); }
            catch (Exception e) { world.Log.exception(e); }
        }
    }

    /// <summary>The nearest object at or above this one with a component that hears the message.</summary>
    static Node? above<T>(Node? node) where T : class
    {
        for (; node != null; node = node.Parent)
        {
            var components = node.Components;
            for (var i = 0; i < components.Count; i++)
                if (components[i] is T and not TouchListener { HearsDrags: false }) return node;
        }
        return null;
    }

    Node? find(Vector2 pointer)
    {
        Node? nearest = null;
        Layer nearestLayer = default;
        for (var i = 0; i < shapes.Count; i++)
        {
            var node = shapes[i].Node;
            if (!shapes[i].contains(pointer) || !isShown(node, pointer)) continue;
            var layer = Layer.of(node);
            var order = nearest == null ? 1 : layer.CompareTo(nearestLayer);
            if (order < 0 || (order == 0 && !isAfter(node, nearest!))) continue;
            (nearest, nearestLayer) = (node, layer);
        }
        return nearest;
    }

    static bool isShown(Node node, Vector2 point)
    {
        for (var n = node; n != null; n = n.Parent)
            if (n is Panel panel && !panel.shows(point)) return false;
        return true;
    }

    /// <summary>Whether an object is drawn after another one of the same layer.</summary>
    static bool isAfter(Node a, Node b)
    {
        var (depthA, depthB) = (depthOf(a), depthOf(b));
        Node x = a, y = b;
        for (var i = depthA; i > depthB; i--) x = x.Parent!;
        for (var i = depthB; i > depthA; i--) y = y.Parent!;
        if (x == y) return depthA > depthB;
        while (x.Parent != y.Parent) (x, y) = (x.Parent!, y.Parent!);
        if (x.Parent == null) return false;
        var children = x.Parent.Children;
        for (var i = 0; i < children.Count; i++)
            if (children[i] == x || children[i] == y) return children[i] == y;
        return false;
    }

    static int depthOf(Node node)
    {
        var depth = 0;
        for (var n = node.Parent; n != null; n = n.Parent) depth++;
        return depth;
    }

    /// <summary>What decides which of two objects is nearer before their order in the tree does.</summary>
    readonly record struct Layer(int Canvas, int Panel, int Depth) : IComparable<Layer>
    {
        public static Layer of(Node node)
        {
            // The own shape of a panel that is a layer lies behind all of it.
            var depth = node is Panel { IsLayer: true } ? int.MinValue : (node as Widget)?.Depth ?? 0;
            int? panel = null;
            for (var n = node; n != null; n = n.Parent)
            {
                if (panel == null && n is Panel { IsLayer: true } p) panel = p.Depth;
                if (n is Canvas canvas) return new(canvas.Order, panel ?? 0, depth);
            }
            return new(0, panel ?? 0, depth);
        }

        public int CompareTo(Layer other) => (Canvas, Panel, Depth).CompareTo((other.Canvas, other.Panel, other.Depth));
    }
}
