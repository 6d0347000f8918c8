namespace Content.Sounds;

/// <summary>Names of notes: "c4" is the middle one, "f#5" and "bb3" are a half step up and down.</summary>
static class Pitch
{
    const string scale = "c d ef g a b";

    /// <summary>Half steps above c, or none.</summary>
    public static int? letter(char name) => name is >= 'a' and <= 'g' ? scale.IndexOf(name) : null;

    /// <summary>The frequency of a named note, or none.</summary>
    public static float? parse(string name)
    {
        if (name.Length is < 2 or > 3 || letter(name[0]) is not { } step || !char.IsAsciiDigit(name[^1])) return null;
        if (name.Length == 3)
        {
            if (name[1] is not ('#' or 'b')) return null;
            step += name[1] == '#' ? 1 : -1;
        }
        return frequency(12 * (name[^1] - '0' + 1) + step);
    }

    /// <summary>The frequency of a key: 60 is c4, 69 is a4 with 440 a second.</summary>
    public static float frequency(float key) => 440 * MathF.Pow(2, (key - 69) / 12);
}
