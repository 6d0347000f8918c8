using Assets.data.ads;
using Assets.G.ui.system;
using Assets.G.ui.system.gem_or_ads;
using Assets.game.user;
using Tests.data.ads;

namespace Tests.G.ui;

public class GemOrAdsTests : IDisposable
{
    readonly TestWorld world = new();
    readonly List<string> heard = [];
    readonly TestAds ads = new();
    readonly Bhv dialog;

    public GemOrAdsTests()
    {
        new TestTables().load();
        _ = new RewardAdsCtrl([new GameIdAdsProvider(ads)]);
        world.load(new Canvas());
        dialog = SystemUIMgr.Inst.gemOrAds;
    }

    public void Dispose() => world.Dispose();

    void ask(long gems)
    {
        dialog.title("A second roll?").gem(gems)
            .onUseGem(paid => heard.Add($"paid {paid}")).onSuccess(() => heard.Add("success")).onError(() => heard.Add("error"))
            .onShowRewardAds(() => heard.Add("seen")).onShowRewardAdsFailed(() => heard.Add("missed"))
            .onErrorWithQueryCode(code => heard.Add($"code {code}")).onErrorWithAdsResult(code => heard.Add($"advert {code}")).show();
        world.step(20);
    }

    static void deliver()
    {
        for (var i = 0; i < 10; i++) RewardAdsCtrl.Inst.step(0.015f);
    }

    [Theory]
    [InlineData(30, true, "paid 30, success")]
    [InlineData(31, true, "code 20002, error")]
    [InlineData(0, true, "code 501, error")]
    [InlineData(30, false, "code 201, error")]
    public void Gems_are_taken_when_there_are_enough(long price, bool hasUser, string result)
    {
        world.expectErrors();
        if (hasUser) UserDataHolder.Inst.createUserData().startNew();
        else UserDataHolder.Inst.releaseUserData();
        UserDataHolder.current?.wallet.addGems(30);
        ask(price);
        Assert.Equal(price.ToString(), dialog.UseGemValue.Text);
        world.tap(dialog.UseGem.Node);
        Assert.Equal(result, string.Join(", ", heard));
        Assert.False(dialog.isShown);
        Assert.Equal(price == 30 && hasUser ? 0 : 30, UserDataHolder.current?.wallet.getGems() ?? 30);
    }

    [Fact]
    public void Without_an_advert_the_caller_hears_why()
    {
        ask(5);
        Assert.Equal("kit/price_disabled", dialog.ShowAds.Node.find<Image>()!.Path);
        dialog.hideOnError(false);
        world.tap(dialog.ShowAds.Node);
        Assert.Equal(["advert 3", "error"], heard);
        Assert.True(dialog.isShown);
        dialog.hideOnBlackoutClicked(false);
        world.tapAt(new(-390, 200));
        Assert.True(dialog.isShown);
        dialog.hideOnBlackoutClicked(true);
        world.tapAt(new(-390, 200));
        Assert.False(dialog.isShown);
    }

    /// <summary>The player may leave after some taps; the reward still arrives, and disturbs nobody who asks meanwhile.</summary>
    [Fact]
    public void The_reward_of_a_long_advert_is_not_lost()
    {
        RewardAdsCtrl.Inst.step(0.015f);
        ask(5);
        Assert.Equal("kit/price_advert", dialog.ShowAds.Node.find<Image>()!.Path);
        world.tap(dialog.ShowAds.Node);
        for (var i = 0; i < 5; i++) world.tap(dialog.Close.Node);
        Assert.True(dialog.isShown);
        world.tap(dialog.Close.Node);
        Assert.False(dialog.isShown);
        dialog.gem(9).show();
        ads.end(GameIdAdsEnd.finished);
        deliver();
        Assert.Equal(["seen", "success"], heard);
        Assert.True(dialog.isShown);
    }
}
