namespace Assets.Lib.console;

/// <summary>The newest log entries, newest first, limited by their number and by the length of their texts.</summary>
public sealed class LogList(int countLimit, int lengthLimit)
{
    readonly LinkedList<LogEntry> list = [];
    readonly int countLimit = Math.Min(256, countLimit);
    readonly int lengthLimit = Math.Min(32384, lengthLimit);

    /// <summary>Also when a unique message was repeated.</summary>
    public event Action<LogEntry>? added;

    public event Action? cleared;

    public IReadOnlyCollection<LogEntry> entries => list;

    public LogEntry? newest => list.First?.Value;

    public int totalLength => (int)Math.Min(int.MaxValue, list.Sum(entry => (long)entry.text.Length));

    /// <summary>An error or a critical error that nobody has seen yet.</summary>
    public bool hasUnreadError => exists(entry => !entry.read && (entry.isError || entry.isCriticalError));

    public bool hasUnreadWarning => exists(entry => !entry.read && entry.isWarning);

    public LogEntry add(LogLevel level, string text)
    {
        var entry = new LogEntry(level, text);
        insert(entry);
        added?.Invoke(entry);
        return entry;
    }

    /// <summary>
    /// Adds a numbered message. A unique one that is in the list moves to the front and counts up, with the new values.
    /// </summary>
    public LogEntry add(LogLevel level, int id, bool unique, params object?[]? values)
    {
        var entry = unique ? find(old => old.unique && old.id == id) : null;
        if (entry != null) list.Remove(entry);
        else entry = new(level, id, unique);
        if (unique) entry.incrementCount().markUnread().refreshStamp();
        entry.setArguments(values);
        insert(entry);
        added?.Invoke(entry);
        return entry;
    }

    public LogEntry desc(string text) => add(LogLevel.desc, text);

    public LogEntry desc(int id, bool unique, params object?[]? values) => add(LogLevel.desc, id, unique, values);

    public LogEntry warning(string text) => add(LogLevel.warning, text);

    public LogEntry warning(int id, bool unique, params object?[]? values) => add(LogLevel.warning, id, unique, values);

    public LogEntry error(string text) => add(LogLevel.error, text);

    public LogEntry error(int id, bool unique, params object?[]? values) => add(LogLevel.error, id, unique, values);

    public LogEntry success(string text) => add(LogLevel.success, text);

    public LogEntry success(int id, bool unique, params object?[]? values) => add(LogLevel.success, id, unique, values);

    public LogEntry fail(string text) => add(LogLevel.fail, text);

    public LogEntry fail(int id, bool unique, params object?[]? values) => add(LogLevel.fail, id, unique, values);

    public LogEntry systemWarning(string text) => add(LogLevel.system_warning, text);

    public LogEntry systemWarning(int id, bool unique, params object?[]? values) => add(LogLevel.system_warning, id, unique, values);

    /// <summary>Two entries: the message, and behind it the calls that led here.</summary>
    public LogEntry criticalError(string text)
    {
        addCallStack();
        return add(LogLevel.critical_error, text);
    }

    public LogEntry criticalError(int id, bool unique, params object?[]? values)
    {
        addCallStack();
        return add(LogLevel.critical_error, id, unique, values);
    }

    /// <summary>The newest entry that matches, or none.</summary>
    public LogEntry? find(Predicate<LogEntry> condition)
    {
        foreach (var entry in list)
            if (condition(entry)) return entry;
        return null;
    }

    public bool exists(Predicate<LogEntry> condition) => find(condition) != null;

    public void markAllRead()
    {
        foreach (var entry in list) entry.markRead();
    }

    public void clear()
    {
        list.Clear();
        cleared?.Invoke();
    }

    void addCallStack() => add(LogLevel.critical_error, Environment.StackTrace);

    void insert(LogEntry entry)
    {
        list.AddFirst(entry);
        while (list.Count > countLimit) list.RemoveLast();
        // The newest stays, however long it is.
        for (var length = totalLength; list.Count > 1 && length > lengthLimit; list.RemoveLast())
            length -= list.Last!.Value.text.Length;
    }
}
