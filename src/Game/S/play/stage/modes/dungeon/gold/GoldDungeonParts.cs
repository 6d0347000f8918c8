using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.stage.modes.dungeon.gold;

/// <summary>The floor's monsters, one at a time and stronger after every fifth; the peacock at the end is the richest.</summary>
public sealed class GoldDungeonPart : SequentialWavePart
{
    int spawnedInRun;

    public GoldDungeonPart() => prepareEntranceJobs(2);

    GoldDungeonMode mode => (GoldDungeonMode)liveOwner;

    protected override void onBeginRun()
    {
        setSeed(Rand.Source);
        base.onBeginRun();
        monsterLevel = mode.monsterLevel;
        setLimit(mode.monstersPerFloor);
    }

    protected override MonsterObj? createMonster()
    {
        var isLast = spawnCount >= spawnLimit - 1;
        var closesRound = (spawnCount + 1) % GoldDungeonMode.RoundSize == 0;
        var kind = isLast ? MonsterId.GoldenPeacock
            : closesRound ? rng.next() % 2 == 1 ? MonsterId.ChestMimic : MonsterId.CoinSnail
            : rollRareKind() ? MonsterId.CartThief
            : MonsterId.PurseMoth;
        var monster = PlayBhv.StageBhv.MonsterCtrl.createNormal(kind);
        if (monster == null) return null;
        monster.setup(isLast || closesRound ? MonsterGrade.elite : MonsterGrade.normal, monsterLevel);
        monster.clearSoulDropKind();
        if (isLast) showFall(monster);
        return monster;
    }

    protected override void onMonsterSpawned(MonsterObj monster)
    {
        base.onMonsterSpawned(monster);
        spawnedInRun++;
        monsterLevel = mode.monsterLevel + spawnedInRun / GoldDungeonMode.RoundSize;
    }

    protected override void onReset()
    {
        base.onReset();
        spawnedInRun = 0;
    }

    protected override void onFieldEmpty() => spawnFromRight();
}

/// <summary>Diggers come by themselves, and faster the longer the floor takes.</summary>
public sealed class GoldDungeonTimedPart : TimedSpawnPart
{
    const int firstMs = 100, slowestMs = 3500, gainMs = 2000;

    /// <summary>Seconds until they come as fast as they can.</summary>
    const float rampSeconds = 300;

    long level;

    protected override void onReset()
    {
        base.onReset();
        level = 0;
    }

    protected override void onBeginRun()
    {
        setSeed(Rand.Source);
        base.onBeginRun();
        level = ((GoldDungeonMode)liveOwner).monsterLevel;
    }

    protected override MonsterObj? createMonster()
    {
        if (spawnTable.pickWeightedAny(rng) is not { } entry) return null;
        var monster = PlayBhv.StageBhv.MonsterCtrl.createDefense(entry.monsterId);
        monster?.setup(MonsterGrade.normal, level);
        monster?.clearSoulDropKind();
        return monster;
    }

    protected override SpawnBatch nextBatch() =>
        new(spawnCount == 0 ? firstMs : slowestMs - gainMs * Math.Min(1000, (int)(runTime / rampSeconds * 1000)) / 1000, 1);
}
