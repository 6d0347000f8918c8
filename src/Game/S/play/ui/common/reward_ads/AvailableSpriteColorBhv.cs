using Assets.data.ads;

namespace Assets.S.play.ui.common.reward_ads;

/// <summary>Greys a picture out while no advert can be shown.</summary>
public sealed class AvailableSpriteColorBhv : common.AvailableSpriteColorBhv
{
    protected override void installDefaultCheck() => checkAvailable(() => RewardAdsCtrl.status == AdsStatus.ready);
}
