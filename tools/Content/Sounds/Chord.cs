/*
 * Turns chord names, written bar by bar, into a list of chords with their start in bars. read()
 * walks the bars, one() splits a word into root, kind and bass, and step() reads a note name for
 * both root and bass. Later degree() picks single notes out of a chord.
 */
namespace Content.Sounds;

/// <summary>A chord from a place in the part on: its lowest note, and each step above the root, in half steps.</summary>
sealed record Chord(float Start, int Root, int Bass, int Third, int Fifth, int Seventh)
{
    /// <summary>
    /// The key is what follows the root, so "" is a plain major chord. Kinds without a sixth or
    /// seventh hold 12 there, the root an octave higher.
    /// </summary>
    static readonly Dictionary<string, (int Third, int Fifth, int Seventh)> kinds = new()
    {
        [""] = (4, 7, 12), ["m"] = (3, 7, 12), ["7"] = (4, 7, 10), ["m7"] = (3, 7, 10), ["maj7"] = (4, 7, 11), ["6"] = (4, 7, 9),
        ["m6"] = (3, 7, 9), ["dim"] = (3, 6, 12), ["dim7"] = (3, 6, 9), ["m7b5"] = (3, 6, 10), ["sus"] = (5, 7, 12), ["7sus"] = (5, 7, 10), ["aug"] = (4, 8, 12),
    };

    /// <summary>The pitch class of a degree: 1, 3, 5, 7 of the chord, 2 and 6 beside it, 0 its lowest note.</summary>
    public int? degree(char digit) => digit switch
    {
        '0' => Bass,
        '1' => Root,
        '2' => Root + 2,
        '3' => Root + Third,
        '4' => Root + 5,
        '5' => Root + Fifth,
        '6' => Root + 9,
        '7' => Root + Seventh,
        _ => null,
    };

    public static List<Chord> read(string[] bars, int count, Func<string, Exception> error)
    {
        var chords = new List<Chord>();
        for (var bar = 0; bar < count; bar++)
        {
            // Too few bars start over: with 4 written, bar 5 reads entry 1. There must be at least
            // one.
            var words = bars[bar % bars.Length].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            // Words share the bar evenly, and "-" only takes up time: "C - G -" in bar 2 gives C
            // at 2 and G at 2.5.
            for (var i = 0; i < words.Length; i++)
                if (words[i] != "-") chords.Add(one(words[i], bar + (float)i / words.Length, error));
        }
        return chords;
    }

    static Chord one(string word, float start, Func<string, Exception> error)
    {
        var slash = word.IndexOf('/');
        var name = slash < 0 ? word : word[..slash];
        var end = 1;
        var root = step(name, ref end);
        // The test for null comes first, as an empty name can't be cut at end. "F#m7" leaves end
        // at 2 and "m7" as the kind.
        if (root == null || !kinds.TryGetValue(name[end..], out var kind)) throw error($"\"{word}\" is no chord");
        var bass = root;
        if (slash >= 0) bass = step(word[(slash + 1)..], ref end) ?? throw error($"\"{word}\" has no bass");
        return new(start, root.Value, bass.Value, kind.Third, kind.Fifth, kind.Seventh);
    }

    /// <summary>
    /// Answers null if no note letter comes first; end tells where the rest begins. The result
    /// isn't wrapped, so a flat can fall below the lowest letter.
    /// </summary>
    static int? step(string name, ref int end)
    {
        end = 1;
        if (name.Length == 0 || Pitch.letter(char.ToLowerInvariant(name[0])) is not { } letter) return null;
        if (name.Length > 1 && name[1] is '#' or 'b') letter += name[end++] == '#' ? 1 : -1;
        return letter;
    }
}
