using System.Globalization;

namespace Assets.Lib.text;

/// <summary>
/// A text template, read once, whose named places are filled again and again: "{name}" takes a value,
/// "@table:id@" a text of the game's tables, "$을" a Korean particle that fits the word before it ("$이", "$와"
/// and so on; "${name}을" fits that value). No character escapes another: "@" or "{" without its partner drops
/// the rest of the template.
/// </summary>
public sealed class TextFormatter
{
    readonly List<FormatToken> tokens = [];
    readonly List<JosaToken> particles = [];
    readonly Dictionary<string, FreeToken> frees = [];
    string? built;

    public TextFormatter() { }

    /// <summary>The usual template, in which "$" is an ordinary character.</summary>
    public TextFormatter(string? template) : this(template, false, true, true) { }

    /// <exception cref="ArgumentException">The template names a value twice.</exception>
    /// <exception cref="FormatException">The id of a table text isn't a number.</exception>
    public TextFormatter(string? template, bool useHangulJosaToken, bool useFreeToken, bool useTableToken)
    {
        var reader = new TemplateReader(template);
        while (!reader.atEnd)
        {
            switch (reader.peek)
            {
                case '$' when useHangulJosaToken:
                    addLiteral(ref reader);
                    readParticle(ref reader);
                    break;
                case '{' when useFreeToken:
                    addLiteral(ref reader);
                    readFree(ref reader);
                    break;
                case '@' when useTableToken:
                    addLiteral(ref reader);
                    readTableText(ref reader);
                    break;
                default:
                    reader.next();
                    break;
            }
        }
        addLiteral(ref reader);
    }

    /// <summary>Fills a named place; false when the template has none of that name.</summary>
    public bool setFree(string name, string? value)
    {
        if (!frees.TryGetValue(name, out var token)) return false;
        if (token.text == value) return true;
        token.text = value;
        built = null;
        return true;
    }

    /// <summary>Takes over the values of another formatter; true when the two share a name.</summary>
    public bool copyFrees(TextFormatter other)
    {
        var any = false;
        foreach (var (name, token) in other.frees) any |= setFree(name, token.text);
        return any;
    }

    /// <summary>The text with all values in place. Costs nothing while they stay the same.</summary>
    public string build()
    {
        if (built != null) return built;
        foreach (var particle in particles) particle.resolve();
        var parts = new string?[tokens.Count];
        for (var i = 0; i < parts.Length; i++) parts[i] = tokens[i].text;
        return built = string.Concat(parts);
    }

    void addLiteral(ref TemplateReader reader)
    {
        if (reader.takeSinceMark() is { } text) tokens.Add(new LiteralToken(text));
    }

    void readFree(ref TemplateReader reader)
    {
        var start = reader.position;
        if (reader.takeBracketedName() is not { } name) return;
        var token = new FreeToken(reader.takeFrom(start)!);
        frees.Add(name, token);
        tokens.Add(token);
    }

    void readTableText(ref TemplateReader reader)
    {
        var start = reader.position;
        string? table = null;
        reader.next();
        reader.setMark();
        while (!reader.atEnd)
        {
            switch (reader.peek)
            {
                case ':':
                    table = reader.takeSinceMark();
                    reader.next();
                    reader.setMark();
                    break;
                case '@':
                    var id = reader.takeSinceMark();
                    reader.next();
                    if (id == null) return;             // the mark stays: this "@" begins the next literal
                    reader.setMark();
                    tokens.Add(new TableToken(reader.takeFrom(start)!, table, parseId(id)));
                    return;
                default:
                    reader.next();
                    break;
            }
        }
        reader.setMark();
    }

    void readParticle(ref TemplateReader reader)
    {
        var start = reader.position;
        reader.next();
        reader.setMark();
        if (tokens.Count == 0) return;
        FormatToken target = tokens[^1];
        if (!reader.atEnd && reader.peek == '{' && reader.takeBracketedName() is { } name && frees.TryGetValue(name, out var free))
            target = free;
        if (reader.atEnd || !JosaToken.isParticle(reader.peek)) return;
        var token = new JosaToken(reader.takeFrom(start)!, target, reader.next());
        reader.setMark();
        tokens.Add(token);
        particles.Add(token);
    }

    static int parseId(string id) =>
        int.TryParse(id, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new FormatException($"'{id}' is no id of a table text.");
}
