using Assets.data.ads;

namespace Tests.data.ads;

public class RewardAdsTests : IDisposable
{
    readonly TestWorld world = new();
    readonly TestAds service = new();
    readonly List<bool> earned = [];
    readonly RewardAdsCtrl ctrl;

    public RewardAdsTests() => ctrl = new([new GameIdAdsProvider(service)]);

    public void Dispose() => world.Dispose();

    void step(float seconds)
    {
        for (var t = 0f; t < seconds; t += 0.015f) ctrl.step(0.015f);
    }

    [Fact]
    public void One_advert_shows_at_a_time_and_the_next_is_loaded_afterwards()
    {
        Assert.Equal(AdsStatus.notLoaded, RewardAdsCtrl.show(earned.Add));
        step(0.01f);
        Assert.Equal(AdsStatus.noCallback, RewardAdsCtrl.show(null));
        Assert.Equal(AdsStatus.ready, RewardAdsCtrl.show(earned.Add));
        Assert.Equal(AdsStatus.showing, RewardAdsCtrl.show(earned.Add));
        step(3);
        Assert.True(RewardAdsCtrl.isShowing);
        service.end(GameIdAdsEnd.finished);
        step(0.09f);
        Assert.Empty(earned);
        step(0.05f);
        Assert.Equal([true], earned);
        step(1);
        Assert.True(RewardAdsCtrl.isAvailable);
    }

    /// <summary>Services tell of the reward, the closing and failures in any order.</summary>
    [Theory]
    [InlineData(true, GameIdAdsEnd.finished, GameIdAdsEnd.skipped)]
    [InlineData(true, GameIdAdsEnd.skipped, GameIdAdsEnd.finished)]
    [InlineData(false, GameIdAdsEnd.skipped)]
    [InlineData(false, GameIdAdsEnd.finished, GameIdAdsEnd.failed)]
    public void The_reward_is_earned_once(bool expected, params GameIdAdsEnd[] ends)
    {
        step(0.01f);
        RewardAdsCtrl.show(earned.Add);
        foreach (var end in ends) service.end(end);
        step(0.2f);
        Assert.Equal([expected], earned);
    }

    [Fact]
    public void Failures_pause_a_provider()
    {
        var ad = new Ad();
        var provider = new AdUnitAdsProvider(new AdUnits(ad));
        Assets.Lib.file.Settings.Inst.adverts = new(adUnit: "unit");
        var both = new RewardAdsCtrl([provider, new SdkKeyAdsProvider(null)]);
        both.step(0.015f);
        Assert.Equal(RewardAdsState.loading, provider.state);
        ad.fail();
        for (var i = 0; i < 299; i++) both.step(1);
        Assert.Equal(RewardAdsState.load_failed, provider.state);
        both.step(1);
        both.step(3);
        ad.isLoaded = true;
        ad.finish();
        Assert.Equal(AdsStatus.ready, RewardAdsCtrl.status);

        // The service has dropped the advert meanwhile.
        ad.isLoaded = false;
        Assert.Equal(AdsStatus.failed, RewardAdsCtrl.show(earned.Add));
        Assert.False(RewardAdsCtrl.isShowing);
        both.step(2.9f);
        Assert.Equal(RewardAdsState.show_failed, provider.state);
        both.step(0.2f);
        Assert.NotEqual(RewardAdsState.show_failed, provider.state);
        Assert.Empty(earned);
    }

    [Theory]
    [InlineData(RewardAdsState.loaded, "LOADEDREWARDED")]
    [InlineData(RewardAdsState.load_failed, "LOADREWARDEDFAILED")]
    [InlineData(RewardAdsState.finish, "LOADEDREWARDED", "show", "REWARDAPPROVEDINFO|20", "HIDDENREWARDED")]
    [InlineData(RewardAdsState.show_failed, "LOADEDREWARDED", "show", "USERCLOSEDEARLY")]
    public void A_service_that_sends_words_is_understood(RewardAdsState expected, params string[] messages)
    {
        var words = new Words();
        var provider = new SdkKeyAdsProvider(words);
        var alone = new RewardAdsCtrl([provider]);
        alone.step(0.015f);
        foreach (var message in messages)
            if (message == "show") RewardAdsCtrl.show(earned.Add);
            else words.Listener!(message);
        Assert.Equal(expected, provider.state);
    }

    sealed class AdUnits(Ad ad) : IAdUnitAds
    {
        public void init(Action done) => done();

        public IRewardedAd create(string adUnitId) => ad;
    }

    sealed class Ad : IRewardedAd
    {
        public event Action? loaded;
        public event Action<string>? failedToLoad;
        public event Action<string>? failedToShow { add { } remove { } }
        public event Action? rewardEarned { add { } remove { } }
        public event Action? closed { add { } remove { } }

        public bool isLoaded { get; set; }

        public void load() { }

        public void show() { }

        public void fail() => failedToLoad!("no network");

        public void finish() => loaded!();
    }

    sealed class Words : ISdkKeyAds
    {
        public Action<string>? Listener { get; private set; }

        public void init(string sdkKey, Action<string> listener) => Listener = listener;

        public bool isReady(string zone) => false;

        public void load(string zone) { }

        public void show(string zone) { }
    }
}
