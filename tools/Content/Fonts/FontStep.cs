using Content.Packing;

namespace Content.Fonts;

/// <summary>Packs the two fonts with the letters that the game's texts use.</summary>
sealed class FontStep : IStep
{
    /// <summary>Japanese letters fill their square; at this size they look as large as the others.</summary>
    const float japaneseScale = 0.92f;

    /// <summary>The round font's bold is slim: titles and numbers get a line of their own colour, this part of their size wide.</summary>
    const float roundHeavyLine = 0.045f;

    public IEnumerable<Piece> pieces(Sources sources)
    {
        // Only the letters count, so that most changes of a text leave the fonts as they are.
        var letters = lettersOf(sources.below("tables", ".tsv"));
        yield return font("round", "fonts/NanumSquareRoundB.ttf", 1, roundHeavyLine, dotsOnLine: true);
        yield return font("japanese", "fonts/NotoSansCJKjp-Bold-JIS.otf", japaneseScale, 0, dotsOnLine: false);

        Piece font(string name, string path, float scale, float heavyLine, bool dotsOnLine)
        {
            var file = sources.find(path) ?? throw new FileNotFoundException($"The font {path} is missing.");
            return new(name, [file], output =>
            {
                using var baker = new FontBaker(file.bytes(), dotsOnLine);
                output.file($"fonts/{name}", baker.bake(scale, heavyLine, letters));
                // Letters that no text has, in a name for example, are drawn from the outlines.
                output.file($"fonts/{name}_outlines", file.bytes());
            })
            { Extract = string.Concat(letters.Order().Select(char.ConvertFromUtf32)) };
        }
    }

    static HashSet<int> lettersOf(IEnumerable<SourceFile> texts)
    {
        var letters = Enumerable.Range(0x20, 0x5F).ToHashSet();
        foreach (var text in texts)
            foreach (var rune in text.text().EnumerateRunes()) letters.Add(rune.Value);
        return letters;
    }
}
