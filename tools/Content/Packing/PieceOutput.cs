namespace Content.Packing;

/// <summary>
/// Takes what a piece gives to the game. Pages are numbered from 0 within the piece; sprites carry these numbers and
/// get the final ones later. Data that must find its page names a sprite on it.
/// </summary>
public sealed class PieceOutput
{
    internal readonly PackIndex index = new();
    internal readonly MemoryStream data = new();

    /// <summary>A file that the game reads by this path.</summary>
    public void file(string path, ReadOnlySpan<byte> bytes) => index.Files.Add(path, append(bytes));

    public void file(string path, string text) => file(path, System.Text.Encoding.UTF8.GetBytes(text));

    public void sound(string path, float seconds, ReadOnlySpan<byte> samples)
    {
        file(path, samples);
        index.Sounds.Add(path, seconds);
    }

    /// <summary>An atlas page, as <see cref="PageCodec"/> takes it; answers its number.</summary>
    public int page(PagePixels image, bool exact, byte density)
    {
        index.Pages.Add(append(PageCodec.encode(image, exact, density)));
        return index.Pages.Count - 1;
    }

    public void sprite(Sprite sprite) => index.Sprites.Add(sprite);

    PackIndex.Place append(ReadOnlySpan<byte> bytes)
    {
        var at = data.Position;
        data.Write(bytes);
        return new(at, bytes.Length);
    }
}
