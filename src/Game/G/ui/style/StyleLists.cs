namespace Assets.G.ui.style;

// Lists, gauges, and the small things that report.
public static partial class Style
{
    /// <summary>A list that scrolls down. <paramref name="start"/>: where code counts the places of its rows from, in the box.</summary>
    public static ScrollView list(Rect box, Vector2? start = null)
    {
        var view = new ScrollView { Box = box };
        if (start is { } place) view.Start = place;
        return view;
    }

    public static Widget scrollbar(ScrollView view, Rect box)
    {
        var thumb = piece("scroll_thumb", new(0, 0, box.Width, box.Height));
        var track = piece("scroll_track", box, thumb);
        track.add(new HitShape());
        track.add(new ScrollBar(view, thumb));
        return track;
    }

    /// <summary>A bar in its slot: moss, teal, saffron, vermilion, or soul.</summary>
    public static Widget gauge(string color, Rect box, out Image bar)
    {
        bar = piece("gauge_" + color, new(2, 2, box.Width - 4, box.Height - 4));
        return piece("gauge_slot", box, bar);
    }

    /// <summary>A filling that runs out clockwise, over a slot or in a ring: spell_cool, spell_run, ring_fill.</summary>
    public static Image dial(string name, Rect box)
    {
        var dial = piece(name, box);
        dial.FillMode = FillMode.Radial;
        return dial;
    }

    /// <summary>A seal that counts what can be done; its colour says what it costs, vermilion costs nothing.</summary>
    public static Widget badge(Cost? cost, string count, float x, float y)
    {
        var number = title(count, 10, 9.8f, count.Length < 2 ? 10 : 9, Ink.Bone, TextAlign.Center);
        var badge = piece(cost == null ? "badge" : "badge_" + cost, new(x, y, 20, 21), number);
        (badge.Depth, number.Depth) = (20, 21);
        badge.add(new Animator(Motion.pop("show")));
        return badge;
    }

    /// <summary>An arrow that says: this can be raised now. Its colour says by what.</summary>
    public static Image markUp(Color color, float x, float y)
    {
        var mark = piece("mark_up", new(x, y, 18, 19));
        mark.Color = color;
        return mark;
    }

    /// <summary>An icon with its number behind it, on the object's middle or one of its sides.</summary>
    public static Widget amount(Image icon, Label number, float x, float y, ArrangeAlign align = ArrangeAlign.center, int space = 5)
    {
        var group = new Widget { Box = new(x, y, 0, 0), Children = [icon, number] };
        group.add(new ArrangeIconLabel { Icon = icon, Label = number, Align = align, Space = space });
        return group;
    }

    /// <summary>The felt bar with its scallops along the upper edge of the screen, below every window.</summary>
    public static Widget topBar(params Node[] counters) =>
        piece("pelmet", new(0, 0, 800, 38), [tile("grain_felt", new(0, 0, 800, 34), 0, 0), .. counters]);

    /// <summary>What the player owns of something, on the top bar.</summary>
    public static Widget counter(string iconName, float x, float width, out Label value) =>
        piece("chip", new(x, 6, width, 24), icon(iconName, 2, 12, 32), value = title("", width - 9, 12, 14, Ink.Bone, TextAlign.Right, width - 27));
}
