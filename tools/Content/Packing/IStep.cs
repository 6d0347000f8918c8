namespace Content.Packing;

/// <summary>
/// One kind of content: turns its sources into independent pieces. To add a kind, write a class in a folder (and
/// namespace) of its own below tools/Content and name it in Program.cs:
/// <code>
/// public IEnumerable&lt;Piece&gt; pieces(Sources sources) =>
///     from file in sources.below("tables", ".tsv")
///     select new Piece(file.Name, [file], output => output.file("tables/" + file.Name, encode(file.text())));
/// </code>
/// Pieces run in parallel, and again only when one of their files, or the code that packs them changed: a
/// piece must read nothing that it doesn't name. Errors in a source are thrown as <see cref="SourceError"/>, several
/// at once in an <see cref="AggregateException"/>.
/// </summary>
public interface IStep
{
    IEnumerable<Piece> pieces(Sources sources);
}

/// <summary>A part of the content that is packed and cached as a whole.</summary>
/// <param name="Name">Unique within its step.</param>
/// <param name="Files">Everything that it reads.</param>
/// <param name="Pack">Writes what the game will find.</param>
public sealed record Piece(string Name, IReadOnlyList<SourceFile> Files, Action<PieceOutput> Pack)
{
    /// <summary>What it takes from files that it doesn't name, when most changes in them are nothing to it.</summary>
    public string Extract { get; init; } = "";
}

/// <summary>A fault in a source file, shown by the build with file and line.</summary>
public sealed class SourceError(SourceFile file, int line, string message) : Exception(message)
{
    public override string ToString() => $"{file.FullPath}({Math.Max(1, line)}): error : {Message}";
}
