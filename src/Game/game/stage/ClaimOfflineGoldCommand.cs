using Assets.data.ads;
using Assets.game.user;

namespace Assets.game.stage;

/// <summary>Moves the gathered gold into the wallet, twice as much after an advert.</summary>
public sealed class ClaimOfflineGoldCommand : CheckedQuery
{
    public int claimCheck(OfflineGold gold, bool watchAd) =>
        !BigInt.isPositive(gold.pendingOfflineGold) ? RefusalCode.NothingToCollect
        : gold.isComputing ? RefusalCode.WrongState
        : watchAd ? AdsCode.of(RewardAdsCtrl.status)
        : ResultCode.Success;

    public bool claim(OfflineGold gold, bool watchAd, ResultCallback? onDone)
    {
        if (!start(onDone, claimCheck(gold, watchAd))) return false;
        if (!watchAd) return grant(gold, 1);
        var shown = AdsCode.of(RewardAdsCtrl.show(watched =>
        {
            if (watched) grant(gold, OfflineGold.adMultiplier);
            else finish(AdsCode.NotWatched);
        }));
        return shown == ResultCode.Success || failCode(shown);
    }

    bool grant(OfflineGold gold, int multiplier) => gold.grant(multiplier) ? succeed() : fault(12010001);
}
