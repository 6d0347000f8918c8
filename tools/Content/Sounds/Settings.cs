using System.Globalization;
using Content.Packing;

namespace Content.Sounds;

/// <summary>A number of a recipe that may glide from one value to another ("800>200").</summary>
readonly record struct Glide(float From, float To)
{
    /// <summary>The value after this part of the way; pitches and volumes are heard in ratios, not in differences.</summary>
    public float at(float part) => From == To ? From : From > 0 && To > 0 ? From * MathF.Pow(To / From, part) : From + (To - From) * part;
}

/// <summary>The named numbers of one line of a recipe. Whoever plays it reads those that it knows; what nobody read is a mistake.</summary>
sealed class Settings(SourceFile file, int line)
{
    readonly Dictionary<string, Glide> values = [];
    readonly HashSet<string> unknown = [];

    public float this[string name, float usual] => glide(name, usual).From;

    public Glide glide(string name, float usual) => find(name) ?? new(usual, usual);

    public Glide? find(string name)
    {
        unknown.Remove(name);
        return values.TryGetValue(name, out var value) ? value : null;
    }

    /// <summary>Reads pairs such as "decay 0.3 low 2000>500".</summary>
    public Settings read(ReadOnlySpan<string> words)
    {
        for (var i = 0; i < words.Length; i += 2)
        {
            if (i + 1 >= words.Length) throw error($"\"{words[i]}\" needs a number");
            if (!values.TryAdd(words[i], number(words[i + 1]))) throw error($"\"{words[i]}\" stands twice");
            unknown.Add(words[i]);
        }
        return this;
    }

    /// <summary>Called when everything has been played.</summary>
    public void check(string player)
    {
        if (unknown.Count > 0) throw error($"\"{player}\" doesn't know \"{unknown.First()}\"");
    }

    public SourceError error(string message) => new(file, line, message);

    Glide number(string word)
    {
        var parts = word.Split('>');
        var n = parts.Select(p => float.TryParse(p, NumberStyles.Float, CultureInfo.InvariantCulture, out var v) ? v : Pitch.parse(p) ?? float.NaN).ToArray();
        return n.Length is 1 or 2 && !n.Any(float.IsNaN) ? new(n[0], n[^1]) : throw error($"\"{word}\" is no number");
    }
}
