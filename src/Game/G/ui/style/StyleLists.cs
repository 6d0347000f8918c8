using Assets.G.dynamic_asset;

namespace Assets.G.ui.style;

// Lists, gauges, and the small things that report.
public static partial class Style
{
    static readonly Color quiet = Color.hex("C9BFCB");

    /// <summary>A list that scrolls down. <paramref name="start"/>: where code counts the places of its rows from, in the box.</summary>
    public static ScrollView list(Rect box, Vector2? start = null)
    {
        var view = new ScrollView { Box = box };
        if (start is { } place) view.Start = place;
        return view;
    }

    /// <summary>The left half of a window: rows of 270 x 80, of which the player chooses one.</summary>
    public static ScrollView choices(out Node sheet)
    {
        var view = list(new(24, 102, 282, 348), start: new(141, 44));
        sheet = new Node("List") { Children = [Style.sheet(WindowFrame.List), hollow(new(24, 101, 282, 350)), view, scrollbar(view, new(311, 101, 10, 350))] };
        return view;
    }

    /// <summary>
    /// The right half of a window: picture and name of what is chosen, and <paramref name="more"/> about it. Motions
    /// may light up its "Flash" and let its "Title" swell.
    /// </summary>
    public static Node detail(string name, Caption caption, out Image icon, out Label title, params Node[] more)
    {
        var flash = fill(Color.Clear, new(342, 94, 436, 92));
        title = Style.title(caption, 444, 112, 18, width: 320);
        (flash.Name, title.Name) = ("Flash", "Title");
        var picture = plate("", new(352, 101, 78, 78), out icon, 0.92f);
        icon.add(new UI2DSpriteChangeAniBhv());
        return new(name) { Children = [sheet(WindowFrame.Detail), flash, picture, title, .. more] };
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

    /// <summary>
    /// A seal that counts what can be done; its colour says what it costs. Vermilion costs nothing and speaks up, the
    /// others are small and paler.
    /// </summary>
    public static Widget badge(Cost? cost, string count, float x, float y)
    {
        var number = title(count, 10, 9.8f, count.Length < 2 ? 10 : 9, Ink.Bone, TextAlign.Center);
        var badge = piece("badge", new(x, y, 20, 21), number);
        badge.paidIn(cost);
        // Over the frame with which a lesson marks what the badge sits on.
        (badge.Depth, number.Depth) = (1020, 1021);
        if (cost == null) badge.add(new Animator(Motion.pop("show")));
        else badge.LocalScale = new(0.85f);
        return badge;
    }

    /// <summary>Gives a badge another colour, when what can be done costs something else now.</summary>
    internal static void paidIn(this Image badge, Cost? cost) => (badge.Path, badge.Color) = cost == null ? ("kit/badge", Color.White) : ("kit/badge_" + cost, quiet);

    /// <summary>Puts the line under the name of a list's row; without a price below it, it takes the middle of the room for both.</summary>
    public static void underName(Label line, bool isAlone) => line.Box = line.Box with { Y = (isAlone ? 49 : 38) - line.Box.Height / 2 };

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
}
