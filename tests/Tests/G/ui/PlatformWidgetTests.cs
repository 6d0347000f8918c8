/*
 * Plays sign-in and reward adverts through a scene in a TestWorld. Both start from objects built
 * by hand: a Platform handed to BridgeRegistry, or a RewardAdsCtrl over a CountdownAds provider.
 * Taps and steps then drive the scene, and the asserts read the widgets or the callback's value.
 * The tables are loaded in the constructor, before a test loads its scene.
 */
using Assets.data.ads;
using Assets.G.ui.advert;
using Assets.game.bridge;

namespace Tests.G.ui;

public class PlatformWidgetTests : IDisposable
{
    readonly TestWorld world = new();

    public PlatformWidgetTests() => new TestTables().load();

    public void Dispose() => world.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_player_signs_in_and_out(bool fake)
    {
        // Holds keeps the sign-in unanswered until release(), so the pending state can be seen.
        var platform = new Platform { isFake = fake, Holds = true };
        _ = new BridgeRegistry(platform);
        var widget = new Assets.G.ui.bridge_auth.Bhv(0, 0);
        var root = world.load(new Canvas { Children = [widget] });
        world.step();
        var element = root.find<Assets.G.ui.bridge_auth.element.Bhv>()!;
        Assert.Equal(fake ? widget.Fake : widget.PlatformElement, element);

        world.tap(element.SignIn.Node);
        Assert.True(element.SignInPending.Active);
        platform.release();
        world.step();
        Assert.Equal((false, false), (element.SignIn.Node.Active, element.SignInPending.Active));
        widget.optionEnableSignOut(false);
        world.step();
        Assert.False(element.SignOut.Node.Active);
        widget.optionEnableSignOut(true);
        // The tap before this was on another button, and this pause keeps the next one from coming
        // too soon.
        world.pauseBetweenTaps();
        world.tap(element.SignOut.Node);
        Assert.True(element.SignIn.Node.Active);
    }

    [Fact]
    public void Without_a_platform_there_is_nothing_to_sign_in_to()
    {
        _ = new BridgeRegistry(null);
        var root = world.load(new Canvas { Children = [new Assets.G.ui.bridge_auth.Bhv(0, 0)] });
        world.step();
        Assert.Null(root.find<Assets.G.ui.bridge_auth.element.Bhv>(includeInactive: true));
    }

    [Theory]
    [InlineData("wait", true)]
    [InlineData("close", false)]
    [InlineData("leave", false)]
    public void Only_an_advert_seen_to_the_end_pays(string way, bool pays)
    {
        var ctrl = new RewardAdsCtrl([new GameIdAdsProvider(new CountdownAds())]);
        var canvas = world.load(new Canvas());
        ctrl.step(0.015f);
        bool? earned = null;
        Assert.Equal(AdsStatus.ready, RewardAdsCtrl.show(watched => earned = watched));
        // After 300 steps the advert is still running; 40 more bring it to its end.
        world.step(300);
        ctrl.step(1);
        Assert.Null(earned);
        if (way == "wait") world.step(40);
        else if (way == "close") world.tap(canvas.find<Bhv>()!.Close.Node);
        else world.load(new Canvas());
        // The result reaches the callback through ctrl.step, which world.step doesn't call here.
        for (var i = 0; i < 10; i++) ctrl.step(0.015f);
        Assert.Equal(pays, earned);
        Assert.Null(World.Current.Scenes.find<Bhv>());
    }
}
