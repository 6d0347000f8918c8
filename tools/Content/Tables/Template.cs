/*
 * Finds the placeholders of a text, such as {gold}, braces included, so that callers can compare
 * texts by their sets.
 */
using System.Text.RegularExpressions;

namespace Content.Tables;

/// <summary>The placeholders of a text.</summary>
sealed partial class Template
{
    public HashSet<string> Names { get; } = [];

    /// <summary>Why the game couldn't fill the text, or none.</summary>
    public string? Fault { get; private set; }

    public static Template read(string text)
    {
        var template = new Template();
        foreach (Match placeholder in placeholders().Matches(text))
            if (!template.Names.Add(placeholder.Value)) template.Fault = $"{placeholder.Value} stands there twice";
        // Once whole placeholders are removed, what is left of {a b} still has braces, since \w
        // matches no space. This fault replaces a double found above.
        if (placeholders().Replace(text, "").IndexOfAny(['{', '}', '@']) >= 0) template.Fault = "a stray {, } or @";
        return template;
    }

    /// <summary>
    /// Sorted, so that equal sets read alike.
    /// </summary>
    public static string list(IReadOnlyCollection<string> names) =>
        names.Count == 0 ? "no placeholder" : string.Concat(names.Order(StringComparer.Ordinal));

    [GeneratedRegex(@"\{\w+\}")]
    private static partial Regex placeholders();
}
