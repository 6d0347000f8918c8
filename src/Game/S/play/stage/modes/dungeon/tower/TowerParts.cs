/*
 * Supplies the two kinds of attackers in the tower. Both parts narrow their spawn table to five
 * kinds when a run begins, then pick from it for each monster. The march raises its level after
 * each spawn and sends the next warden when the field is empty, while the squads take count,
 * leader and level from their base class.
 */
using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.stage.modes.dungeon.tower;

/// <summary>One warden at a time, each a level above the last.</summary>
public sealed class MarchPart : SequentialWavePart
{
    const int kinds = 5;

    /// <summary>
    /// Wardens spawned since the last reset. It is the amount added to the mode's level for the
    /// next one.
    /// </summary>
    int marchCount;

    public MarchPart() => prepareEntranceJobs(2);

    StageDungeonMode mode => (StageDungeonMode)liveOwner;

    protected override void onBeginRun()
    {
        setSeed(Rand.Source);
        base.onBeginRun();
        // Level, limit and kinds are set after the base has begun its run; the seed goes in before
        // it.
        monsterLevel = mode.monsterLevel;
        setLimit(mode.stageWaves);
        spawnTable.chooseRandom(kinds, rng);
    }

    protected override MonsterObj? createMonster()
    {
        if (spawnTable.pickGeneral(rng) is not { } entry) return null;
        var monster = PlayBhv.StageBhv.MonsterCtrl.createNormal(entry.monsterId);
        monster?.setup(MonsterGrade.elite, monsterLevel);
        monster?.clearSoulDropKind();
        return monster;
    }

    protected override void onMonsterSpawned(MonsterObj monster)
    {
        base.onMonsterSpawned(monster);
        marchCount++;
        // On a floor of level 40 the first warden has level 40, and its spawn sets 41 for the
        // second.
        monsterLevel = mode.monsterLevel + marchCount;
    }

    protected override void onReset()
    {
        base.onReset();
        marchCount = 0;
    }

    protected override void onFieldEmpty() => spawnFromFarRight();
}

/// <summary>Five at a time, led by a champion.</summary>
public sealed class SquadPart : DungeonSquadPart
{
    const int kinds = 5;

    protected override void onBeginRun()
    {
        base.onBeginRun();
        spawnTable.chooseRandom(kinds, rng);
    }

    protected override MonsterObj? createMonster()
    {
        // An empty pick gives null, and no monster is created.
        if (spawnTable.pickAny(rng) is not { } entry) return null;
        var kind = !isSquadLeader && rollRareKind() ? MonsterId.GoldThief : entry.monsterId;
        var monster = PlayBhv.StageBhv.MonsterCtrl.createDefense(kind);
        monster?.setup(isSquadLeader ? MonsterGrade.champion : MonsterGrade.normal, level);
        if (isSquadLeader) monster?.clearSoulDropKind();
        return monster;
    }
}
