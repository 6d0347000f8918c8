namespace Engine;

// What the texts of one game share.
public sealed partial class World
{
    /// <summary>The letters that have been drawn so far.</summary>
    public GlyphPages GlyphPages { get; } = new();
}
