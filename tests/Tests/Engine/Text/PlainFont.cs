using System.Text;

namespace Tests.Engine.Text;

/// <summary>A font for tests: Latin letters and Hangul half as wide as high, Japanese full, spaces a quarter, "AV" closer by a tenth.</summary>
sealed class PlainFont : IContent
{
    const string characters = " .,?()%+abcdefghijklmnopqrstuvwxyzAV0123456789火矢爆弾ので命中するり。「」ッ화살활";

    public static readonly byte[] File = FontFile.write(1, 0.35f, 0.04f, characters.EnumerateRunes().Select(r => (r.Value, widthOf(r))),
        [new('A', 'V', -0.1f)], code => code == ' ' ? null : new GlyphField(new byte[4], 2, 2, 0, 0));

    static float widthOf(Rune r) => r.Value == ' ' ? 0.25f : r.Value is >= 0x3000 and < 0xA000 ? 1 : 0.5f;

    public byte[]? bytes(string path) => path is Fonts.RoundPath or Fonts.JapanesePath ? File : null;

    public Sprite? sprite(string path) => null;

    public Sound? sound(string path) => null;
}
