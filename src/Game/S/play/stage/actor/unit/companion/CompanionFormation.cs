namespace Assets.S.play.stage.actor.unit.companion;

/// <summary>A companion's place among the others: so far before the hero, on a lane of his own.</summary>
public sealed class CompanionFormation(CompanionObj owner) : OwnedObj<CompanionObj>(owner)
{
    /// <summary>Units a second in which he changes his lane.</summary>
    const float laneSpeed = 100;

    float? targetLane;

    /// <summary>Order in which the companions were chosen, from 0 on.</summary>
    public int slot { get; set; }

    /// <summary>Along x, from the hero.</summary>
    public float offset
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            liveOwner.behaviour.onOffsetChanged(value);
        }
    }

    public void setTargetLane(float lane) => targetLane = lane;

    public void update(float dt)
    {
        if (targetLane is not { } target) return;
        var step = laneSpeed * dt;
        var way = target - liveOwner.lane;
        if (MathF.Abs(way) <= step) targetLane = null;
        liveOwner.lane += Math.Clamp(way, -step, step);
    }
}

/// <summary>How far a fighting companion may go on a battlefield.</summary>
public static class CompanionBounds
{
    const float minX = -300, ahead = -100;

    /// <summary>The x on the stage, or the nearest that he may have.</summary>
    public static float clamp(float x)
    {
        var field = PlayBhv.StageBhv.BF;
        return field.isActive ? MathF.Max(field.toStage(minX), MathF.Min(field.toStage(field.width + ahead), x)) : x;
    }
}
