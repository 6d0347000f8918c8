using Assets.game.core;

namespace Assets.S.play.manager;

/// <summary>The work at the forge.</summary>
public sealed class BowWorkCtrl : Job
{
    /// <summary>It improves the bow by itself, or waits to go on.</summary>
    public bool isWorking => false;

    /// <summary>Part of the pause before the next piece of work that is left.</summary>
    public float cooldownFraction => 0;
}
