using Assets.S.play.stage.actor;
using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.stage;

/// <summary>Makes the stage's monsters and keeps track of them.</summary>
public sealed class MonsterCtrl
{
    /// <summary>Key in the scene's context of the number of running monsters, an int64.</summary>
    public const string RunningCount = "stage.actor.unit.monster.running_count";

    public FilteredActorList<MonsterObj> running { get; } = new RunningActorList<MonsterObj>();
}
