using Assets.data.table;
using Assets.Lib.text;

namespace Assets.game.local;

/// <summary>Numbers with the word that the player's language puts behind counts and rates.</summary>
public static class LocalNumberFormat
{
    static string? unit => UnitWords.table?.multiplierSuffix;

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
        var words = UnitWords.table;
        format.dayUnit = words?.days;
        format.hourUnit = words?.hours;
        format.minuteUnit = words?.minutes;
        format.secondUnit = words?.seconds;
        return format;
    }
}

static class UnitWords
{
    /// <summary>None while there are no tables: a layout that is built early must not load them before the language is known.</summary>
    public static GlobalTextTable? table => GameTableRegistry.exists ? GameTableRegistry.Inst.textRegistry.t010 : null;
}
