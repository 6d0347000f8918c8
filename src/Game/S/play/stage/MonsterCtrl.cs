using Assets.S.play.stage.actor;
using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.stage;

/// <summary>Makes the stage's monsters and keeps track of them.</summary>
public sealed class MonsterCtrl
{
    /// <summary>Key in the scene's context of the number of running monsters, an int64.</summary>
    public const string RunningCount = "stage.actor.unit.monster.running_count";

    internal MonsterCtrl()
    {
        appearing.addFilter(m => m.isEnter);
        ending.addFilter(m => m.isFinish);
        active.addFilter(m => m.isEnter || m.isRunning || m.isFinish);
    }

    // Monsters enter and leave these lists as they pass through their states.

    public FilteredActorList<MonsterObj> appearing { get; } = new();

    public FilteredActorList<MonsterObj> running { get; } = new RunningActorList<MonsterObj>();

    /// <summary>Dying or leaving.</summary>
    public FilteredActorList<MonsterObj> ending { get; } = new();

    /// <summary>All three.</summary>
    public FilteredActorList<MonsterObj> active { get; } = new();

    public void addAppearing(MonsterObj monster) => add(appearing, monster);

    public void removeAppearing(MonsterObj monster) => remove(appearing, monster);

    public void addRunning(MonsterObj monster) => add(running, monster);

    public void removeRunning(MonsterObj monster) => remove(running, monster);

    public void addEnding(MonsterObj monster) => add(ending, monster);

    public void removeEnding(MonsterObj monster) => remove(ending, monster);

    void add(FilteredActorList<MonsterObj> list, MonsterObj monster)
    {
        list.addUnique(monster);
        active.addUnique(monster);
    }

    void remove(FilteredActorList<MonsterObj> list, MonsterObj monster)
    {
        list.remove(monster);
        active.remove(monster);
    }
}
