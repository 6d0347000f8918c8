using Assets.Lib.text;

namespace Tests.Lib.text;

public class TextFormatterTests
{
    // "a" is set to 3, "w" to a word that ends in a consonant, "v" to one that ends in a vowel.
    [Theory]
    [InlineData("{a} / {m}", "3 / {m}")]
    [InlineData("@ui:7@!", "ui#7!")]
    [InlineData("@x:ui:7@", "ui#7")]
    [InlineData("@7@", "")]
    [InlineData("a@ui:@b", "a@b")]
    [InlineData("a@ui:7", "a")]
    [InlineData("a{}b{a", "ab")]
    [InlineData("a{", "a")]
    [InlineData("{w}$을", "검을")]
    [InlineData("{w}$를 {v}$을", "검을 무를")]
    [InlineData("{w}$가 {v}$이 {a}$와", "검이 무가 3와")]
    [InlineData("{m}$은", "{m}은")]
    [InlineData("{w} and {v}${w}는", "검 and 무은")]
    [InlineData("{v}${none}은", "무는")]
    [InlineData("$을{a}$", "을3")]
    [InlineData("{a}${w}", "3")]
    [InlineData("", "")]
    [InlineData(null, "")]
    public void A_template_is_filled(string? template, string expected)
    {
        using var world = new TestWorld();
        TextTableHook.Inst.lookupFunction = (table, id) => table == null ? null : $"{table}#{id}";
        var text = new TextFormatter(template, true, true, true);
        text.setFree("a", "3");
        text.setFree("w", "검");
        text.setFree("v", "무");
        Assert.Equal(expected, text.build());
    }

    [Fact]
    public void The_result_is_made_anew_only_after_a_change()
    {
        using var world = new TestWorld();
        var text = new TextFormatter("{a}$을");
        Assert.True(text.setFree("a", "1"));
        var first = text.build();
        Assert.Equal("1$을", first);
        Assert.True(text.setFree("a", "1"));
        Assert.Same(first, text.build());
        Assert.False(text.setFree("b", "1"));

        var other = new TextFormatter("[{a}]");
        Assert.True(other.copyFrees(text));
        Assert.Equal("[1]", other.build());
        Assert.True(other.setFree("a", null));
        Assert.Equal("[]", other.build());
    }

    [Fact]
    public void A_faulty_template_is_refused()
    {
        using var world = new TestWorld();
        Assert.Throws<ArgumentException>(() => new TextFormatter("{a}{a}"));
        Assert.Throws<FormatException>(() => new TextFormatter("@ui:x@"));
        Assert.Throws<FormatException>(() => new TextFormatter("@ui:99999999999@"));
    }
}
