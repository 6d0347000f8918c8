namespace Assets.G.ui.style;

/// <summary>
/// The game marks words in pure colours. Paper has no such colours: texts show them in the palette's own tones,
/// each of which stands out on the dark plate.
/// </summary>
static class Tones
{
    public static Color of(Color pure) => (pure.withAlpha(1).packed() & 0xFFFFFF) switch
    {
        0x00FFFF => tone(0xFFD552, pure),               // yellow
        0x04EBFF => tone(0xFFD552, pure),               // the yellow of switched-on settings
        0xFFFF00 => tone(0x7FDDDC, pure),               // cyan
        0x00FF00 => tone(0xA9D465, pure),               // green
        0x0000FF => tone(0xFF7F69, pure),               // red
        0xFFFFFF => tone(0xFFF6E3, pure),               // white
        0x808080 or 0x7F7F7F or 0xC8C8C8 => tone(0xB9A9C2, pure),   // grey
        _ => pure,
    };

    static Color tone(int rgb, Color pure) => new((rgb >> 16) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f, pure.A);
}
