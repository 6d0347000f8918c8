using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>The player's stored settings: whole numbers by key, in one small file.</summary>
public sealed class Preferences(string? file)
{
    readonly Dictionary<string, JsonElement> values = read(file);

    public int getInt(string key, int fallback = 0) =>
        values.TryGetValue(key, out var v) && v.ValueKind == JsonValueKind.Number && v.TryGetInt32(out var n) ? n : fallback;

    public void setInt(string key, int value) => values[key] = JsonSerializer.SerializeToElement(value, PreferencesJson.Default.Int32);

    /// <summary>Writes the file. A crash in between leaves the old one whole, and a full disk holds nobody up.</summary>
    public void save()
    {
        if (file == null) return;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file + ".new", JsonSerializer.Serialize(values, PreferencesJson.Default.DictionaryStringJsonElement));
            File.Move(file + ".new", file, overwrite: true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            World.Current.Log.error($"The settings can't be saved: {e.Message}");
        }
    }

    static Dictionary<string, JsonElement> read(string? file)
    {
        try
        {
            if (file != null && File.Exists(file))
                return JsonSerializer.Deserialize(File.ReadAllText(file), PreferencesJson.Default.DictionaryStringJsonElement) ?? [];
        }
        catch (Exception e) when (e is JsonException or IOException or UnauthorizedAccessException)
        {
            // Damaged settings are no reason not to start: the defaults serve.
        }
        return [];
    }
}

[JsonSerializable(typeof(int))]
[JsonSerializable(typeof(Dictionary<string, JsonElement>))]
sealed partial class PreferencesJson : JsonSerializerContext;
