using System.Globalization;

namespace Assets.Framework.res;

/// <summary>A sprite sheet: one picture, cut into frames by the list that may lie beside it.</summary>
public sealed class SprMap
{
    public SprMap(string path) => load(path);

    /// <summary>None when the sheet has no frame list.</summary>
    public SprMapFrame[]? frames { get; private set; }

    public Sprite[]? sprites { get; private set; }

    public bool hasSprites => sprites is { Length: > 0 };

    /// <summary>Changes nothing when there is no picture; a frame list that can't be read ends in a <see cref="FormatException"/>.</summary>
    public bool load(string path)
    {
        var resources = World.Current.Resources;
        if (resources.sprite(path) is not { } sheet)
        {
            Log.error("tex load failed: " + path);
            return false;
        }
        if (resources.text(path) is not { } list)
        {
            frames = null;
            sprites = [sheet.cut(0, 0, (int)sheet.Size.X, (int)sheet.Size.Y)];
            return true;
        }
        var read = new List<SprMapFrame>();
        using (var lines = new StringReader(list))
            while (lines.ReadLine() is { } line) read.Add(SprMapFrame.parse(line));
        frames = [.. read];
        sprites = [.. read.Select(f => sheet.cut(f.x, f.y, f.w, f.h))];
        return true;
    }

    public void release() => (frames, sprites) = (null, null);
}

/// <summary>A frame's name and place on its sheet, in pixels from the top left.</summary>
public readonly record struct SprMapFrame(string name, int x, int y, int w, int h)
{
    /// <summary>Reads "name = x y w h". The name may hold a "=" itself.</summary>
    public static SprMapFrame parse(string line)
    {
        var sign = line.LastIndexOf('=');
        var numbers = line[(sign + 1)..].Trim(' ').Split(' ');
        if (sign < 1 || numbers.Length < 4) throw new FormatException($"no frame: \"{line}\"");
        int number(int i) => int.Parse(numbers[i], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture);
        return new(line[..(sign - 1)], number(0), number(1), number(2), number(3));
    }
}
