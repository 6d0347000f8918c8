using Assets.G.gui.sound;
using TouchSound = Assets.G.gui.sound.Bhv;

namespace Assets.G.ui.style;

/// <summary>
/// The look of the interface, one function for each thing made of paper. Boxes count from the top left and
/// name the face of a piece; its shadow and thickness lie outside.
/// </summary>
public static partial class Style
{
    /// <summary>Any piece of the kit.</summary>
    public static Image piece(string name, Rect box, params Node[] children) =>
        new() { Path = "kit/" + name, Box = box, Children = children };

    public static Image icon(string name, float x, float y, float size = 24) =>
        new() { Path = name == "" ? "" : "icons/" + name, Box = new(x - size / 2, y - size / 2, size, size) };

    public static Image fill(Color color, Rect box) => new() { Sprite = Sprite.Plain, Color = color, Box = box };

    /// <summary>Dims everything behind the panel that it stands in, and keeps touches from it. See <see cref="sealedBy"/>.</summary>
    public static Panel blackout()
    {
        var dark = fill(Color.hex("1A1320BD"), new(0, 0, 800, 480));
        dark.Depth = -10;
        dark.add(new HitShape());
        return new() { Name = "Blackout", Children = [dark], Components = [new Animator(Motion.fadeIn)], FadeTime = Motion.CloseTime };
    }

    /// <summary>The dark felt under a window. It lies behind tabs that are off.</summary>
    public static Widget felt(Rect box)
    {
        var grain = tile("grain_felt", box, 8, 8);
        var felt = piece("mat", box, grain);
        felt.Depth = grain.Depth = -1;
        felt.add(new HitShape());
        return felt;
    }

    /// <summary>A parchment sheet. Boxes of its children count from its corner.</summary>
    public static Widget sheet(Rect box, params Node[] children) =>
        piece("panel", box, [tile("grain_paper", box, 2, 4), piece("light", new(2, 2, box.Width - 4, box.Height - 6)), .. children]);

    /// <summary>Cut into a sheet: lists and values.</summary>
    public static Widget hollow(Rect box, params Node[] children) => piece("panel_inner", box, children);

    /// <summary>Dark, behind words that code colours.</summary>
    public static Widget slate(Rect box, params Node[] children) => piece("slate", box, children);

    /// <summary>A dark hole with an icon that fills most of it. Code may give the icon later.</summary>
    public static Image plate(string iconName, Rect box, out Image icon, float part = 0.9f)
    {
        icon = Style.icon(iconName, box.Width / 2, box.Height / 2, box.Width * part);
        return piece("plate", box, icon);
    }

    /// <summary>A dark hole with rays, for what is shown off.</summary>
    public static Widget showcase(Rect box, params Node[] children) =>
        piece("plate", box, [piece("rays", new(2, 2, box.Width - 4, box.Height - 4)), .. children]);

    /// <summary>A row of a list that can be chosen: it is marked while <paramref name="inactive"/>, its plain cover, is hidden.</summary>
    public static Widget row(Rect box, out Node inactive, params Node[] children)
    {
        var cover = piece("row", new(0, 0, box.Width, box.Height));
        inactive = cover;
        var row = new CoveredImage(cover) { Path = "kit/row_selected", Box = box, Children = [cover, .. children] };
        row.add(new HoverLight(row, cover));
        row.add(new TouchSound { eID = UISoundID.Menu_Select_00 });
        return row;
    }

    public static Widget row(Rect box, params Node[] children) => piece("row", box, children);

    /// <summary>A message that slides in over the game.</summary>
    public static Widget notice(Rect box, params Node[] children) => piece("notice", box, children);

    /// <summary>An explanation: bone text on indigo, a whole multiple of 8 wide and high.</summary>
    public static Widget help(Rect box, params Node[] children) => piece("help", box, children);

    /// <summary>A dark card that hangs over the battle.</summary>
    public static Widget tag(Rect box, params Node[] children) => piece("tag", box, children);

    /// <summary>A dashed line between values.</summary>
    public static Widget rule(float x, float y, float width) => piece("rule", new(x, y - 0.5f, width, 1));

    /// <summary>The title of a window. It grows with its text, to both sides or away from its fixed right end.</summary>
    public static Widget ribbon(Caption caption, float x, float y, bool fromRight = false, bool isLarge = false)
    {
        var (width, height, size) = isLarge ? (160, 32, 18) : (144, 30, 17);
        var title = Style.title(caption, width / 2, height / 2 - 0.5f, size, Ink.Bone, TextAlign.Center);
        title.Shadow = new(Color.hex("84241A"));
        var ribbon = piece("ribbon", new(fromRight ? x - width : x - width / 2, y, width, height), title);
        ribbon.add(new RibbonFit(title, x, width, fromRight));
        return ribbon;
    }

    /// <summary>Grain over the face of a piece, away from its edge.</summary>
    static Image tile(string name, Rect face, float edge, float lower)
    {
        var grain = piece(name, new(edge, edge, face.Width - 2 * edge, face.Height - edge - lower));
        grain.Tiled = true;
        return grain;
    }
}
