namespace Tests.Engine.Text;

public sealed class LabelTests : IDisposable
{
    readonly TestWorld world = new();

    public LabelTests() => world.World.Resources.Content = new PlainFont();

    public void Dispose() => world.Dispose();

    [Theory]
    [InlineData("abcd", 20)]
    [InlineData("a b", 12.5f)]
    [InlineData("AVA", 14)]
    [InlineData("ab\nabc", 15)]
    [InlineData("[ffff00]ab[00ffff80]c[-]d[-]", 20)]
    [InlineData("[ab]", 20)]
    [InlineData("", 0)]
    public void A_text_is_measured_at_once(string text, float width)
    {
        var label = new Label { Size = 10, Text = "before", Active = false };
        _ = label.Width;
        label.Text = text;
        Assert.Equal(width, label.PrintedWidth, 0.001f);
        Assert.Equal(width, label.Width, 0.001f);
    }

    // 10 units high letters: Latin and Korean 5 wide, Japanese 10, spaces 2.5.
    [Theory]
    [InlineData("abc abc abc", 35, "abcabc|abc")]
    [InlineData("abcdefg abcdefg abc", 80, "abcdefg|abcdefgabc")]
    [InlineData("abcdefghij abcdefgh abcdef", 95, "abcdefghijabcdefgh|abcdef")]
    [InlineData("abcdefgh ab", 20, "abcd|efgh|ab")]
    [InlineData("화살 화살 활", 16, "화살|화살|활")]
    [InlineData("爆弾の矢。矢", 40, "爆弾の|矢。矢")]
    [InlineData("爆弾で「矢」", 40, "爆弾で|「矢」")]
    [InlineData("爆弾65600%で", 30, "爆弾|65600%|で")]
    [InlineData("火ッ火火", 10, "火|ッ|火|火")]
    [InlineData("火矢火矢火矢火矢火矢火矢。", 120, "火矢火矢火矢火矢火|矢火矢。")]
    [InlineData("火矢火矢火矢。火矢火矢火矢。", 130, "火矢火矢火矢。|火矢火矢火矢。")]
    [InlineData("命中する火り矢で命中する", 60, "命中する|火り矢で|命中する")]
    [InlineData("a\n\nb", 40, "a||b")]
    public void Lines_break_where_the_language_allows(string text, float width, string lines)
    {
        var layout = arrange(text, width, 0);
        var found = new string[lines.Split('|').Length];
        foreach (var g in layout.Glyphs)
        {
            var line = (int)(-g.Pen.Y / TextLayout.lineHeightOf(10));
            found[line] += char.ConvertFromUtf32(g.Glyph.Code);
        }
        Assert.Equal(lines, string.Join('|', found));
        Assert.Equal(found.Length * 12, layout.Printed.Y, 0.001f);
    }

    // In a box of one line a text shrinks by at most 2 units, then it is cut.
    [Theory]
    [InlineData("abcdefgh", 40, 10, "abcdefgh")]
    [InlineData("abcdefgh", 36, 9, "abcdefgh")]
    [InlineData("abcdefgh", 32, 8, "abcdefgh")]
    [InlineData("abcdefgh", 24, 8, "abc...")]
    public void A_text_fits_its_box(string text, float width, float size, string seen)
    {
        var layout = arrange(text, width, 12);
        Assert.Equal(size, layout.Size);
        Assert.Equal(seen, string.Concat(layout.Glyphs.ToArray().Select(g => char.ConvertFromUtf32(g.Glyph.Code))));
        Assert.True(layout.Printed.X <= width + 0.01f);
    }

    [Fact]
    public void A_sentence_keeps_its_own_line_only_where_there_is_room()
    {
        var layout = arrange("aaaaaaaaaaaa. bbbbbb ccccccccc dddddddddd", 100, 24, align: 0.5f);
        Assert.Equal((10, 38), (layout.Size, layout.Glyphs.Length));
    }

    [Fact]
    public void Wrapped_text_grows_downwards_from_its_box()
    {
        var label = new Label { Box = new(10, 20, 20, 0), Size = 10, Text = "abcd" };
        world.load(new Canvas { Children = [label] });
        var top = label.Y + label.Area.Top;
        label.Text = "abcd abcd abcd";
        Assert.Equal(36, label.Height, 0.001f);
        Assert.Equal(220, top);
        Assert.Equal(top, label.Y + label.Area.Top);
    }

    [Fact]
    public void Letters_are_drawn_with_edge_first_and_marks_in_their_own_colour()
    {
        var label = new Label { Text = "a[ff3c00]b[-]", Outline = new(Color.Black), Color = new(0, 0, 1, 0.5f) };
        world.load(new Canvas { Children = [label] });
        var list = new DrawList();
        list.collect(world.World);
        uint[] colors = [0x80000000, 0x80000000, 0x80FF0000, 0x80003CFF];
        Assert.Equal(colors, Enumerable.Range(0, list.Count).Select(i => list[i].Color));
        Assert.True(list[0].Extra.X < list[2].Extra.X);
    }

    [Fact]
    public void Drawing_an_unchanged_text_allocates_nothing()
    {
        world.load(new Canvas { Children = [new Label { Text = "abc [ffff00]abc[-] abc", Width = 30, Outline = new(Color.Black) }, new Label { Text = "abc" }] });
        var list = new DrawList();
        list.collect(world.World);
        Assert.Equal(0, Memory.takenBy(10, () => list.collect(world.World)));
    }

    TextLayout arrange(string text, float width, float height, float align = 0)
    {
        world.World.Fonts.refresh();
        var layout = new TextLayout();
        layout.build(world.World.Fonts, text, new(null, 10, 0, width, height, align, true));
        return layout;
    }
}
