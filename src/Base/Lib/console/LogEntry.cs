using Assets.Lib.time;

namespace Assets.Lib.console;

/// <summary>One line of the log: a text, or a numbered message whose text stands in the log tables.</summary>
public sealed class LogEntry
{
    readonly string baseText;
    HashSet<string>? tags;

    public LogEntry(LogLevel level, string text)
    {
        this.level = level;
        baseText = this.text = text;
        stamp.setNow();
    }

    public LogEntry(LogLevel level, int id, bool unique) : this(level, Ctrl.Inst.textOf(level, id))
    {
        this.id = id;
        this.unique = unique;
    }

    /// <summary>Number of the message; -1 for a plain text.</summary>
    public int id { get; } = -1;

    public LogLevel level { get; }

    /// <summary>When the entry was made or last repeated.</summary>
    public TimeStamp stamp { get; } = new();

    public string text { get; private set; }

    public bool read { get; private set; }

    /// <summary>A repeated message counts up this entry in place of adding another.</summary>
    public bool unique { get; }

    /// <summary>How often a unique message came; 0 for the others.</summary>
    public int count { get; private set; }

    public bool isWarning => level == LogLevel.warning;

    public bool isError => level == LogLevel.error;

    public bool isCriticalError => level == LogLevel.critical_error;

    public string month => twoDigits(stamp.toDateTime().Month);

    public string day => twoDigits(stamp.toDateTime().Day);

    public string hour => twoDigits(stamp.toDateTime().Hour);

    public string minute => twoDigits(stamp.toDateTime().Minute);

    public string second => twoDigits(stamp.toDateTime().Second);

    /// <summary>Appends the values to the message, in place of those before. Without any the text stays as it is.</summary>
    public LogEntry setArguments(object?[]? values)
    {
        if (values is { Length: > 0 })
            text = baseText + string.Concat(values.Where(value => value != null).Select(value => $" >+> {value}"));
        return this;
    }

    public LogEntry incrementCount()
    {
        if (count < int.MaxValue) count++;
        return this;
    }

    public LogEntry markRead()
    {
        read = true;
        return this;
    }

    public LogEntry markUnread()
    {
        read = false;
        return this;
    }

    public LogEntry refreshStamp()
    {
        stamp.setNow();
        return this;
    }

    public LogEntry addTag(string tag)
    {
        (tags ??= []).Add(tag);
        return this;
    }

    public bool hasTag(string tag) => tags?.Contains(tag) ?? false;

    static string twoDigits(int number) => number.ToString("00");
}
