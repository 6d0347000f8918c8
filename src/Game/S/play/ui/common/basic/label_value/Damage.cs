using Assets.Lib.text;

namespace Assets.S.play.ui.common.basic.label_value;

public enum DamageReading { normal_value, base_value }

/// <summary>Shows thousandths of damage: below a hundred with a decimal, then in whole points.</summary>
public abstract class Damage : AbsNumber
{
    static readonly BigInt firstWhole = 100;

    MilliValue? fine;

    public DamageReading Type { get; init; }

    protected abstract BigInt wholeValue { get; }

    public override void updateValue()
    {
        var whole = wholeValue;
        if (whole < firstWhole)
        {
            number.invalidate();
            (fine ??= ((Label)Node).thousandths(1)).set(numberValue.clampToInt64());
        }
        else
        {
            fine?.invalidate();
            number.set(whole);
        }
    }
}
