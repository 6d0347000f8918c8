namespace Assets.data.table;

/// <summary>A sound.</summary>
public sealed class SoundRow : KeyedRow
{
    /// <summary>Tags, separated by commas.</summary>
    public string clips { get; private set; } = "";

    /// <summary>Path of the sound's template.</summary>
    public string soundName { get; private set; } = "";

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 2: clips = cells.text(nameof(clips)); break;
            case 3: soundName = cells.text(nameof(soundName)); break;
            default: return base.readColumn(column, cells);
        }
        return true;
    }
}

/// <summary>A notice that reaches the player outside the game.</summary>
public sealed class NotificationRow : NamedRow
{
    public int textId { get; private set; }

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 3: textId = cells.int32(nameof(textId)); break;
            default: return base.readColumn(column, cells);
        }
        return true;
    }
}

/// <summary>An occasion to show a help text.</summary>
public sealed class HelpTriggerRow : NamedRow
{
    public int helpId { get; private set; }

    /// <summary>How often it may be shown.</summary>
    public int limit { get; private set; }

    protected internal override bool readColumn(int column, CellReader cells)
    {
        switch (column)
        {
            case 3: helpId = cells.int32(nameof(helpId)); break;
            case 4: limit = cells.int32(nameof(limit)); break;
            default: return base.readColumn(column, cells);
        }
        return true;
    }
}

/// <summary>A name that nothing reads yet.</summary>
public sealed class EntryNameRow : NamedRow;
