namespace Engine;

/// <summary>The fonts installed on the player's machine.</summary>
public interface ISystemFonts
{
    /// <summary>Their names, or none when the system doesn't tell.</summary>
    string[]? names();

    /// <summary>A font of this name, or none.</summary>
    InstalledFont? create(string name, int size);
}

/// <summary>A font of the machine in one size; it may answer to several names.</summary>
public class InstalledFont(IReadOnlyList<string> names) : IDisposable
{
    public IReadOnlyList<string> Names { get; } = names;

    public virtual void Dispose() => GC.SuppressFinalize(this);
}
