using Assets.data.table;

namespace Assets.game.tables;

/// <summary>
/// Stands for one row of a table, with its text and picture. A missing part is reported once, when it is bound, and
/// then reads as none.
/// </summary>
public abstract class RowHandle<TRow>(int errorCode) where TRow : NamedRow, new()
{
    protected const int NoRow = 0;
    protected const int NoText = 1;

    /// <summary>None while nothing is bound.</summary>
    public TRow? row { get; private set; }

    /// <summary>As <see cref="row"/>, for everything that only runs with one.</summary>
    public TRow boundRow => row ?? throw new InvalidOperationException($"{GetType().Name} stands for no row.");

    public int rowId => boundRow.id;

    /// <summary>Whether everything was found.</summary>
    public virtual bool isValid => row != null;

    protected abstract NamedTable<TRow> table { get; }

    public void bind(TRow? next)
    {
        clear();
        row = next;
        if (next == null) report(NoRow);
        else onBound(next);
    }

    public void bindById(int id) => bind(table.findById(id));

    /// <summary>Only for names that the table holds.</summary>
    public void bindByName(string name) => bind(table.findByName(name));

    protected static GameTableRegistry tables => GameTableRegistry.Inst;

    /// <summary>Drops what belonged to the last row.</summary>
    protected virtual void clear() => row = null;

    protected virtual void onBound(TRow row) { }

    protected void report(params object[] step) => Log.error(errorCode, false, step);
}

/// <summary>A row that has a row of texts beside it.</summary>
public abstract class TextRowHandle<TRow, TText>(int errorCode) : RowHandle<TRow>(errorCode)
    where TRow : NamedRow, new() where TText : KeyedRow, new()
{
    public TText? textRow { get; private set; }

    public override bool isValid => row != null && textRow != null;

    protected abstract KeyedTable<TText> texts { get; }

    protected override void clear()
    {
        base.clear();
        textRow = null;
    }

    /// <summary>Number of the row's text; none for a row without one.</summary>
    protected virtual int? textIdOf(TRow row) => row.id;

    protected override void onBound(TRow row)
    {
        if (textIdOf(row) is not { } id) return;
        textRow = texts.findById(id);
        if (textRow == null) reportNoText(row);
    }

    protected virtual void reportNoText(TRow row) => report(NoText, row.id);
}
