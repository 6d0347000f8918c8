/*
 * Sets up the tower mode with two monster parts that run at the same time on each floor. When a
 * place is chosen, its first list fills the table of the marching part and its second list that of
 * the squads. The long-dungeon base then prepares and runs both through the overrides here, and
 * the states add nothing of their own.
 */
using Assets.game.stage;
using Assets.game.tables;

namespace Assets.S.play.stage.modes.dungeon.tower;

/// <summary>The tower: on each floor wardens march in one by one, while squads come with the clock.</summary>
public sealed class StageDungeonMode : LongDungeonMode
{
    public StageDungeonMode(Director director) : base(StagedDungeonSection.Id, director)
    {
        marchPart = addPart<MarchPart>();
        squadPart = addPart<SquadPart>();
        addState<StageDungeonReadyState>(ModeStateId.Ready);
        addState<StageDungeonBattleState>(ModeStateId.Battle);
        addState<StageDungeonNextStageState>(ModeStateId.Next);
        addState<StageDungeonDefeatState>(ModeStateId.Defeat);
    }

    public MarchPart marchPart { get; }

    public SquadPart squadPart { get; }

    internal override int nextFloorState => ModeStateId.Next;

    /// <summary>
    /// Both parts have to finish: a floor whose squads are done stays open while wardens are still
    /// to come.
    /// </summary>
    internal override bool isFloorCleared => marchPart.isFinished && squadPart.isFinished;

    protected override void prepareParts()
    {
        marchPart.toWait();
        squadPart.toWait();
        squadPart.prepare();
    }

    internal override void runParts()
    {
        marchPart.toRun();
        squadPart.toRun();
    }

    /// <summary>Which of them come is chosen only when the fight begins.</summary>
    internal override void preloadMonsters()
    {
        marchPart.spawnTable.preloadCandidates();
        squadPart.spawnTable.preloadCandidates();
    }

    public override void refreshUI()
    {
        base.refreshUI();
        // The target display follows the marching wardens, not the squads, and is left alone once
        // their part has stopped running.
        if (marchPart.isRunning) showTargetMonster(marchPart.lastMonster, false);
    }

    protected override void onPlaceChosen(MonsterGroupRowHandle place)
    {
        // The lists must be built before the tables are filled from them. A list that is still
        // null leaves its table without entries.
        place.buildFirstList();
        place.buildSecondList();
        marchPart.spawnTable.beginFill().addStageMonsters(place.firstList ?? []).endFill();
        squadPart.spawnTable.beginFill().addWaveMonsters(place.secondList ?? []).endFill();
    }
}

public sealed class StageDungeonReadyState : LongDungeonReadyState<StageDungeonMode>;

public sealed class StageDungeonBattleState : LongDungeonBattleState<StageDungeonMode>;

public sealed class StageDungeonNextStageState : LongDungeonNextState<StageDungeonMode>;

public sealed class StageDungeonDefeatState : DefeatState<StageDungeonMode>;
