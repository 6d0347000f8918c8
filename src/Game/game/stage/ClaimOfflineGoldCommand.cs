using Assets.data.ads;

namespace Assets.game.stage;

/// <summary>How a claim can end, beside the codes of every query.</summary>
public static class ClaimCode
{
    public const int NothingToClaim = 1000;
    public const int StillComputing = 1011;
    public const int AdFailed = 50000;
    public const int NoAd = 50001;
    public const int AdShowing = 50002;
    public const int AdNotWatched = 50003;
}

/// <summary>Moves the gathered gold into the wallet, twice as much after an advert.</summary>
public sealed class ClaimOfflineGoldCommand : CheckedQuery
{
    public int claimCheck(OfflineGold gold, bool watchAd) =>
        !BigInt.isPositive(gold.pendingOfflineGold) ? ClaimCode.NothingToClaim
        : gold.isComputing ? ClaimCode.StillComputing
        : watchAd ? codeOf(RewardAdsCtrl.status)
        : ResultCode.Success;

    public bool claim(OfflineGold gold, bool watchAd, ResultCallback? onDone)
    {
        if (!start(onDone, claimCheck(gold, watchAd))) return false;
        if (!watchAd) return grant(gold, 1);
        var shown = codeOf(RewardAdsCtrl.show(watched =>
        {
            if (watched) grant(gold, OfflineGold.adMultiplier);
            else finish(ClaimCode.AdNotWatched);
        }));
        return shown == ResultCode.Success || failCode(shown);
    }

    bool grant(OfflineGold gold, int multiplier) => gold.grant(multiplier) ? succeed() : fault(12010001);

    static int codeOf(AdsStatus status) => status switch
    {
        AdsStatus.ready => ResultCode.Success,
        AdsStatus.notLoaded => ClaimCode.NoAd,
        AdsStatus.showing => ClaimCode.AdShowing,
        _ => ClaimCode.AdFailed,
    };
}
