namespace Assets.S.play.stage.actor.unit.monster;

/// <summary>Set while a monster is brought in: nobody aims at it yet.</summary>
public sealed class MonsterTargetMark
{
    public bool marked { get; private set; }

    public MonsterTargetMark setMarked(bool on)
    {
        marked = on;
        return this;
    }

    public void reset() => marked = false;
}

/// <summary>Seconds that a monster takes to leave, and how many of them, at the end, it fades. The dead leave otherwise than the living.</summary>
public sealed class MonsterFinishTimes
{
    public const float Default = 0.1f;

    public float aliveFinish { get; private set; } = Default;

    public float aliveFade { get; private set; }

    public float deadFinish { get; private set; } = Default;

    public float deadFade { get; private set; }

    public MonsterFinishTimes setAliveFinish(float seconds)
    {
        aliveFinish = seconds;
        return this;
    }

    public MonsterFinishTimes setAliveFade(float seconds)
    {
        aliveFade = seconds;
        return this;
    }

    public MonsterFinishTimes setDeadFinish(float seconds)
    {
        deadFinish = seconds;
        return this;
    }

    public MonsterFinishTimes setDeadFade(float seconds)
    {
        deadFade = seconds;
        return this;
    }

    public void reset() => setAliveFinish(Default).setAliveFade(0).setDeadFinish(Default).setDeadFade(0);
}

/// <summary>Where and how long a monster may run. Places count from the left end of the battlefield and hold only while there is one.</summary>
public sealed class MonsterRunLimits
{
    /// <summary>It can't be pushed out at the right end.</summary>
    public bool keepInside { get; private set; }

    /// <summary>In seconds; 0 for no limit.</summary>
    public float lifeTime { get; private set; }

    public RunFinishEdge edge { get; private set; }

    public MonsterRunLimits setKeepInside(bool on)
    {
        keepInside = on;
        return this;
    }

    public MonsterRunLimits setLifeTime(float seconds)
    {
        lifeTime = seconds;
        return this;
    }

    /// <summary>The run ends at this x or left of it.</summary>
    public MonsterRunLimits setEdge(bool enabled, float x)
    {
        edge = new(enabled, x);
        return this;
    }

    public void reset() => setKeepInside(false).setLifeTime(0).setEdge(false, 0);
}

public readonly record struct RunFinishEdge(bool enabled, float x);

/// <summary>How many monsters run in the scene, for those who would look for one in vain.</summary>
public static class MonsterRunningCount
{
    public static long runningCount => PlayBhv.Current.Context.get(MonsterCtrl.RunningCount, 0L);

    public static void setRunningCount(long count) => PlayBhv.Current.Context.set(MonsterCtrl.RunningCount, count);
}
