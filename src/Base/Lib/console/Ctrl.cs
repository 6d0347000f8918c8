namespace Assets.Lib.console;

/// <summary>
/// Connects the engine's log with the console's. Until a <see cref="console"/> is set, lines are lost. What
/// listens to the console must not write to the engine's log, or a line would feed itself.
/// </summary>
public sealed class Ctrl : Singleton<Ctrl>
{
    public LogList? console { get; set; }

    /// <summary>The program's version as the console window shows it.</summary>
    public string version { get; set; } = typeof(Ctrl).Assembly.GetName().Version?.ToString(3) ?? "";

    /// <summary>Text of a numbered warning or error.</summary>
    public Func<int, string>? errorLookup { get; set; }

    /// <summary>Text of any other numbered message.</summary>
    public Func<int, string>? logLookup { get; set; }

    /// <summary>Whether lines of the engine's log are taken over.</summary>
    public bool captureOn { get; set; } = true;

    /// <summary>Begins to listen to the engine. Called once, when the program starts.</summary>
    public void RunOnStart()
    {
        World.Current.MemoryLow += () => console?.systemWarning("low memory warning!!");
        World.Current.Log.Written += onEngineLog;
    }

    internal string textOf(LogLevel level, int id)
    {
        var lookup = level is LogLevel.warning or LogLevel.error or LogLevel.fail or LogLevel.critical_error ? errorLookup : logLookup;
        return lookup?.Invoke(id) ?? "";
    }

    void onEngineLog(string text, LogKind kind)
    {
        if (!captureOn) return;
        console?.add(kind switch
        {
            LogKind.Warning => LogLevel.warning,
            LogKind.Info => LogLevel.desc,
            _ => LogLevel.error,
        }, $"<U> {(kind == LogKind.Exception ? messageOf(text) : text)}");
    }

    /// <summary>An exception's text without the calls that led to it: they would fill the whole log.</summary>
    static string messageOf(string text)
    {
        var calls = text.IndexOf("\n   at ", StringComparison.Ordinal);
        return calls < 0 ? text : text[..calls].TrimEnd();
    }
}
