using Assets.Lib.text;

namespace Tests.Lib.text;

public class FormatValueTests
{
    /// <summary>A label that keeps everything ever written into it.</summary>
    sealed class Label : FormatCore
    {
        public List<string> Texts { get; } = [];

        protected override bool apply(string text)
        {
            Texts.Add(text);
            return true;
        }
    }

    [Fact]
    public void A_text_is_written_when_the_value_changed_or_the_place_is_empty()
    {
        var label = new Label();
        var value = new IntValue(label, "N0");
        value.set(0);
        value.set(0);
        value.set(1234);
        value.set(1234);
        value.invalidate();
        value.set(1234);
        Assert.Equal(["0", "1,234", "1,234"], label.Texts);
    }

    [Fact]
    public void Nothing_is_allocated_while_nothing_changes()
    {
        var amount = new BigIntFullShortValue(new Label());
        var wait = new DurationValue(new Label());
        refresh();
        Assert.Equal(0, Memory.takenBy(100, refresh));

        void refresh()
        {
            amount.set(123456);
            wait.set(5000);
        }
    }

    [Fact]
    public void A_place_that_the_template_lacks_stays_unwritten()
    {
        var template = new TextFormatter("{a}");
        var missing = new FormatterCore(template, "b");
        new LongValue(missing).set(1);
        Assert.False(missing.written);
        new LongValue(new FormatterCore(template, "a")).set(1);
        Assert.Equal("1", template.build());
    }

    [Fact]
    public void Thousandths_of_a_big_amount_are_left_out()
    {
        var label = new Label();
        var value = new BigIntMilliValue(label);
        foreach (var v in new BigInt[] { 0, 999, 1000, 1999, 200_000_000 }) value.set(v);
        Assert.Equal(["0", "1", "200a"], label.Texts);
    }

    [Fact]
    public void The_short_form_stands_beside_the_digits_from_a_hundred_thousand_on()
    {
        var label = new Label();
        var value = new BigIntFullShortValue(label);
        foreach (var v in new BigInt[] { 99_999, 123_456, 123_457, 5 }) value.set(v);
        Assert.Equal(["99999", "123456 (123a)", "123457 (123a)", "5"], label.Texts);
    }

    [Fact]
    public void A_count_is_capped()
    {
        var label = new Label();
        var value = new CappedIntValue(label, 99);
        foreach (var v in new[] { 0, 99, 100, 250 }) value.set(v);
        value.invalidate();
        value.set(250);
        Assert.Equal(["0", "99", "99+", "99+"], label.Texts);
    }

    [Fact]
    public void A_chance_may_come_per_mille()
    {
        var text = new StringCore();
        new PerBillionValue(text).setPerMille(125);
        Assert.Equal("12.5%", text.text);
    }

    [Fact]
    public void A_duration_is_written_again_in_another_style()
    {
        var label = new Label();
        var value = new DurationValue(label);
        Assert.True(value.set(5000));
        Assert.False(value.setSeconds(5));
        Assert.True(value.set(5000, DurationStyle.Hms));
        Assert.Equal(["6", "5"], label.Texts);
    }
}
