using Assets.game.user;
using Assets.Lib.jobs;
using Assets.S.play.stage.actor;
using Assets.S.play.stage.actor.unit;
using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.stage.modes;

/// <summary>Brings the monsters of a mode, follows each through its life, and finishes when enough of them are beaten.</summary>
public abstract class ModePart : RunCycle<StageMode>
{
    readonly Worker worker = new();
    readonly List<EntranceJob> entranceJobs = [];
    readonly List<MonsterObj> appearingMonsters = [];
    readonly List<MonsterObj> runningMonsters = [];

    // One delegate each for all monsters.
    readonly Action<ActorObj> enterBegan, enterEnded, runBegan, runEnded, recycled;
    readonly Action<UnitObj> died;

    Vector2 spawnPos;

    protected ModePart() : base(null)
    {
        enterBegan = actor => appearingMonsters.Add((MonsterObj)actor);
        enterEnded = actor => appearingMonsters.Remove((MonsterObj)actor);
        runBegan = actor => runningMonsters.Add((MonsterObj)actor);
        runEnded = onRunEnded;
        recycled = actor => unfollow((MonsterObj)actor);
        died = onDied;
    }

    /// <summary>Monsters beaten since the last rest.</summary>
    public int killCount { get; private set; }

    public int spawnCount { get; private set; }

    /// <summary>How many monsters it brings; 0 for any number.</summary>
    public int spawnLimit { get; private set; }

    public SpawnTable spawnTable { get; } = new();

    public MonsterObj? lastMonster { get; private set; }

    /// <summary>Seconds.</summary>
    public float runTime { get; private set; }

    public int appearingCount => appearingMonsters.Count;

    public int runningCount => runningMonsters.Count;

    public int aliveCount => appearingCount + runningCount;

    public virtual bool isLimitReached => spawnLimit >= 1 && spawnCount >= spawnLimit;

    /// <summary>Given by the mode before the part runs.</summary>
    protected RandomSource rng { get; private set; } = null!;

    public ModePart setLimit(int limit)
    {
        spawnLimit = limit;
        return this;
    }

    public ModePart setSeed(int seed) => setSeed(new RandomSource((ulong)seed));

    public ModePart setSeed(RandomSource generator)
    {
        rng = generator;
        return this;
    }

    /// <summary>x counts from the battlefield's left end; y is the lane.</summary>
    public ModePart setSpawnPos(float x, float y)
    {
        spawnPos = new(x, y);
        return this;
    }

    public ModePart setSpawnPos(float x) => setSpawnPos(x, spawnPos.Y);

    public ModePart setSpawnLane(float y) => setSpawnPos(spawnPos.X, y);

    public void update(float dt)
    {
        worker.update(dt);
        if (isRunning)
        {
            runTime += dt;
            onRunUpdate(dt);
        }
        checkFinish();
    }

    /// <summary>False when there is no monster to bring, or none that can enter.</summary>
    public bool spawnOne()
    {
        if (isLimitReached || createMonster() is not { isWait: true } monster) return false;
        monster.setBattlefieldX(spawnPos.X);
        monster.lane = spawnPos.Y;
        follow(monster);
        if (!monster.toEnter())
        {
            unfollow(monster);
            return false;
        }
        lastMonster = monster;
        spawnCount++;
        onMonsterSpawned(monster);
        return true;
    }

    public bool spawnOneAt(float x)
    {
        setSpawnPos(x);
        return spawnOne();
    }

    /// <summary>Answers how many it tried to bring before the limit.</summary>
    public int spawnMany(int count)
    {
        for (var i = 0; i < count; i++)
        {
            if (isLimitReached) return i;
            spawnOne();
        }
        return count;
    }

    /// <summary>Brings a monster that slides in from a height.</summary>
    public bool spawnWithEntrance(in Entrance entrance)
    {
        setSpawnPos(entrance.startX);
        return spawnOne() && freeEntranceJob().startOn(lastMonster!, entrance);
    }

    protected abstract MonsterObj? createMonster();

    protected virtual void onMonsterSpawned(MonsterObj monster) { }

    /// <summary>One that escapes counts as beaten, or the mode could never end.</summary>
    protected virtual void onMonsterEndRun(MonsterObj monster)
    {
        if (monster.isDead) return;
        killCount++;
        checkFinish();
    }

    protected virtual void onReset() { }

    protected sealed override void enterWait()
    {
        onReset();
        killCount = spawnCount = spawnLimit = 0;
        lastMonster = null;
        foreach (var monster in appearingMonsters) unfollow(monster);
        appearingMonsters.Clear();
        foreach (var monster in runningMonsters) unfollow(monster);
        runningMonsters.Clear();
        runTime = 0;
        base.enterWait();
    }

    protected virtual void onRunUpdate(float dt) { }

    protected virtual bool checkFinish() => isRunning && spawnLimit >= 1 && killCount >= spawnLimit && toFinish();

    /// <summary>Now and then a rare kind comes instead of a common one.</summary>
    protected static bool rollRareKind() =>
        RateMath.PerMille.rollChance(UserDataHolder.user.hero.statsView.specialMonsterChance.secondary);

    /// <summary>The last one is seen falling.</summary>
    protected static void showFall(MonsterObj monster) => monster.finishTimes.setDeadFinish(0.3f).setDeadFade(0.3f);

    protected int randomRange(int min, int max) => rng.next(min, max);

    protected bool rollPermille(int chance) => rng.next(1000) < chance;

    protected void prepareEntranceJobs(int count)
    {
        while (entranceJobs.Count < count) addEntranceJob();
    }

    EntranceJob freeEntranceJob()
    {
        foreach (var job in entranceJobs)
            if (job.isWaiting) return job;
        return addEntranceJob();
    }

    EntranceJob addEntranceJob()
    {
        var job = new EntranceJob();
        entranceJobs.Add(job);
        worker.add(job);
        return job;
    }

    void onDied(UnitObj _)
    {
        killCount++;
        checkFinish();
    }

    void onRunEnded(ActorObj actor)
    {
        var monster = (MonsterObj)actor;
        runningMonsters.Remove(monster);
        unfollow(monster);
        onMonsterEndRun(monster);
    }

    void follow(MonsterObj monster)
    {
        monster.eventBeginEnter += enterBegan;
        monster.eventEndEnter += enterEnded;
        monster.eventBeginRun += runBegan;
        monster.eventDie += died;
        monster.eventEndRun += runEnded;
        monster.eventBeginEmpty += recycled;
    }

    void unfollow(MonsterObj monster)
    {
        monster.eventBeginEnter -= enterBegan;
        monster.eventEndEnter -= enterEnded;
        monster.eventBeginRun -= runBegan;
        monster.eventDie -= died;
        monster.eventEndRun -= runEnded;
        monster.eventBeginEmpty -= recycled;
    }
}
