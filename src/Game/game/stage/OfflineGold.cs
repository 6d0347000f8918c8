using Assets.game.hero;
using Assets.game.tables;
using Assets.Lib.time;

namespace Assets.game.stage;

/// <summary>
/// Gold that the hero earns while the game is closed, as if he went on killing monsters of his stage. It gathers until
/// the player claims it.
/// </summary>
public sealed class OfflineGold(StageProgressSection progress, StageProgressRecord record, LastSeen lastSeen)
{
    /// <summary>Longer absences pay a week.</summary>
    public static readonly long offlineCapMs = TimeUnits.hourToMs(168);

    /// <summary>For a watched advert.</summary>
    public const int adMultiplier = 2;

    readonly MaskedLong startStage = new();
    readonly ClaimOfflineGoldCommand claimCommand = new();

    /// <summary>With the amount paid.</summary>
    public event BigIntCallback? offlineGoldClaimed;

    /// <summary>Waits for the server to tell the time.</summary>
    public bool isComputing { get; private set; }

    public BigInt pendingOfflineGold => record.pendingOfflineGold.value;

    /// <summary>The player is back.</summary>
    public void beginOfflineComputation()
    {
        finishOfflineComputation();         // an answer from before the absence tells when that began
        if (!isComputing && lastSeen.value > 0)
        {
            isComputing = true;
            startStage.set(StageValues.atLeastOne(progress.clearedStage));
        }
        lastSeen.ask();
    }

    /// <summary>Every step, until the time is known.</summary>
    public void finishOfflineComputation()
    {
        if (lastSeen.takeAnswer() is not { } away || !isComputing) return;
        isComputing = false;
        record.pendingOfflineGold.value += offlineGoldFor(Math.Clamp(TimeUnits.ticksToMs(away), 0, offlineCapMs), startStage.get());
    }

    public BigInt offlineGoldFor(long elapsedMs, long stage)
    {
        var best = progress.bestStage;
        var kills = elapsedMs / StagePriceFormula.declineCurve(best);
        if (stage <= 0 || kills <= 0) return 0;
        var gold = stats.applyKillGoldGain(StageValues.goldOfStage(stage), false) * kills;
        return gold + gold * best / 1000;
    }

    /// <summary>What an absence from now on would bring.</summary>
    public BigInt previewOfflineGold(long elapsedMs) => offlineGoldFor(elapsedMs, StageValues.atLeastOne(progress.clearedStage));

    public int claimCheck(bool watchAd) => claimCommand.claimCheck(this, watchAd);

    public bool canClaim(bool watchAd) => claimCheck(watchAd) == ResultCode.Success;

    public bool claim(bool watchAd, ResultCallback? onDone) => claimCommand.claim(this, watchAd, onDone);

    HeroStats stats => progress.root.hero.statsView;

    /// <summary>Pays the gold so many times and answers whether there was any.</summary>
    internal bool grant(int multiplier)
    {
        if (!BigInt.isPositive(pendingOfflineGold)) return false;
        var amount = pendingOfflineGold * multiplier;
        progress.root.wallet.addGold(amount);
        record.pendingOfflineGold.value = 0;
        offlineGoldClaimed?.Invoke(amount);
        return true;
    }
}
