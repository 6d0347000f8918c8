using System.Text.Json;
using System.Text.Json.Serialization;
using Assets.data.table;
using Assets.Lib.file;

namespace Assets.data.bridge;

/// <summary>
/// Stands in for a game platform where there is none. Saved games are files in a folder beside the player's own;
/// leaderboards hold the player's best score and nobody else's.
/// </summary>
public sealed class LocalPlatform : IGamePlatform, ISavedGames
{
    const string folder = "cloud", scoreFile = folder + "/scores.json";
    const string playerId = "local";

    /// <summary>What the player is called in the leaderboards.</summary>
    const int playerName = 30306;

    bool isSignedIn;

    public bool isFake => true;

    public bool isPlatformService => false;

    public PlatformUser? localUser =>
        isSignedIn ? new(playerId, GameTableRegistry.Inst.textRegistry.u010.getText(playerName) ?? playerId) : null;

    public ISavedGames savedGames => this;

    public void init(bool withSavedGames) { }

    public void enableDebugLog(bool on) { }

    public void activate() { }

    public void authenticate(Action<bool> answer)
    {
        isSignedIn = true;
        answer(true);
    }

    public void signOut() => isSignedIn = false;

    public void loadScores(ScoreRequest request, Action<ScoreData?> answer)
    {
        if (!readScores().TryGetValue(request.LeaderboardId, out var best))
        {
            answer(new());
            return;
        }
        var score = new PlatformScore(playerId, 1, best);
        answer(new() { PlayerScore = score, Scores = [score] });
    }

    /// <summary>There is only one page.</summary>
    public void loadMoreScores(object pageToken, int rowCount, Action<ScoreData?> answer) => answer(null);

    public void loadUsers(string[] userIds, Action<IReadOnlyList<PlatformUser?>?> answer) => answer([localUser]);

    public void reportScore(long score, string leaderboardId, Action<bool> answer)
    {
        var scores = readScores();
        if (!scores.TryGetValue(leaderboardId, out var best) || best < score)
        {
            scores[leaderboardId] = score;
            if (!tryFiles(() => write(JsonSerializer.SerializeToUtf8Bytes(scores, ScoresJson.Default.DictionaryStringInt64), scoreFile)))
            {
                answer(false);
                return;
            }
        }
        answer(true);
    }

    public void showLeaderboard(string leaderboardId) { }

    public void open(string name, Action<SavedGameStatus, SavedGame?> answer) => answer(SavedGameStatus.success, find(name));

    public void read(SavedGame game, Action<SavedGameStatus, byte[]?> answer)
    {
        var bytes = Array.Empty<byte>();
        var done = tryFiles(() =>
        {
            if (StorageFiles.exists(pathOf(game.Name))) bytes = StorageFiles.readAllBytes(pathOf(game.Name));
        });
        answer(done ? SavedGameStatus.success : SavedGameStatus.internal_error, bytes);
    }

    public void commit(SavedGame game, SavedGameUpdate update, byte[] data, Action<SavedGameStatus, SavedGame?> answer)
    {
        if (tryFiles(() => write(data, pathOf(game.Name)))) answer(SavedGameStatus.success, find(game.Name));
        else answer(SavedGameStatus.internal_error, null);
    }

    public void delete(SavedGame game) => tryFiles(() => StorageFiles.deleteFile(pathOf(game.Name)));

    static string pathOf(string name) => $"{folder}/{name}";

    static SavedGame find(string name) =>
        new(name, StorageFiles.fileInfo(pathOf(name)) is { Exists: true } file ? file.LastWriteTime : default);

    /// <summary>The old file stays until the new one is whole.</summary>
    static void write(byte[] bytes, string name)
    {
        var fresh = name + ".new";
        StorageFiles.writeAllBytes(bytes, fresh);
        if (StorageFiles.exists(name)) StorageFiles.replaceFile(fresh, name);
        else StorageFiles.moveFile(fresh, name);
    }

    static Dictionary<string, long> readScores()
    {
        Dictionary<string, long>? scores = null;
        tryFiles(() =>
        {
            if (StorageFiles.exists(scoreFile))
                scores = JsonSerializer.Deserialize(StorageFiles.readAllBytes(scoreFile), ScoresJson.Default.DictionaryStringInt64);
        });
        return scores ?? [];
    }

    static bool tryFiles(Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.error($"{folder}: {e.Message}");
            return false;
        }
    }
}

[JsonSerializable(typeof(Dictionary<string, long>))]
sealed partial class ScoresJson : JsonSerializerContext;
