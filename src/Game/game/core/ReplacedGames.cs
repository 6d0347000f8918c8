using Assets.data.user;
using Assets.game.user;
using Assets.Lib.file;

namespace Assets.game.core;

/// <summary>
/// Games whose place another one has taken: here one from the cloud or an older copy, in the cloud the one from here.
/// The backups would forget them within the hour, so a few stay beside it, and the player can change back.
/// </summary>
static class ReplacedGames
{
    const int most = 3;

    const string kept = SaveFiles.Local + ".replaced", temp = "rplcd.tmp";

    /// <summary>The one that was played last first. A newer version's games wait for the update.</summary>
    public static IReadOnlyList<GameSummary> all() =>
    [
        .. StorageFiles.find(kept + "*").Select(GameSummary.find).OfType<GameSummary>().Where(static game => !game.IsNewer)
            .OrderByDescending(static game => game.SavedAt),
    ];

    /// <summary>The game on this machine, as "Start" would find it: the last save or the newest copy that is whole.</summary>
    public static GameSummary? here() =>
        SaveFiles.copiesOf(SaveFiles.Local, GameUserData.BackupCount).Prepend(SaveFiles.Local)
            .Where(static file => !SaveFiles.isUnreadable(file)).Select(GameSummary.find).FirstOrDefault(static game => game != null);

    /// <summary>Before a game from elsewhere takes the place of this one. False when the disk refuses.</summary>
    public static bool keep() => attempt(static () => forgetOthers(copyAside()));

    /// <summary>
    /// Before the game on this machine takes the place of the cloud's, which is usually its own past. Whoever began anew
    /// would lose another one, or more than he has, and whoever goes back to an older version what that one doesn't know.
    /// False when the disk refuses.
    /// </summary>
    public static bool keepFromCloud(byte[] cloud, byte[] fresh)
    {
        var old = GameSummary.read(cloud);
        var isNoLoss = old == null ||
            (!old.IsNewer && GameSummary.read(fresh) is { } own && own.Begun == old.Begun && own.PlayedMs >= old.PlayedMs);
        return isNoLoss || attempt(() =>
        {
            SaveFiles.clear(temp);
            StorageFiles.writeAllBytes(cloud, temp);
            forgetOthers(nameCopy(old!));
        });
    }

    /// <summary>A replaced game and the one on this machine change places. False when the disk refuses.</summary>
    public static bool bringBack(GameSummary game) => attempt(() =>
    {
        var left = copyAside();
        SaveFiles.commit(game.File, SaveFiles.Local, SaveFiles.previous(SaveFiles.Local));
        forgetOthers(left);
    });

    static GameSummary? copyAside()
    {
        var game = here();
        // What can't be read is set aside when its place is taken.
        if (game?.File != SaveFiles.Local) SaveFiles.remember(SaveFiles.Local, loaded: false);
        if (game == null) return null;
        SaveFiles.clear(temp);
        StorageFiles.copyFile(game.File, temp);
        return nameCopy(game);
    }

    /// <summary>Half a copy never gets a name under which it is offered.</summary>
    static GameSummary nameCopy(GameSummary game)
    {
        var number = 0;
        while (StorageFiles.exists(kept + number)) number++;
        StorageFiles.moveFile(temp, kept + number);
        return game with { File = kept + number };
    }

    /// <summary>
    /// Whoever loads from the cloud again and again neither fills the places with one game nor loses the long one: the
    /// furthest state of each game stays before its older ones. What only a newer version can read is for that to sort out.
    /// </summary>
    static void forgetOthers(GameSummary? latest)
    {
        if (latest is not { IsNewer: false }) return;
        var games = all().OrderByDescending(static game => game.PlayedMs).ToList();
        var furthest = games.DistinctBy(static game => game.Begun);
        var stay = furthest.Union(games).Where(game => !latest.isAlmost(game)).Prepend(latest).Take(most);
        foreach (var game in games.Except(stay)) StorageFiles.deleteFile(game.File, clearReadOnly: true);
    }

    static bool attempt(Action change)
    {
        try
        {
            change();
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.error($"{SaveFiles.Local}: {e.Message}");
            return false;
        }
    }
}
