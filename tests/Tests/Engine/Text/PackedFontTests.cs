namespace Tests.Engine.Text;

public class PackedFontTests
{
    // Widths as the font files give them, kerning included; Japanese is set at 92 %.
    [Theory]
    [InlineData(Fonts.RoundPath, "AVATAR 12,840a", 779.5f)]
    [InlineData(Fonts.RoundPath, "환생하기", 364)]
    [InlineData(Fonts.JapanesePath, "AVATAR 12,840a", 715.944f)]
    [InlineData(Fonts.RoundPath, "爆弾の矢", 368)]
    public void Texts_are_as_wide_as_their_fonts_say(string font, string text, float width)
    {
        using var world = new TestWorld();
        using var content = PackedContent.beside();
        world.World.Resources.Content = content;
        var label = new Label { Text = text, Size = 100 };
        _ = label.Width;
        world.World.Fonts.First = font;
        Assert.Equal(width, label.Width, 0.05f);
    }
}
