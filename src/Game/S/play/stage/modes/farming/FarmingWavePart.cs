/*
 * Spawns a farming wave from the table of the current place, with kinds and order drawn from a
 * seeded generator.
 */
using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.stage.modes.farming;

/// <summary>Ten monsters of a farmed stage, one at a time. They carry no souls.</summary>
public sealed class FarmingWavePart : SequentialWavePart
{
    const int waveSize = 10, kinds = 5;

    public FarmingWavePart() => prepareEntranceJobs(2);

    FarmingMode mode => (FarmingMode)liveOwner;

    protected override void onBeginRun()
    {
        // The seed depends on the level alone, so each wave of a level restarts the same random
        // sequence: level 3 gives 3702. Very high levels wrap around instead of throwing.
        setSeed(unchecked((int)mode.monsterLevel * 1234));
        base.onBeginRun();
        monsterLevel = mode.monsterLevel;
        setLimit(waveSize);
        spawnTable.chooseRandom(kinds, rng);
    }

    protected override MonsterObj? createMonster()
    {
        var monster = base.createMonster();
        monster?.clearSoulDropKind();
        return monster;
    }

    protected override void onFieldEmpty() => spawnFromRight();
}
