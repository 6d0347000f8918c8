using System.Text.Json;
using System.Text.Json.Serialization;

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

    // These may be missing in the file. They are set, not init: the generated reader would put null over their defaults.

    /// <summary>The game platform: "local" keeps everything on this machine, "none" offers no such services.</summary>
    public string platform { get; set; } = "local";

    /// <summary>Page where players rate the game; empty while there is none, and then nobody is asked.</summary>
    public string storePage { get; set; } = "";

    /// <summary>The game's accounts at advertising services.</summary>
    public AdvertKeys adverts { get; set; } = new();

    public static Settings read(string path) =>
        JsonSerializer.Deserialize(File.ReadAllBytes(path), SettingsJson.Default.Settings) ?? throw new InvalidDataException($"{path} is empty.");
}

/// <summary>Each service knows the game by its own keys; empty where there is no account.</summary>
public sealed record AdvertKeys(string gameId = "", string adUnit = "", string testAdUnit = "", string sdkKey = "", string zone = "");

/// <summary>Reads the settings without looking through the classes first, which would hold up every start.</summary>
[JsonSerializable(typeof(Settings))]
sealed partial class SettingsJson : JsonSerializerContext;
