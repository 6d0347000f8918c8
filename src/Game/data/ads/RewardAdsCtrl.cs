namespace Assets.data.ads;

/// <summary>Whether an advert can be shown, and how showing one began.</summary>
public enum AdsStatus { none = 0, ready = 1, failed = 2, notLoaded = 3, showing = 4 }

/// <summary>Adverts that the player watches for a reward. Without a provider there are none.</summary>
public static class RewardAdsCtrl
{
    public static AdsStatus status => AdsStatus.notLoaded;

    /// <summary>The callback hears later whether the reward was earned; only when the answer is <see cref="AdsStatus.ready"/>.</summary>
    public static AdsStatus show(Action<bool> callback) => status;
}
