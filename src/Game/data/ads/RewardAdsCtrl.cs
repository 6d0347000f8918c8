namespace Assets.data.ads;

/// <summary>Whether an advert can be shown, and how showing one began.</summary>
public enum AdsStatus { none = 0, ready = 1, notInitialized = 2, notLoaded = 3, showing = 4, noCallback = 5, failed = 6 }

/// <summary>How an advert ended.</summary>
public enum AdsResult { none = 0, earned = 1, failed = 6, closed = 101 }

/// <summary>
/// Shows adverts that the player watches for a reward. In the background it keeps up to two of them loaded, whatever
/// service they come from.
/// </summary>
public sealed class RewardAdsCtrl : Singleton<RewardAdsCtrl>
{
    /// <summary>Seconds that the last word about an advert may still change in: services tell of the reward and the closing apart.</summary>
    const float settleTime = 0.1f;

    readonly List<RewardAdsProvider> providers = [];
    readonly Queue<RewardAdsProvider> readyQueue = [];
    readonly Ticker? loadTimer;
    Action<bool>? pendingCallback;
    AdsResult pendingResult;
    float deliverDelay;

    public RewardAdsCtrl() : this([]) { }

    public RewardAdsCtrl(IEnumerable<RewardAdsProvider> all)
    {
        foreach (var provider in all) add(provider);
        if (providers.Count == 0)
        {
            Log.error(RewardAdsProvider.Messages, false, 90011);
            return;
        }
        loadTimer = new(providers.Count == 1 ? 1 : 3);
        loadTimer.began += loadTick;
        loadTimer.ticked += loadTick;
    }

    public static AdsStatus status =>
        isShowing ? AdsStatus.showing : Inst.readyQueue.Count == 0 ? AdsStatus.notLoaded : AdsStatus.ready;

    public static bool isAvailable => status == AdsStatus.ready;

    /// <summary>Until the callback has heard how it ended.</summary>
    public static bool isShowing => Inst.pendingCallback != null;

    /// <summary>The providers that this build uses. A service that the machine lacks is none.</summary>
    public static RewardAdsProvider[] providersFor(IGameIdAds? first, IAdUnitAds? second, ISdkKeyAds? third) =>
        BuildMode.onlyFirstAdsProvider ? [new GameIdAdsProvider(first)]
        : BuildMode.onlySecondAdsProvider ? [new AdUnitAdsProvider(second)]
        : BuildMode.noAds ? []
        : BuildMode.onlyThirdAdsProvider ? [new SdkKeyAdsProvider(third)]
        : [new GameIdAdsProvider(first), new AdUnitAdsProvider(second), new SdkKeyAdsProvider(third)];

    /// <summary>The callback hears later, once, whether the reward was earned; only when the answer is <see cref="AdsStatus.ready"/>.</summary>
    public static AdsStatus show(Action<bool>? callback) => Inst.showNext(callback);

    public void step(float dt)
    {
        deliver(dt);
        foreach (var provider in providers) provider.step(dt);
        loadTimer?.update(dt);
    }

    internal void enqueueReady(RewardAdsProvider provider)
    {
        if (!readyQueue.Contains(provider)) readyQueue.Enqueue(provider);
    }

    /// <summary>Once earned, the reward isn't lost by closing the advert; only a failure takes it back.</summary>
    internal void report(AdsResult result)
    {
        if (pendingCallback == null || result == pendingResult) return;
        if (pendingResult == AdsResult.earned && result == AdsResult.closed) return;
        pendingResult = result;
        deliverDelay = settleTime;
    }

    void add(RewardAdsProvider provider)
    {
        if (providers.Exists(known => known.GetType() == provider.GetType())) Log.error(RewardAdsProvider.Messages, false, 90001);
        else providers.Add(provider);
    }

    AdsStatus showNext(Action<bool>? callback)
    {
        if (callback == null) return AdsStatus.noCallback;
        if (status is not AdsStatus.ready and var refusal) return refusal;
        pendingCallback = callback;
        pendingResult = AdsResult.none;
        deliverDelay = settleTime;
        var started = readyQueue.Dequeue().showVideo();
        if (started != AdsStatus.ready) (pendingCallback, pendingResult) = (null, AdsResult.none);
        return started;
    }

    void deliver(float dt)
    {
        if (pendingCallback is not { } callback) return;
        if (deliverDelay > 0)
        {
            deliverDelay -= dt;
            return;
        }
        if (pendingResult == AdsResult.none) return;
        var earned = pendingResult == AdsResult.earned;
        (pendingCallback, pendingResult) = (null, AdsResult.none);
        callback(earned);
    }

    /// <summary>At most one load starts at a time.</summary>
    void loadTick()
    {
        if (readyQueue.Count > 1 || readyQueue.Count >= providers.Count) return;
        foreach (var provider in providers)
            if (provider.isIdle && provider.beginLoad()) return;
    }
}
