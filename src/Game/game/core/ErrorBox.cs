namespace Assets.game.core;

/// <summary>The window that shows the player what went wrong.</summary>
public interface IErrorWindow
{
    event Action? eventHide;

    bool isShown { get; }

    /// <summary>The window ends together with its scene.</summary>
    bool IsDestroyed { get; }

    bool show();

    void setMessage(string text);
}

/// <summary>
/// Gathers the failures that the player must hear of and keeps them in the error window until it is closed.
/// A repeated one counts up its line.
/// </summary>
public sealed class ErrorBox : Singleton<ErrorBox>
{
    readonly List<Entry> entries = [];
    IErrorWindow? shown;

    /// <summary>Where the window comes from. While there is none, messages wait.</summary>
    public Func<IErrorWindow?>? window { get; set; }

    /// <summary>What the window shows; none when nothing is gathered.</summary>
    public string? combinedText { get; private set; }

    public static void reportCritical(string message)
    {
        Log.criticalError(message);
        Inst.gatherMessage(message);
    }

    public static void reportFail(string message)
    {
        Log.fail(message);
        Inst.gatherMessage(message);
    }

    public static void reportBoxError(string message)
    {
        Log.error(message);
        Inst.gatherMessage(message);
    }

    public void gatherMessage(string? message)
    {
        if (string.IsNullOrEmpty(message)) return;
        if (entries.find(message, static (entry, message) => entry.Message == message) is { } known) known.Count++;
        else entries.Add(new(message));
        combinedText = string.Join("\n\n", entries);
    }

    /// <summary>Once a frame.</summary>
    public void boxTick()
    {
        if (combinedText == null || window?.Invoke() is not { } next) return;
        if (!next.isShown)
        {
            listenTo(next);
            next.show();
        }
        next.setMessage(combinedText);
    }

    public void clearMessages()
    {
        entries.Clear();
        combinedText = null;
        listenTo(null);
    }

    /// <summary>What nobody has read yet appears again in the next scene.</summary>
    void onHide()
    {
        if (shown is { IsDestroyed: false }) clearMessages();
    }

    void listenTo(IErrorWindow? next)
    {
        if (shown != null) shown.eventHide -= onHide;
        shown = next;
        if (shown != null) shown.eventHide += onHide;
    }

    sealed class Entry(string message)
    {
        public string Message { get; } = message;

        public int Count { get; set; } = 1;

        public override string ToString() => Count == 1 ? Message : $"{Message} ({Count})";
    }
}
