using Assets.data.user;
using Assets.game.user;
using Assets.Lib.file;
using SavedNode = Assets.Lib.treedata.Node;

namespace Assets.game.core;

/// <summary>
/// What a player knows a saved game by. It is read beside the running one. Of a newer version's game, only that it is one.
/// </summary>
sealed record GameSummary(string File, DateTime SavedAt, long BestStage, long PlayedMs, long Begun, bool IsNewer = false)
{
    // Files hold them under these numbers for good.
    const int progress = 1, bestStage = 2, begun = 1, lastSaved = 10001;

    /// <summary>The furthest that was played, which is one more than was won.</summary>
    public string Stage => (BestStage + 1).ToString();

    public string Date => $"{SavedAt:yyyy-MM-dd HH:mm}";

    /// <summary>None where there is no file, or none that can be read.</summary>
    public static GameSummary? find(string file) => read(file, crypto => crypto.openReader(file));

    public static GameSummary? read(byte[]? bytes) => read("", crypto => crypto.openReader(bytes));

    /// <summary>Nothing worth a name has happened between the two.</summary>
    public bool isAlmost(GameSummary other) =>
        (Begun, BestStage) == (other.Begun, other.BestStage) && Math.Abs(PlayedMs - other.PlayedMs) < 60_000;

    static GameSummary? read(string name, Func<CryptoFile, BinaryReader?> open)
    {
        try
        {
            using var file = new CryptoFile();
            if (open(file) is not { } reader) return null;
            var known = new GameUserData();
            known.build();
            var game = known.readKnown(reader);
            return new(name, new(number(lastSaved)), number(bestStage, SectionKey.Stage, progress),
                number((int)PlayCount.playTimeMs, SectionKey.Statistics), number(begun));

            long number(int key, params ReadOnlySpan<int> sections)
            {
                SavedNode section = game;
                foreach (var child in sections) section = section.getChildren()![child];
                return section.getData()!.getLong(key);
            }
        }
        catch (NewerSaveException)
        {
            return new(name, default, 0, 0, 0, IsNewer: true);
        }
        catch (Exception e)
        {
            Log.warning($"{name}: {e.Message}");
            return null;
        }
    }
}
