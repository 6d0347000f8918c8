using Assets.Lib.text;

namespace Assets.game.local;

/// <summary>Numbers with the word that the player's language puts behind counts and rates.</summary>
public static class LocalNumberFormat
{
    static string? unit => UnitTexts.find(UnitTexts.times);

    public static string formatCount(long value) => value.ToString("N0") + unit;

    public static string formatMilli(int value) => MilliUnitFormat.formatMilliUnit(value, unit);

    /// <summary>A bonus as the factor that it makes: 250 reads 1.25.</summary>
    public static string formatMilliPlusOne(int value) => MilliUnitFormat.formatFactor(value, unit);

    public static MilliUnitFormat withUnit(MilliUnitFormat format)
    {
        format.unit = unit;
        return format;
    }
}

/// <summary>Durations in milliseconds with the unit words of the player's language.</summary>
public static class LocalDurationFormat
{
    /// <summary>1h 2m 5s</summary>
    public static string formatHms(long ms) => withUnits(new()).formatHms(ms);

    /// <summary>1.05s</summary>
    public static string formatSeconds(long ms) => withUnits(new()).formatSeconds(ms);

    public static DurationFormat withUnits(DurationFormat format)
    {
        format.dayUnit = UnitTexts.find(UnitTexts.day);
        format.hourUnit = UnitTexts.find(UnitTexts.hour);
        format.minuteUnit = UnitTexts.find(UnitTexts.minute);
        format.secondUnit = UnitTexts.find(UnitTexts.second);
        return format;
    }
}

/// <summary>Rows of the unit words. They are read at each call, so that they follow a change of language.</summary>
static class UnitTexts
{
    public const int second = 111, minute = 112, hour = 113, day = 114, times = 201;

    public static string? find(int id) => TextTableHook.Inst.lookup("global", id);
}
