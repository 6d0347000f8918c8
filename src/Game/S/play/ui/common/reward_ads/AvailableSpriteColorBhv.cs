using Assets.data.ads;

namespace Assets.S.play.ui.common.reward_ads;

/// <summary>Greys a picture out while no advert can be shown.</summary>
public sealed class AvailableSpriteColorBhv : common.AvailableSpriteColorBhv
{
    /// <summary>Puts one on the paper of a ticket that is paid with an advert.</summary>
    public static void watch(Button ticket) => ticket.Node.Children[0].add(new AvailableSpriteColorBhv());

    protected override void installDefaultCheck() => checkAvailable(static () => RewardAdsCtrl.isAvailable);
}
