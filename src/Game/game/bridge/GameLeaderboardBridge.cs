using Assets.data.bridge;
using Assets.data.table;
using Assets.game.tables;
using Assets.game.user;

namespace Assets.game.bridge;

/// <summary>The game's leaderboards: one for the best stage, and one for each dungeon that names one.</summary>
public abstract class GameLeaderboardBridge : LeaderboardBridge
{
    const int rowMissing = 373522779;

    readonly List<GameLeaderboardObj> all = [];

    protected GameLeaderboardBridge(AuthBridge auth) : base(auth)
    {
        foreach (var dungeon in tables.d111.rows)
        {
            if (dungeon.leaderboardId < 1) continue;
            if (tables.d170.findById(dungeon.leaderboardId) is { } row) sources.Add(new(dungeon, row));
            else Log.error(rowMissing, false, 101);
        }
    }

    public IReadOnlyList<GameLeaderboardObj> gameLeaderboards => all;

    /// <summary>The dungeons with a leaderboard.</summary>
    public List<LeaderboardSource> sources { get; } = [];

    /// <summary>The highest stage that the player has reached.</summary>
    public static long mainLeaderboardScore => currentUser?.stage.stageProgress.bestStage ?? 0;

    public virtual bool isFake => false;

    /// <summary>The platform has a leaderboard screen of its own.</summary>
    public virtual bool isPlatformService => false;

    /// <summary>None as long as the data isn't fit to be compared with others'.</summary>
    internal static GameUserData? currentUser => UserDataHolder.current is { isValid: true } user ? user : null;

    protected static GameTableRegistry tables => GameTableRegistry.Inst;

    public GameLeaderboardObj? findByTableId(int id) => all.Find(leaderboard => leaderboard.definition?.row?.id == id);

    protected override void onAdded(LeaderboardObj leaderboard) => all.Add((GameLeaderboardObj)leaderboard);
}

/// <summary>A dungeon and the leaderboard that its row names.</summary>
public sealed record LeaderboardSource(DungeonRow dungeonRow, LeaderboardRow leaderboardRow)
{
    /// <summary>The player's best floor there.</summary>
    public long score => GameLeaderboardBridge.currentUser?.stage.dungeonList.highestCleared(dungeonRow.id) ?? 0;
}

/// <summary>A leaderboard with its row and title.</summary>
public abstract class GameLeaderboardObj(GameLeaderboardBridge owner) : LeaderboardObj(owner)
{
    const int unknownId = 144740019;

    public LeaderboardRowHandle? definition { get; private set; }

    /// <summary>Only what players can have takes part.</summary>
    public override bool canSubmitScore => BuildMode.isShip && GameLeaderboardBridge.currentUser != null;

    /// <summary>Shows the leaderboard on the platform's own screen.</summary>
    public abstract void openPlatformScreen();

    protected override bool onInit()
    {
        var found = new LeaderboardRowHandle();
        found.bindByPlatformKey(platformId);
        if (found.isValid)
        {
            definition = found;
            return true;
        }
        Log.error(unknownId, false, 0, platformId);
        return false;
    }
}

/// <summary>An entry of one of the game's leaderboards.</summary>
public abstract class GameLeaderboardUserObj(GameLeaderboardObj owner) : LeaderboardUserObj(owner);
