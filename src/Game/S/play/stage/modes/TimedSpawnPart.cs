using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.stage.modes;

/// <summary>When the next monsters come, and how many; none ends the coming.</summary>
public readonly record struct SpawnBatch(int delayMs, int count);

/// <summary>Brings monsters in batches, whether the last ones are beaten or not. They walk across the whole field.</summary>
public abstract class TimedSpawnPart : ModePart
{
    /// <summary>Battlefield x where a monster has walked out of sight.</summary>
    const float exit = -150;

    float nextBatchDelay;
    int batchSize;

    protected abstract SpawnBatch nextBatch();

    protected override void onBeginWait()
    {
        base.onBeginWait();
        nextBatchDelay = 0;
        batchSize = 0;
    }

    protected override void onBeginRun()
    {
        base.onBeginRun();
        planBatch();
        chooseLane();
    }

    protected override void onMonsterSpawned(MonsterObj monster)
    {
        base.onMonsterSpawned(monster);
        chooseLane();
        monster.toRun();
        PlayBhv.StageBhv.attachLifeBar(monster);
        monster.runLimits.setKeepInside(true).setEdge(true, exit);
    }

    protected override void onRunUpdate(float dt)
    {
        base.onRunUpdate(dt);
        if (isLimitReached || batchSize < 1 || !(nextBatchDelay >= 0)) return;
        nextBatchDelay -= dt;
        if (nextBatchDelay > 0) return;
        nextBatchDelay = 0;
        spawnMany(batchSize);
        if (!isLimitReached) planBatch();
    }

    /// <summary>The next batch comes within so many seconds.</summary>
    protected void hasten(float most) => nextBatchDelay = MathF.Min(nextBatchDelay, most);

    void planBatch()
    {
        var (delayMs, count) = nextBatch();
        (nextBatchDelay, batchSize) = (delayMs * 0.001f, count);
    }

    void chooseLane() => setSpawnLane(randomRange(-50000, 10001) * 0.001f);
}

/// <summary>Brings its batches in groups.</summary>
public abstract class GroupedSpawnPart : TimedSpawnPart
{
    int groupSpawned;
    int groupSize;

    /// <summary>The first batch of a group, and how many monsters the group has.</summary>
    protected abstract SpawnBatch nextGroup(out int groupSize);

    protected abstract SpawnBatch nextInGroup();

    protected override void onBeginWait()
    {
        base.onBeginWait();
        groupSpawned = 0;
    }

    protected override void onMonsterSpawned(MonsterObj monster)
    {
        base.onMonsterSpawned(monster);
        groupSpawned++;
    }

    protected override SpawnBatch nextBatch()
    {
        if (spawnCount != 0 && groupSpawned < groupSize) return nextInGroup();
        groupSpawned = 0;
        return nextGroup(out groupSize);
    }
}

/// <summary>Five come one after the other, then there is a breather. Who clears the field doesn't wait for the next.</summary>
public abstract class SquadSpawnPart : GroupedSpawnPart
{
    protected const int SquadSize = 5;

    const int breatherMs = 5000, stepMs = 1000;
    const float emptyFieldWait = 0.3f;

    /// <summary>Just inside the far end of a long field.</summary>
    const float entrance = 1150;

    protected SquadSpawnPart() => setSpawnPos(entrance);

    /// <summary>The one that is coming now closes its squad; it is stronger than the others.</summary>
    protected bool isSquadLeader => (spawnCount + 1) % SquadSize == 0;

    protected override SpawnBatch nextGroup(out int groupSize)
    {
        groupSize = SquadSize;
        return new(spawnCount == 0 ? 0 : breatherMs, 1);
    }

    protected override SpawnBatch nextInGroup() => new(stepMs, 1);

    protected override void onRunUpdate(float dt)
    {
        base.onRunUpdate(dt);
        if (!isLimitReached && runningCount == 0) hasten(emptyFieldWait);
    }
}
