using Assets.data.table;
using Assets.game.stage;
using Assets.Lib.text;

namespace Assets.game.quest;

/// <summary>Go deep into the gold mine.</summary>
public sealed class RouletteDungeonQuest(int id) : LongTargetQuest(id, ResNames.dungeonIcon)
{
    const int floorText = 10001;

    readonly TextFormatter floor = new(GameTableRegistry.Inst.textRegistry.t010.getText(floorText));
    DungeonSection? dungeon;

    /// <summary>The next floor to clear; 0 before the first run.</summary>
    protected override long counted =>
        dungeon is { isLocked: false } && dungeon.levelComponent.getRunCount() >= 1 ? dungeon.levelComponent.getHighestCleared() + 1 : 0;

    protected override bool barFromLastTarget => true;

    public override long targetOfStep(int step) => step < 0 ? 0 : 2L * step + 50;

    protected override void fillDescription()
    {
        floor.setFree("v", targetText);
        setHighlightedPlaceholder("0", floor.build());
    }

    protected override void subscribe()
    {
        dungeon ??= root.stage.dungeonList.dungeonById(RouletteDungeonSection.Id);
        if (dungeon == null) return;
        dungeon.entered += markDirty;
        dungeon.newBestLevel += onNewBest;
    }

    protected override void unsubscribe()
    {
        if (dungeon == null) return;
        dungeon.entered -= markDirty;
        dungeon.newBestLevel -= onNewBest;
    }

    void onNewBest(long level) => markDirty();
}
