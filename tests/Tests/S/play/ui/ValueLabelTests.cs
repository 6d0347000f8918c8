using Assets.S.play.ui.common.basic.label_value;

namespace Tests.S.play.ui;

public class ValueLabelTests
{
    sealed class Number : Damage
    {
        public BigInt thousandths;

        protected override BigInt numberValue => thousandths;

        protected override BigInt wholeValue => thousandths / 1000;
    }

    [Fact]
    public void Small_damage_has_a_decimal_and_large_damage_a_unit()
    {
        using var world = new TestWorld();
        var number = new Number();
        var label = world.load(new Label { Components = [number] });
        (long Thousandths, string Text)[] all = [(99_900, "99.9"), (100_400, "100"), (99_900, "99.9"), (7_050, "7"), (99_999_000, "99,999"), (123_456_000, "123a")];
        foreach (var (thousandths, text) in all)
        {
            number.thousandths = thousandths;
            world.step(8);
            Assert.Equal(text, label.Text);
        }
    }
}
