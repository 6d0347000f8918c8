using Assets.Lib.file;

namespace Assets.data.ads;

/// <summary>An advertising service that loads by itself and shows adverts by the name of their place in the game.</summary>
public interface IGameIdAds
{
    bool isInitialized { get; }

    void init(string gameId, IGameIdAdsListener listener);

    bool isReady(string placement);

    void show(string placement);
}

public interface IGameIdAdsListener
{
    void ready(string placement);

    void error(string message);

    void finished(string placement, GameIdAdsEnd end);
}

public enum GameIdAdsEnd { failed, skipped, finished }

public sealed class GameIdAdsProvider : RewardAdsProvider, IGameIdAdsListener
{
    const string rewardedVideo = "rewardedVideo";

    readonly IGameIdAds? service;

    public GameIdAdsProvider(IGameIdAds? service)
    {
        this.service = service;
        service?.init(Settings.Inst.adverts.gameId, this);
        initResult(service != null);
    }

    public override AdsStatus availability =>
        service is { isInitialized: true } ? base.availability : AdsStatus.notInitialized;

    public void ready(string placement)
    {
        if (placement == rewardedVideo) loadResult(true);
    }

    public void error(string message) => Log.warning(Messages, false, 0, message);

    public void finished(string placement, GameIdAdsEnd end)
    {
        if (placement != rewardedVideo) return;
        if (end == GameIdAdsEnd.failed) Log.warning("ads did finish failed: " + placement);
        showResult(end switch
        {
            GameIdAdsEnd.finished => AdsResult.earned,
            GameIdAdsEnd.skipped => AdsResult.closed,
            _ => AdsResult.failed,
        });
    }

    /// <summary>Otherwise the service tells when it is ready.</summary>
    protected override bool startLoad()
    {
        if (service!.isReady(rewardedVideo)) loadResult(true);
        return true;
    }

    protected override bool startShow()
    {
        service!.show(rewardedVideo);
        return true;
    }
}
