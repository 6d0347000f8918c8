namespace Assets.Lib.text;

/// <summary>Walks a template: a position, and a mark where the text begins that nobody has taken yet.</summary>
ref struct TemplateReader(ReadOnlySpan<char> template)
{
    readonly ReadOnlySpan<char> template = template;
    int mark;

    public int position { get; private set; }

    public readonly bool atEnd => position >= template.Length;

    public readonly char peek => template[position];

    public char next() => template[position++];

    /// <summary>Leaves what was read so far out of the next take.</summary>
    public void setMark() => mark = position;

    /// <summary>The text from the mark to here, none when there is none; moves the mark here.</summary>
    public string? takeSinceMark()
    {
        var text = takeFrom(mark);
        if (text != null) mark = position;
        return text;
    }

    public readonly string? takeFrom(int start) => start < position ? template[start..position].ToString() : null;

    /// <summary>Reads "{name}". None when the name is empty or the brace never closes, which uses up the rest.</summary>
    public string? takeBracketedName()
    {
        position++;
        mark = position;
        string? name = null;
        while (!atEnd)
        {
            if (peek == '}')
            {
                name = takeSinceMark();
                position++;
                break;
            }
            position++;
        }
        mark = position;
        return name;
    }
}
