using Assets.data.table;
using Assets.game.user;

namespace Assets.S.play.tutorial;

/// <summary>Leads the player through the tutorials that are still open, one at a time.</summary>
public sealed class TutorialCtrl
{
    const int unknownTutorial = 1420985840;

    readonly List<TutorialRunner> runners = [];

    public TutorialCtrl()
    {
        var records = UserDataHolder.user.tutorial;
        foreach (var row in GameTableRegistry.Inst.d190.rows)
        {
            if (records.tutorialById(row.id) is not { isEnded: false } record) continue;
            if (row.id == MainTutorial.Id) runners.Add(new FirstTutorialRunner(record));
            else Log.error(unknownTutorial, false, 0, row.id);
        }
        selectRunner();
    }

    /// <summary>None while no tutorial runs or can begin.</summary>
    public TutorialRunner? currentRunner { get; private set; }

    /// <summary>Every fixed step, in the scene's own time.</summary>
    public void update(float dt)
    {
        selectRunner();
        foreach (var runner in runners) runner.update(dt);
    }

    public void updateFrame()
    {
        selectRunner();
        foreach (var runner in runners) runner.updateFrame();
        for (var i = runners.Count - 1; i >= 0; i--)
            if (runners[i].record.isEnded) runners.RemoveAt(i);
    }

    void selectRunner()
    {
        if (currentRunner is { isRun: false }) currentRunner = null;
        for (var i = 0; i < runners.Count && currentRunner == null; i++)
            if (runners[i].start()) currentRunner = runners[i];
    }
}
