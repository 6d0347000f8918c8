namespace Engine;

// How the program ends.
public sealed partial class World
{
    /// <summary>What a click on the window's close button does. The game replaces it where it must save first.</summary>
    public Action? Closing { get; set; }

    /// <summary>What must be done when the program ends at once. There is no time for screens.</summary>
    public Action? Terminating { get; set; }

    /// <summary>The program ends after the running frame.</summary>
    public bool IsEnding { get; private set; }

    public void end() => IsEnding = true;

    /// <summary>The player closes the window: ends at once unless the game handles it.</summary>
    public void close()
    {
        if (Closing is { } handler) handler();
        else end();
    }

    /// <summary>Ends without the player's goodbye: the system wants it, or an error.</summary>
    public void terminate()
    {
        try { Terminating?.Invoke(); }
        catch (Exception e) { Log.exception(e); }
        end();
    }
}
