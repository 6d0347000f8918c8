/*
 * Runs the steps' pieces through a cache and joins the results into one data file and one index. A
 * file lock in the target folder covers the whole run. The steps first list their pieces, and the
 * cache file names of these form a stamp; if it equals the stored one and the index exists,
 * nothing more happens. Otherwise missing pieces are packed in parallel, and join then copies all
 * of them in order, moving offsets and page numbers to their new positions. The stamp is written
 * only after a join without errors.
 */
using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Content.Packing;

/// <summary>What a run did. Errors are lines that the build understands.</summary>
public sealed record PackResult(int Pieces, int Packed, IReadOnlyList<string> Errors);

/// <summary>Brings the packed content up to date: packs what changed, then joins all pieces into one index and one data file.</summary>
public sealed class Packer(Sources sources, string target)
{
    /// <summary>What the system reads and not the game: files whose path begins so lie beside the packed content.</summary>
    public const string Beside = "beside/";

    /// <summary>
    /// Name of the file in the target folder that holds the hash of the last complete run.
    /// </summary>
    const string stampName = "stamp";

    readonly PieceCache cache = new();

    public PackResult pack(IReadOnlyList<IStep> steps)
    {
        Directory.CreateDirectory(target);
        // The lock file lies in the target folder, which must therefore exist first. It is held
        // until this method returns.
        using var turn = waitForTurn();
        var errors = new List<string>();
        var pieces = new List<(Piece Piece, string File)>();
        foreach (var step in steps)
        {
            try
            {
                // Only lists the pieces and finds their cache files; nothing is packed yet. The
                // order of this list is also the order in the data file.
                foreach (var piece in step.pieces(sources)) pieces.Add((piece, cache.fileOf(step, piece)));
            }
            catch (SourceError e)
            {
                // Collected per step, so that one run reports faults from several steps.
                errors.Add(e.ToString());
            }
        }
        if (errors.Count > 0) return new(pieces.Count, 0, errors);

        // Covers names and order of the cache files, so a piece that is added, removed or moved
        // changes the stamp too.
        var stamp = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(string.Join('\n', pieces.Select(p => Path.GetFileName(p.File))))));
        var stampFile = Path.Combine(target, stampName);
        if (File.Exists(stampFile) && File.ReadAllText(stampFile) == stamp && File.Exists(Path.Combine(target, PackedContent.IndexName)))
            return new(pieces.Count, 0, []);

        var missing = pieces.Where(p => PieceCache.read(p.File, out _) == null).ToList();
        // NoBuffering hands the pieces out one by one. Otherwise a thread could reserve several
        // and leave them waiting behind a slow one.
        Parallel.ForEach(Partitioner.Create(missing, EnumerablePartitionerOptions.NoBuffering), new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount }, p =>
        {
            var output = new PieceOutput();
            try
            {
                p.Piece.Pack(output);
                // Reached only when Pack succeeded, so a piece that failed is still missing in the
                // next run and is tried again.
                cache.write(p.File, output);
            }
            catch (Exception e)
            {
                var all = e is AggregateException several ? several.InnerExceptions : [e];
                // The pieces run on several threads and List is not made for that, so additions
                // take turns.
                lock (errors) errors.AddRange(all.Select(one => describe(one, p.Piece)));
            }
        });
        // Threads finish in varying order; sorting keeps the report the same. Pieces that
        // succeeded are already in the cache for the next run.
        if (errors.Count > 0) return new(pieces.Count, missing.Count, [.. errors.Order(StringComparer.Ordinal)]);

        // The old stamp has to go before the join: if the run breaks off in between, the next one
        // finds no stamp and joins again.
        File.Delete(stampFile);
        join([.. pieces.Select(p => p.File)], errors);
        // Leaves without a stamp, so the next run can't take this result for a complete one.
        if (errors.Count > 0) return new(pieces.Count, missing.Count, errors);
        File.WriteAllText(stampFile, stamp);
        cache.clean();
        return new(pieces.Count, missing.Count, []);
    }

    static string describe(Exception e, Piece piece) =>
        e is SourceError ? e.ToString() : $"{piece.Files[0].FullPath}(1): error : {e.Message} {e.StackTrace?.ReplaceLineEndings(" ")}";

    /// <summary>
    /// Expects all files to be in the cache. Conflicts between pieces are added to errors and don't
    /// stop the loop, so that all of them are reported.
    /// </summary>
    void join(IReadOnlyList<string> files, List<string> errors)
    {
        var all = new PackIndex();
        var pictures = new HashSet<string>();
        var dataFile = Path.Combine(target, PackedContent.DataName);
        using (var data = File.Create(dataFile + ".new"))
        {
            foreach (var file in files)
            {
                var index = PieceCache.read(file, out var start)!;
                // Taken before this piece's pages are added: after pieces with 3 pages in all, its
                // page 0 becomes page 3.
                var firstPage = all.Pages.Count;
                // Where this piece's data will begin. Its own offsets count from start in the
                // cache file, so adding this value makes them valid in the joined file.
                var offset = data.Position;
                all.Pages.AddRange(index.Pages.Select(p => p with { Offset = p.Offset + offset }));
                foreach (var (path, place) in index.Files)
                    if (path.StartsWith(Beside)) writeBeside(path[Beside.Length..], file, start, place);
                    else if (!all.Files.TryAdd(path, place with { Offset = place.Offset + offset })) errors.Add($"content: error : two sources make the file \"{path}\"");
                foreach (var (path, seconds) in index.Sounds) all.Sounds[path] = seconds;
                foreach (var sprite in index.Sprites)
                    if (pictures.Add(sprite.Path)) all.Sprites.Add(onPage(sprite, firstPage));
                    else errors.Add($"content: error : two sources make the picture \"{sprite.Path}\"");
                using var piece = File.OpenRead(file);
                piece.Position = start;
                piece.CopyTo(data);
                File.SetLastWriteTimeUtc(file, DateTime.UtcNow);
            }
        }
        var indexFile = Path.Combine(target, PackedContent.IndexName);
        // Index and data are written in full under other names and then moved into place, so a
        // failed write leaves the earlier files alone.
        using (var writer = new BinaryWriter(File.Create(indexFile + ".new"))) all.write(writer);
        File.Move(dataFile + ".new", dataFile, overwrite: true);
        File.Move(indexFile + ".new", indexFile, overwrite: true);
    }

    void writeBeside(string name, string piece, long start, PackIndex.Place place)
    {
        using var from = File.OpenRead(piece);
        // The place counts from the start of the piece's data, not of its file, which has the
        // index in front.
        from.Position = start + place.Offset;
        var bytes = new byte[place.Length];
        from.ReadExactly(bytes);
        File.WriteAllBytes(Path.Combine(target, name), bytes);
    }

    /// <summary>
    /// Builds a copy with shifted page numbers, frames included, since these carry page numbers of
    /// their own. A property added to Sprite must be added here too, or it is lost in the join.
    /// </summary>
    static Sprite onPage(Sprite s, int first) => new()
    {
        Path = s.Path,
        Page = s.Page + first,
        Region = s.Region,
        Size = s.Size,
        Offset = s.Offset,
        Density = s.Density,
        Border = s.Border,
        Overhang = s.Overhang,
        Middle = s.Middle,
        Pivot = s.Pivot,
        PixelsPerUnit = s.PixelsPerUnit,
        Frames = [.. s.Frames.Select(f => onPage(f, first))],
    };

    /// <summary>Two builds of the same work tree pack one after the other.</summary>
    FileStream waitForTurn()
    {
        for (; ; )
        {
            try
            {
                // FileShare.None makes a second opening fail with an IOException until the first
                // stream is closed, so the other run tries again every 50 ms. The caller owns the
                // stream and ends its turn by disposing it.
                return new FileStream(Path.Combine(target, "lock"), FileMode.Create, FileAccess.Write, FileShare.None);
            }
            catch (IOException)
            {
                Thread.Sleep(50);
            }
        }
    }
}
