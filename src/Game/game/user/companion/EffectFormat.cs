using Assets.game.local;
using Assets.Lib.text;

namespace Assets.game.user.companion;

/// <summary>How amounts read in descriptions. They are whole numbers, rates in thousandths.</summary>
static class EffectFormat
{
    public static string number(BigInt value) => value.ToString();

    /// <summary>Kept in thousandths: health, weight, speed and force.</summary>
    public static string thousandths(BigInt value) => MilliFormat.formatMilli(value.clampToInt64(), 3);

    public static string percent(BigInt rate) => PercentFormat.perMille(rate);

    /// <summary>For rates that grow without end.</summary>
    public static string shortPercent(BigInt rate) => ShortNumberFormat.formatShort(rate / 10) + "%";

    /// <summary>A bonus as the factor that it makes.</summary>
    public static string factor(BigInt bonus) => LocalNumberFormat.formatMilliPlusOne(bonus.clampToInt32());

    public static string seconds(BigInt ms) => LocalDurationFormat.formatSeconds(ms.clampToInt64());
}
