using Assets.Lib.jobs;

namespace Assets.Framework.scene;

/// <summary>Holds a factor in a time scale while it runs; without a duration until somebody stops it.</summary>
public sealed class TimeScaleJob : Job
{
    readonly FactorSet target;
    readonly float scale;
    int key;

    public TimeScaleJob(FactorSet target, float scale, float time)
    {
        this.target = target;
        this.scale = scale;
        duration = time;
    }

    protected override void onStart()
    {
        base.onStart();
        key = target.add(scale);
    }

    protected override void onEnd()
    {
        base.onEnd();
        target.remove(ref key);
    }
}
