using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.stage.modes.dungeon;

/// <summary>Squads on a dungeon's floor. Each is a level above the last.</summary>
public abstract class DungeonSquadPart : SquadSpawnPart
{
    int squadCount;

    /// <summary>Of the next monster.</summary>
    public long level { get; private set; }

    protected DungeonMode dungeon => (DungeonMode)liveOwner;

    /// <summary>After the part went to rest.</summary>
    public void prepare()
    {
        level = dungeon.monsterLevel;
        setSeed(Rand.Source);
        setLimit(dungeon.stageWaves * SquadSize);
    }

    protected override void onMonsterSpawned(MonsterObj monster)
    {
        base.onMonsterSpawned(monster);
        squadCount++;
        level = dungeon.monsterLevel + squadCount / SquadSize;
    }

    protected override void onReset()
    {
        base.onReset();
        squadCount = 0;
    }
}
