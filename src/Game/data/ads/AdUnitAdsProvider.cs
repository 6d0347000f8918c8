using Assets.Lib.file;

namespace Assets.data.ads;

/// <summary>An advertising service that makes an object for each advert.</summary>
public interface IAdUnitAds
{
    /// <summary>The callback comes when adverts can be made.</summary>
    void init(Action done);

    IRewardedAd create(string adUnitId);
}

public interface IRewardedAd
{
    event Action? loaded;

    event Action<string>? failedToLoad;

    event Action<string>? failedToShow;

    event Action? rewardEarned;

    event Action? closed;

    bool isLoaded { get; }

    void load();

    void show();
}

public sealed class AdUnitAdsProvider : RewardAdsProvider
{
    readonly IAdUnitAds? service;
    IRewardedAd? rewardedAd;

    public AdUnitAdsProvider(IAdUnitAds? service)
    {
        this.service = service;
        if (service == null) initResult(false);
        else service.init(() => initResult(true));
    }

    protected override bool startLoad()
    {
        rewardedAd = null;
        var keys = Settings.Inst.adverts;
        var id = BuildMode.useTestAdUnits ? keys.testAdUnit : keys.adUnit;
        if (id == "") return false;
        rewardedAd = service!.create(id);
        rewardedAd.loaded += () => loadResult(true);
        rewardedAd.failedToLoad += message =>
        {
            loadResult(false);
            Log.warning(Messages, false, 10001, message);
        };
        rewardedAd.failedToShow += message =>
        {
            showResult(AdsResult.failed);
            Log.warning(Messages, false, 10002, message);
        };
        rewardedAd.rewardEarned += () => showResult(AdsResult.earned);
        rewardedAd.closed += () => showResult(AdsResult.closed);
        rewardedAd.load();
        return true;
    }

    protected override bool startShow()
    {
        if (rewardedAd is not { isLoaded: true } ad) return false;
        ad.show();
        return true;
    }

    protected override void onEnterIdle() => rewardedAd = null;
}
