using System.Numerics;
using System.Runtime.CompilerServices;
using SaveAndQuit = Assets.G.ui.system.save_and_quit.Bhv;

namespace Tests.S.play.monkey;

/// <summary>
/// A player without a plan: taps, drags, scrolls, types and waits wherever the screen lets him. One seed always does
/// the same.
/// </summary>
public sealed class Monkey(World world, ulong seed)
{
    static readonly Vector2 canvas = Camera.CanvasSize / 2;

    readonly RandomSource random = new(seed);
    readonly Queue<string> trail = [];
    readonly ConditionalWeakTable<Node, StrongBox<int>> uses = [];

    /// <summary>What he did last, the newest at the end.</summary>
    public IEnumerable<string> Trail => trail;

    public void act()
    {
        switch (random.next(100))
        {
            case < 74: tap(); break;
            case < 82: drag(); break;
            case < 87: scroll(); break;
            case < 91: type(); break;
            case < 92 when random.next(4) == 0: escape(); break;
            case < 98: steps(random.next(60)); break;
            default: steps(random.next(1500)); break;
        }
        steps(random.next(12));
    }

    public void steps(int count)
    {
        for (var i = 0; i < count; i++) world.stepAndFrame();
    }

    public void tap(Node node)
    {
        note("tap", node);
        world.Input.Pointer = middle(node);
        press(true);
        press(false);
    }

    /// <summary>Whether a tap in its middle would reach the object.</summary>
    public bool reaches(Node node)
    {
        world.Input.Pointer = middle(node);
        world.stepAndFrame();
        return world.Touch.Hovered == node;
    }

    void tap()
    {
        if (choose() is { } node) tap(node);
    }

    void drag()
    {
        if (choose() is not { } node) return;
        note("drag", node);
        world.Input.Pointer = middle(node);
        press(true);
        for (var i = 0; i < 5; i++)
        {
            world.Input.Pointer += new Vector2(random.next(-40, 41), random.next(-40, 41));
            world.stepAndFrame();
        }
        press(false);
    }

    void scroll()
    {
        if (choose() is not { } node) return;
        note("wheel", node);
        world.Input.Wheel = random.next(-3, 4);
        world.stepAndFrame();
    }

    void type()
    {
        note("type", world.Touch.Selected);
        world.Input.Typed = random.next(3) switch { 0 => "-9", 1 => "1234567890123456789012", _ => "q\u00e9\ud83d\ude42<" };
        world.stepAndFrame();
        world.Input.press((Key)random.next(1, 9));
        world.stepAndFrame();
    }

    void escape()
    {
        note("escape", null);
        world.Input.press(Key.Escape);
        world.stepAndFrame();
    }

    /// <summary>Something that the pointer can reach.</summary>
    Node? choose()
    {
        var shapes = world.Scenes.findAll<HitShape>().FindAll(shape => shape.IsLive && isOnCanvas(middle(shape.Node)));
        // Nobody ends a game all the time.
        if (random.next(200) > 0) shapes.RemoveAll(static shape => shape.Node.findAbove<SaveAndQuit>() != null && shape.Node.Name != "Close");
        if (shapes.Count == 0) return null;
        // What is new attracts him more than what he knows.
        Node? best = null;
        for (var i = 0; i < 12; i++)
        {
            var node = shapes[random.next(shapes.Count)].Node;
            if (node.Name == "Close" && random.next(6) > 0) continue;
            if (timesUsed(node) < (best == null ? int.MaxValue : timesUsed(best)) && reaches(node)) best = node;
        }
        if (best != null) uses.GetOrCreateValue(best).Value++;
        return best;
    }

    int timesUsed(Node node) => uses.TryGetValue(node, out var count) ? count.Value : 0;

    void press(bool down)
    {
        world.Input.PointerDown = down;
        world.stepAndFrame();
    }

    /// <summary>Where the object stands, and what is written on it.</summary>
    public static string describe(Node? node)
    {
        var path = "";
        for (var n = node; n != null; n = n.Parent)
            if (n.Name.Length > 0) path = "/" + n.Name + path;
        if (node?.find<Label>() is { Text.Length: > 0 } label) path += $" '{label.Text}'";
        return path;
    }

    void note(string what, Node? node)
    {
        if (trail.Count == 12) trail.Dequeue();
        trail.Enqueue($"{world.Time.Step} {what} {describe(node)}");
    }

    static bool isOnCanvas(Vector2 place) => Math.Abs(place.X) < canvas.X && Math.Abs(place.Y) < canvas.Y;

    static Vector2 middle(Node node) =>
        Vector2.Transform(((node as Widget)?.Area ?? default).Center, node.WorldMatrix);
}
