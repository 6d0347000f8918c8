namespace Assets.S.play.stage.actor.unit.companion;

/// <summary>A companion who fights beside the hero.</summary>
public abstract class CompanionObj : UnitObj
{
    /// <summary>Who wants it on the stage.</summary>
    public CompanionPlace placeFlags { get; set; }

    /// <summary>How often it has come onto the stage.</summary>
    public int enterCount { get; private set; }

    public int runCount { get; private set; }

    public CompanionFormation formation { get; } = new();
}

/// <summary>The companion's place among the others.</summary>
public sealed class CompanionFormation
{
    /// <summary>Order in which the companions were chosen, from 0 on.</summary>
    public int slot { get; set; }
}
