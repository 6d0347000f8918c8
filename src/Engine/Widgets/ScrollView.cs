using System.Numerics;

namespace Engine;

/// <summary>
/// A window onto content that is longer than it, along one axis. What is visible stays where the box puts it;
/// the view's own place is the place of the content, so moving the view scrolls.
/// </summary>
public sealed class ScrollView : Panel
{
    Rect window;
    Vector2 origin;
    Vector2? start;
    readonly ScrollMotion motion;

    public ScrollView()
    {
        Clips = true;
        add(new HitShape());
        motion = add(new ScrollMotion(this));
    }

    /// <summary>Scrolls to the right instead of down.</summary>
    public bool Horizontal { get; init; }

    /// <summary>
    /// Where the view's origin, from which code places its children, lies while nothing is scrolled: from the top
    /// left, y down. Without it, in the middle. Boxes of children count from the top left anyway.
    /// </summary>
    public Vector2 Start
    {
        get => start ?? new(Width / 2, Height / 2);
        set
        {
            start = value;
            resized();
        }
    }

    /// <summary>The visible part, in the view's own moving space.</summary>
    public override Rect Area => window with { X = window.X - LocalPosition.X, Y = window.Y - LocalPosition.Y };

    /// <summary>What the active children cover, in the view's own space. It is right at once after a change.</summary>
    public Rect Content => contentOf(this) ?? default;

    /// <summary>How far the content has moved from its start.</summary>
    public float Scroll
    {
        get => Horizontal ? origin.X - LocalPosition.X : LocalPosition.Y - origin.Y;
        set => LocalPosition = Horizontal ? LocalPosition with { X = origin.X - value } : LocalPosition with { Y = origin.Y + value };
    }

    /// <summary>The scroll at which the content's end shows, with the same margin as at its start; 0 when all fits.</summary>
    public float MaxScroll
    {
        get
        {
            var content = Content;
            var margin = Horizontal ? content.X + Start.X : Start.Y - content.Top;
            var overflow = Horizontal ? content.Width - Width : content.Height - Height;
            return overflow <= 0 ? 0 : overflow + 2 * Math.Max(0, margin);
        }
    }

    /// <summary>Back to the start, at once.</summary>
    public void reset()
    {
        motion.stop();
        Scroll = 0;
    }

    /// <summary>Lets the content glide to this scroll, or as near as its ends allow.</summary>
    public void springTo(float scroll) => motion.springTo(Math.Clamp(scroll, 0, MaxScroll));

    public void stopSpring() => motion.stop();

    /// <summary>Puts content that stands outside its limits back inside, at once.</summary>
    public void restrict()
    {
        motion.stop();
        Scroll = Math.Clamp(Scroll, 0, MaxScroll);
    }

    /// <summary>Gives the content a push as the wheel does: positive towards the start, 1 for one step.</summary>
    public void scroll(float steps) => motion.wheel(steps);

    protected override Vector2 originOf(Rect box, Vector2 corner)
    {
        var (left, top) = (corner.X + box.X, corner.Y - box.Y);
        window = new(left, top - Height, Width, Height);
        return origin = new(left + Start.X, top - Start.Y);
    }

    protected override Vector2 cornerInside() => new(-Start.X, Start.Y);

    static Rect? contentOf(Node node)
    {
        Rect? all = null;
        var children = node.Children;
        for (var i = 0; i < children.Count; i++)
        {
            var child = children[i];
            if (!child.Active || child.IsDestroyed) continue;
            Rect? own = child is Widget { Area: { Width: > 0, Height: > 0 } area } ? area : contentOf(child);
            if (own is not { } part) continue;
            var moved = new Rect(part.X * child.LocalScale.X + child.X, part.Y * child.LocalScale.Y + child.Y, part.Width * child.LocalScale.X, part.Height * child.LocalScale.Y);
            all = all is { } sum ? sum.unite(moved) : moved;
        }
        return all;
    }
}
