using Assets.data.table;
using Content.Packing;

namespace Content.Tables;

/// <summary>A table and the file that it was read from.</summary>
sealed record TableFile(SourceFile File, TableSource Source)
{
    /// <summary>As developers call it: "d060", "text/t080".</summary>
    public string Name => File.Name;
}

/// <summary>Gathers the faults of all tables, so that one build shows them all.</summary>
sealed class TableErrors
{
    readonly List<SourceError> found = [];

    public void add(SourceFile file, int line, string message) => found.Add(new(file, line, message));

    public void guard(SourceFile file, Action work)
    {
        try
        {
            work();
        }
        catch (TableSourceException e)
        {
            add(file, e.line, e.Message);
        }
    }

    public void throwIfAny()
    {
        if (found.Count > 0) throw new AggregateException(found.DistinctBy(error => error.ToString()));
    }
}
