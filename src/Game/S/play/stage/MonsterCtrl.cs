/*
 * Hands out a stage's monsters by kind id and lists them by state. A create call finds or makes
 * the kind, which takes a monster from a pool of its own or from the shared one passed to it. The
 * add and remove methods then keep the state lists, and active along with them. A step runs the
 * shared pools first, then those of the kinds.
 */
using Assets.S.play.stage.actor;
using Assets.S.play.stage.actor.unit.monster;
using Assets.S.play.stage.actor.unit.monster.defense;
using Assets.S.play.stage.actor.unit.monster.normal;

namespace Assets.S.play.stage;

/// <summary>Makes the stage's monsters and keeps track of them.</summary>
public sealed class MonsterCtrl
{
    /// <summary>Key in the scene's context of the number of running monsters, an int64.</summary>
    public const string RunningCount = "stage.actor.unit.monster.running_count";

    const int reserved = 5;

    readonly ActorPool<NormalMonsterObj> normalPool;
    readonly ActorPool<DefenseMonsterObj> defensePool;
    readonly List<MonsterKind> kinds = [];

    internal MonsterCtrl(StageBhv stage)
    {
        normalPool = shared<NormalMonsterObj>(stage.MonsterNormalPf);
        defensePool = shared<DefenseMonsterObj>(stage.MonsterDefensePf);
        appearing.addFilter(m => m.isEnter);
        ending.addFilter(m => m.isFinish);
        active.addFilter(m => m.isEnter || m.isRunning || m.isFinish);
    }

    // Monsters enter and leave these lists as they pass through their states.

    public FilteredActorList<MonsterObj> appearing { get; } = new();

    /// <summary>
    /// Gets no filter in the constructor, unlike the other lists.
    /// </summary>
    public FilteredActorList<MonsterObj> running { get; } = new RunningActorList<MonsterObj>();

    /// <summary>Dying or leaving.</summary>
    public FilteredActorList<MonsterObj> ending { get; } = new();

    /// <summary>All three.</summary>
    public FilteredActorList<MonsterObj> active { get; } = new();

    public MonsterObj? createNormal(int kindId) => kindOf(kindId).createNormal(normalPool);

    public MonsterObj? createDefense(int kindId) => kindOf(kindId).createDefense(defensePool);

    public void addAppearing(MonsterObj monster) => add(appearing, monster);

    public void removeAppearing(MonsterObj monster) => remove(appearing, monster);

    public void addRunning(MonsterObj monster) => add(running, monster);

    public void removeRunning(MonsterObj monster) => remove(running, monster);

    public void addEnding(MonsterObj monster) => add(ending, monster);

    public void removeEnding(MonsterObj monster) => remove(ending, monster);

    public void update(float dt)
    {
        normalPool.update(dt);
        defensePool.update(dt);
        // By index, because a foreach would throw if a monster's step asked for a new kind and the
        // list grew.
        for (var i = 0; i < kinds.Count; i++) kinds[i].update(dt);
    }

    /// <summary>Takes all monsters off the stage and forgets their kinds.</summary>
    public void clear()
    {
        // The shared pools are only reset and serve again, while each kind destroys its own.
        normalPool.resetAll();
        defensePool.resetAll();
        foreach (var kind in kinds) kind.clear();
        kinds.Clear();
    }

    /// <summary>
    /// One entry per id until clear, so a kind's own pools are made once and found again by later
    /// calls.
    /// </summary>
    MonsterKind kindOf(int id)
    {
        foreach (var known in kinds)
            if (known.kindId == id) return known;
        var kind = new MonsterKind(id);
        kinds.Add(kind);
        return kind;
    }

    void add(FilteredActorList<MonsterObj> list, MonsterObj monster)
    {
        list.addUnique(monster);
        active.addUnique(monster);
    }

    /// <summary>
    /// Drops the monster from active too, whichever list it leaves. On a change of state, remove it
    /// from the old list before adding it to the new one, or active loses it.
    /// </summary>
    void remove(FilteredActorList<MonsterObj> list, MonsterObj monster)
    {
        list.remove(monster);
        active.remove(monster);
    }

    static ActorPool<T> shared<T>(Func<Node>? template) where T : MonsterObj, new()
    {
        var pool = new ActorPool<T>();
        pool.setOnCreated(monster =>
        {
            monster.setRecyclable(true);
            monster.build(template);
            // Empty is the state in which MonsterKind.take looks for a shared monster to give it a
            // kind.
            monster.toEmpty();
        });
        // Only after setOnCreated, or the reserved monsters would miss their setup.
        pool.preallocate(reserved);
        return pool;
    }
}
