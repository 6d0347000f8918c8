namespace Content.Sounds;

/// <summary>
/// Reads bars. What stands in a bar divides it evenly: notes ("e5", "f#", the octave is kept), degrees of the chord
/// ("1", "35", "5," an octave lower, "3'" higher), "x" (a blow), "-" (holds on), "." (a rest) and groups ("[e f]").
/// Notes joined by "+" sound together; "!" is an accent and "?" a soft note.
/// </summary>
sealed class NoteReader(IReadOnlyList<Chord> chords, Settings player, Func<string, Exception> error)
{
    /// <summary>Degrees lie in the octave above this key, so that chords follow each other in small steps.</summary>
    readonly int lowest = (int)MathF.Round(69 + 12 * MathF.Log2(player["from", 220] / 440));

    readonly int own = (int)MathF.Round(69 + 12 * MathF.Log2(player["pitch", 440] / 440));

    int octave = 5;

    public List<Note> Notes { get; } = [];

    public void read(string bar, int number)
    {
        var words = bar.Replace("[", " [ ").Replace("]", " ] ").Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var at = 0;
        group(words, ref at, number, 1);
        if (at < words.Length) throw error("a \"]\" is too much");
    }

    void group(string[] words, ref int at, float start, float length)
    {
        var count = 0;
        for (int i = at, depth = 0; i < words.Length && depth >= 0; i++)
        {
            if (depth == 0 && words[i] != "]") count++;
            depth += words[i] == "[" ? 1 : words[i] == "]" ? -1 : 0;
        }
        if (count == 0) return;
        var step = length / count;
        for (var i = 0; i < count; i++, start += step)
        {
            var word = words[at++];
            if (word != "[")
            {
                one(word, start, step);
                continue;
            }
            group(words, ref at, start, step);
            if (at >= words.Length) throw error("a \"]\" is missing");
            at++;
        }
    }

    void one(string word, float start, float length)
    {
        if (word == ".") return;
        if (word == "-")
        {
            if (Notes.Count > 0 && Math.Abs(Notes[^1].Start + Notes[^1].Length - start) < 0.001f) Notes[^1] = Notes[^1] with { Length = Notes[^1].Length + length };
            return;
        }
        var force = word[^1] switch { '!' => 1.15f, '?' => 0.65f, _ => 0.85f };
        var keys = new List<int>();
        foreach (var tone in word.TrimEnd('!', '?').Split('+'))
        {
            if (tone == "x") keys.Add(own);
            else if (tone.Length > 0 && char.IsAsciiDigit(tone[0])) degrees(tone, start, keys);
            else keys.Add(named(tone));
        }
        Notes.Add(new(start, length, [.. keys.Order()], force));   // a hand runs over the strings from below
    }

    void degrees(string word, float start, List<int> keys)
    {
        var chord = chords.LastOrDefault(c => c.Start <= start + 0.001f) ?? throw error($"\"{word}\" needs a line of chords");
        foreach (var c in word)
        {
            if (c is '\'' or ',') keys[^1] += c == ',' ? -12 : 12;
            else if (chord.degree(c) is { } tone) keys.Add(lowest + ((tone - lowest) % 12 + 12) % 12);
            else throw error($"\"{word}\" is no degree of a chord");
        }
    }

    int named(string word)
    {
        if (word.Length == 0 || Pitch.letter(word[0]) is not { } step) throw error($"\"{word}\" is no note");
        var end = 1;
        if (end < word.Length && word[end] is '#' or 'b') step += word[end++] == '#' ? 1 : -1;
        if (end < word.Length && char.IsAsciiDigit(word[end])) octave = word[end++] - '0';
        if (end < word.Length) throw error($"\"{word}\" is no note");
        return 12 * (octave + 1) + step;
    }
}
