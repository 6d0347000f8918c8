using Assets.game.user;

namespace Assets.game.stage;

/// <summary>All that the player has reached on battle stages.</summary>
public sealed class StageGroupSection : GameSection
{
    public StageGroupSection()
    {
        stageProgress = own(1, new StageProgressSection());
        townDefense = own(101, new TownDefense());
        dungeonList = own(10001, new DungeonListSection());
    }

    public StageProgressSection stageProgress { get; }

    public TownDefense townDefense { get; }

    public DungeonListSection dungeonList { get; }

    public void pause() => stageProgress.pause();

    public void resume() => stageProgress.resume();
}
