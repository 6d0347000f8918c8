using System.Globalization;

namespace Bench.pace;

/// <summary>When somebody plays, how often he has patience for an advert, and what his first gems go into.</summary>
sealed record PaceHabit(IReadOnlyList<float> FirstDay, IReadOnlyList<float> OtherDays)
{
    /// <summary>Seconds.</summary>
    public float AdvertsEvery { get; private init; } = 180;

    /// <summary>Of so many seconds he clicks for a sixth, then only watches. 0 for who is always at it.</summary>
    public float ClicksEvery { get; private init; }

    /// <summary>Bought before he has learned what helps. Who has no wishes keeps his gems until he has lost for the first time.</summary>
    public IReadOnlyList<PaceWish> Wishes { get; private init; } = [];

    /// <summary>
    /// "regular" or "casual", then what differs from an attentive player who knows the game: "few" or "none" for adverts,
    /// "badges", "companions" or "spells" for what he buys first, a number for the seconds between his clicks.
    /// An example is "regular-few-badges-30".
    /// </summary>
    public static PaceHabit named(string name)
    {
        var words = name.Split('-');
        PaceHabit habit = words[0] switch
        {
            "regular" => new([120], [15, 15, 15]),
            "casual" => new([10], [10]),
            _ => throw unknown(words[0]),
        };
        return words.Skip(1).Aggregate(habit, static (habit, word) => word switch
        {
            "few" => habit with { AdvertsEvery = 600 },
            "none" => habit with { AdvertsEvery = float.PositiveInfinity },
            "badges" => habit with { Wishes = [PaceWish.Skin, PaceWish.Spell, PaceWish.Spell, PaceWish.Companion] },
            "companions" => habit with { Wishes = [PaceWish.Companion, .. Enumerable.Repeat(PaceWish.Equipment, 4)] },
            "spells" => habit with { Wishes = [.. Enumerable.Repeat(PaceWish.Spell, 10)] },
            _ when float.TryParse(word, CultureInfo.InvariantCulture, out var seconds) => habit with { ClicksEvery = seconds },
            _ => throw unknown(word),
        });
    }

    /// <summary>Who watches no adverts gives a tenth of his gems instead.</summary>
    public bool PaysForBuffs => float.IsPositiveInfinity(AdvertsEvery);

    /// <summary>Minutes of each sitting.</summary>
    public IReadOnlyList<float> sittings(int day) => day == 1 ? FirstDay : OtherDays;

    /// <summary>The first minutes hold everybody.</summary>
    public bool isClicking(double now) => ClicksEvery <= 0 || now < 300 || now % ClicksEvery < ClicksEvery / 6;

    static ArgumentException unknown(string word) => new($"Nobody plays '{word}'.");
}

enum PaceWish { Skin, Spell, Companion, Equipment }
