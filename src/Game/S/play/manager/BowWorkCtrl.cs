using Assets.game.core;

namespace Assets.S.play.manager;

/// <summary>The work at the forge.</summary>
public sealed class BowWorkCtrl : Job
{
    /// <summary>It improves the bow by itself, or waits to go on.</summary>
    public bool isWorking => false;

    /// <summary>It improves the bow by itself and doesn't wait.</summary>
    public bool isImproving => false;

    public bool isCooldownOver => cooldown == 0;

    public bool canUseImproveButton => isWorking || isCooldownOver;

    /// <summary>Seconds until the next piece of work may begin.</summary>
    public float cooldown => 0;

    /// <summary>Part of the pause before the next piece of work that is left.</summary>
    public float cooldownFraction => 0;

    /// <summary>Begins to improve the bow, or stops.</summary>
    public void onImprovePressed() { }

    public void onEvolvePressed() { }

    public void stopWork() { }

    /// <summary>Offers the buff without which the forge can't go on and on.</summary>
    public void showBuffOffer() { }
}
