namespace Engine;

public enum LogKind { Error, Assert, Warning, Info, Exception }

/// <summary>The engine's own log. The game's log listens to it; the program writes it to the console.</summary>
public sealed class EngineLog
{
    /// <summary>Text and kind of each line. Listeners must not log.</summary>
    public event Action<string, LogKind>? Written;

    /// <summary>Each exception that stopped a component, for whoever can do more than write it down.</summary>
    public event Action<Exception>? Thrown;

    public void info(string text) => Written?.Invoke(text, LogKind.Info);

    public void warning(string text) => Written?.Invoke(text, LogKind.Warning);

    public void error(string text) => Written?.Invoke(text, LogKind.Error);

    public void exception(Exception e)
    {
        Written?.Invoke(e.ToString(), LogKind.Exception);
        Thrown?.Invoke(e);
    }
}
