using Assets.data.ads;

namespace Tests.data.ads;

/// <summary>An advert service whose adverts end when the test says so.</summary>
sealed class TestAds : IGameIdAds
{
    IGameIdAdsListener? listener;
    string shown = "rewardedVideo";

    public bool isInitialized => listener != null;

    public void init(string gameId, IGameIdAdsListener listener) => this.listener = listener;

    public bool isReady(string placement) => true;

    public void show(string placement) => shown = placement;

    public void end(GameIdAdsEnd how) => listener!.finished(shown, how);

    /// <summary>An advert is ready in this world.</summary>
    public static TestAds install()
    {
        var ads = new TestAds();
        _ = new RewardAdsCtrl([new GameIdAdsProvider(ads)]);
        RewardAdsCtrl.Inst.step(GameTime.FixedStep);
        return ads;
    }

    /// <summary>Ends the advert that runs, tells who asked for it, and loads the next.</summary>
    public void finish(bool watched)
    {
        end(watched ? GameIdAdsEnd.finished : GameIdAdsEnd.skipped);
        for (var i = 0; i < 100; i++) RewardAdsCtrl.Inst.step(GameTime.FixedStep);
    }
}
