using System.Text.Json;

namespace Assets.Lib.file;

/// <summary>What the file settings.json beside the program says. The tools read the same file.</summary>
public sealed class Settings
{
    static readonly WorldValue<Settings> current = new(static () => read(Path.Combine(AppContext.BaseDirectory, "settings.json")));

    /// <summary>Read once for each world.</summary>
    public static Settings Inst
    {
        get => current.Value;
        set => current.Value = value;
    }

    /// <summary>For saved games. Another password makes the player's files unreadable.</summary>
    public required CipherKey saves { get; init; }

    /// <summary>For the packed tables.</summary>
    public required CipherKey tables { get; init; }

    public static Settings read(string path) =>
        JsonSerializer.Deserialize<Settings>(File.ReadAllBytes(path)) ?? throw new InvalidDataException($"{path} is empty.");
}
