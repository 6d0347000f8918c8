namespace Engine;

// What the texts of one game share.
public sealed partial class World
{
    Fonts? fonts;

    public Fonts Fonts => fonts ??= new(Resources);

    /// <summary>The letters that have been drawn so far.</summary>
    public GlyphPages GlyphPages { get; } = new();

    /// <summary>Fonts of the player's machine, or none.</summary>
    public ISystemFonts? SystemFonts { get; set; }
}
