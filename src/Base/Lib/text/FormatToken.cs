namespace Assets.Lib.text;

/// <summary>One piece of a template and what it adds to the result just now.</summary>
abstract class FormatToken(string source)
{
    /// <summary>None adds nothing.</summary>
    public string? text { get; set; } = source;
}

/// <summary>Fixed text between the others.</summary>
sealed class LiteralToken(string source) : FormatToken(source);

/// <summary>"{name}": shows itself until a value is set.</summary>
sealed class FreeToken(string source) : FormatToken(source);

/// <summary>"@table:id@": a text of the game's tables, looked up once.</summary>
sealed class TableToken : FormatToken
{
    public TableToken(string source, string? table, int id) : base(source) => text = TextTableHook.Inst.lookup(table, id);
}

/// <summary>A Korean particle, whose form depends on whether the last syllable before it ends in a consonant.</summary>
sealed class JosaToken(string source, FormatToken target, char particle) : FormatToken(source)
{
    const char firstSyllable = '\uAC00';
    const char lastSyllable = '\uD7A3';
    const int finalsPerVowel = 28;

    // Each pair: the form after a final consonant, then the one after a vowel.
    const string forms = "이가과와은는을를";

    public static bool isParticle(char c) => forms.Contains(c);

    public void resolve()
    {
        text = null;
        if (target.text is not { } before) return;
        var form = particle;
        if (before.Length > 0 && before[^1] is >= firstSyllable and <= lastSyllable and var last)
        {
            var endsInVowel = (last - firstSyllable) % finalsPerVowel == 0;
            var pair = forms.IndexOf(particle) & ~1;
            form = forms[endsInVowel ? pair + 1 : pair];
        }
        text = form.ToString();
    }
}
