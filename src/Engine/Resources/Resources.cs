namespace Engine;

/// <summary>Where packed content comes from. Paths have no extension; a missing one gives none, never an exception.</summary>
public interface IContent
{
    byte[]? bytes(string path);

    /// <summary>The same, for what is read piece by piece, on any thread.</summary>
    Stream? open(string path) => bytes(path) is { } all ? new MemoryStream(all) : null;

    Sprite? sprite(string path);

    Sound? sound(string path);

    /// <summary>The pixels of an atlas page (see <see cref="PageReader"/>), or none. Called on loader threads.</summary>
    PageReader? page(int number, bool takesBlocks, float pixelsPerUnit) => null;
}

/// <summary>Everything that is loaded by path: packed content, and templates, which are functions of the program.</summary>
public sealed class Resources
{
    public IContent? Content { get; set; }

    /// <summary>The file's bytes, or none.</summary>
    public byte[]? bytes(string path) => Content?.bytes(path);

    public Stream? open(string path) => Content?.open(path);

    public string? text(string path) => bytes(path) is { } b ? System.Text.Encoding.UTF8.GetString(b) : null;

    /// <summary>Hears of each picture that is asked for: it will be drawn soon, so its page may be loaded now.</summary>
    public event Action<Sprite>? SpriteWanted;

    /// <summary>Hears of each picture that is held from now on, and with false of one that is let go: its page may leave the memory.</summary>
    public event Action<Sprite, bool>? SpriteHeld;

    /// <summary>Whether all pictures that were asked for can be drawn. Where nobody draws them, nobody waits for them.</summary>
    public Func<bool> PicturesAreReady { get; set; } = () => true;

    /// <summary>The same for one of them.</summary>
    public Func<Sprite, bool> PictureIsReady { get; set; } = _ => true;

    public Sprite? sprite(string path)
    {
        var sprite = Content?.sprite(path);
        if (sprite != null) SpriteWanted?.Invoke(sprite);
        return sprite;
    }

    /// <summary>A picture whose page is to stay until <see cref="letGo"/>, whether it is drawn or not.</summary>
    public Sprite? hold(string path)
    {
        var held = sprite(path);
        if (held != null) SpriteHeld?.Invoke(held, true);
        return held;
    }

    public void letGo(Sprite held) => SpriteHeld?.Invoke(held, false);

    public Sound? sound(string path) => Content?.sound(path);

    /// <summary>A function that builds a new object each time, or none. See <see cref="TemplateAttribute"/>.</summary>
    public Func<Node>? template(string path) => Templates.find(path);

    public Node? build(string path) => template(path)?.Invoke();
}
