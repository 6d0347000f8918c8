using Assets.data.table;
using Assets.game.user;
using Assets.S.play.stage.modes.progress;

namespace Tests.S.play.stage;

/// <summary>The real play scene with the game's own content and a new player, without a window.</summary>
sealed class PlayedScene : IDisposable
{
    static readonly PackedContent content = PackedContent.beside();

    /// <param name="knowsHelp">Nothing has to be explained, so no page of help lies over what tests tap.</param>
    public PlayedScene(bool knowsHelp = true)
    {
        Test.World.Resources.Content = content;
        Test.watchGame();
        Test.World.Scenes.load("play");
        Test.World.frame(0);
        if (!knowsHelp) return;
        foreach (var row in GameTableRegistry.Inst.d180.rows) User.helpTips.showTip(row.id, display: false);
    }

    public TestWorld Test { get; } = new();

    public static StageBhv Stage => PlayBhv.StageBhv;

    public static ProgressMode Progress => Stage.Director.progressMode;

    public static GameUserData User => UserDataHolder.user;

    public void Dispose() => Test.Dispose();

    /// <summary>Steps until it is so and tells how many steps that took.</summary>
    public int stepUntil(Func<bool> reached, int most = 100_000)
    {
        for (var i = 0; i < most; i++)
        {
            if (reached()) return i;
            Test.step();
        }
        var standing = Stage.RunningActors.items.Select(actor => $"{actor.Kind} at {actor.position}");
        throw new TimeoutException($"It wasn't so within {most} steps of stage {Progress.progressIndex}: {string.Join(", ", standing)}");
    }
}
