using Assets.Lib.text;

namespace Assets.S.play.ui.common;

/// <summary>Damage and attack power, which count in thousandths, in words.</summary>
static class DamageFormat
{
    /// <summary>From here on only whole points are shown.</summary>
    static readonly BigInt firstWhole = 100_000;

    /// <summary>Less than a tenth would read 0.</summary>
    static readonly BigInt firstTenth = 100;

    /// <param name="whole">That the amount is a part of: both stand in the same unit.</param>
    public static string say(BigInt amount, BigInt whole = default) => amount < firstWhole
        ? MilliFormat.formatMilli(amount.clampToInt64(), amount < firstTenth ? 3 : 1)
        : ShortNumberFormat.formatPart(amount / BigIntConst.Thousand, whole / BigIntConst.Thousand, "N0");
}
