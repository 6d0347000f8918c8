namespace Bench.pace;

/// <summary>When somebody plays, and how often he has patience for an advert.</summary>
sealed record PaceHabit(IReadOnlyList<float> FirstDay, IReadOnlyList<float> OtherDays, float AdvertsEvery)
{
    /// <summary>"regular" or "casual", for somebody who watches few adverts or none "regular-few" and "regular-none".</summary>
    public static PaceHabit named(string name)
    {
        var parts = name.Split('-');
        var advertsEvery = parts.ElementAtOrDefault(1) switch { null => 180, "few" => 600, "none" => float.PositiveInfinity, _ => throw unknown(name) };
        return parts[0] switch
        {
            "regular" => new([120], [15, 15, 15], advertsEvery),
            "casual" => new([10], [10], advertsEvery),
            _ => throw unknown(name),
        };
    }

    /// <summary>Who watches no adverts gives a tenth of his gems instead.</summary>
    public bool PaysForBuffs => float.IsPositiveInfinity(AdvertsEvery);

    /// <summary>Minutes of each sitting.</summary>
    public IReadOnlyList<float> sittings(int day) => day == 1 ? FirstDay : OtherDays;

    static ArgumentException unknown(string name) => new($"Nobody plays '{name}': regular or casual, then nothing, -few or -none.");
}
