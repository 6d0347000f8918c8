using Assets.game.hero;
using Assets.game.user.buff;
using Assets.Lib.jobs;
using Assets.S.play.manager;
using Tests.S.play.stage;

namespace Tests.S.play.manager;

public sealed class BowWorkTests : IDisposable
{
    static string goldShort => said("ui.notice", 21001);

    readonly PlayedScene play = new();

    static BowWorkCtrl work => SingleJob<BowWorkCtrl>.instance!;

    static BowSection bow => PlayedScene.User.hero.bow;

    public BowWorkTests()
    {
        play.Test.step(2);
        Rand.seed(1);
    }

    public void Dispose() => play.Dispose();

    [Fact]
    public void One_press_is_one_attempt_and_the_next_waits_for_the_forge()
    {
        PlayedScene.User.wallet.addGold(1_000_000_000);
        var attempts = countAttempts();
        Assert.Equal(0, work.cooldownFraction);
        work.onImprovePressed();
        work.onImprovePressed();
        Assert.Equal((1, 1f, false, false), (attempts(), work.cooldownFraction, work.isWorking, work.canImproveNow));
        waitForTheForge();
        Assert.True(work.canImproveNow);
        Assert.Equal(1, attempts());
    }

    [Fact]
    public void Work_until_a_success_goes_on_after_failures_and_ends_with_the_first_success()
    {
        PlayedScene.User.wallet.addGold(1_000_000_000);
        while (bow.getImproveLevel() < 60) bow.tryImprove(null);     // now it fails now and then
        bow.setImproveMethod(1);
        var outcomes = new List<string>();
        bow.improved += _ => outcomes.Add("success");
        bow.improveFailed += _ => outcomes.Add("failure");
        while (!outcomes.Contains("failure"))
        {
            outcomes.Clear();
            work.onImprovePressed();
            while (work.isWorking) play.Test.step();
            Assert.Equal("success", Assert.Single(outcomes, outcome => outcome == "success"));
            Assert.Equal("success", outcomes[^1]);
            waitForTheForge();
        }
        Assert.False(work.isWorking);
    }

    [Fact]
    public void Endless_work_needs_the_buff_waits_for_gold_in_silence_and_stops_with_the_buff()
    {
        bow.setImproveMethod(BowSection.LegendaryMethod);
        work.onImprovePressed();
        var notices = PlayBhv.LiveUI.PopupNotice;
        Assert.False(work.isWorking);
        Assert.True(notices.Con.MsgWithButton.isShown);
        play.Test.tap(notices.Con.MsgWithButton.Button.Node);
        Assert.True(PlayBhv.LiveUI.Popup.BuffPurchaseWin.isShown && !notices.isShown);
        PlayBhv.LiveUI.Popup.reset(true);

        startForgeBuff();
        Assert.True(work.isWorking && !work.isImproving, "It began by itself and found no gold.");
        Assert.NotEqual(goldShort, notices.Con.Msg.Title.Label.Text);
        var attempts = countAttempts();
        PlayedScene.User.wallet.addGold(1_000_000_000);
        play.Test.step((int)(3.5f / GameTime.FixedStep));
        Assert.InRange(attempts(), 3, 4);

        PlayedScene.User.buffs.findBuff(Buff.Forge)!.checkOptionsActive();
        bow.setImproveMethod(0);
        play.Test.step();
        Assert.False(work.isWorking);
    }

    [Fact]
    public void Work_that_was_saved_goes_on_in_the_next_scene()
    {
        PlayedScene.User.wallet.addGold(1_000_000_000);
        bow.setImproveMethod(1);
        bow.setForgeRunState(1);
        var attempts = countAttempts();
        var old = work;
        play.Test.World.Scenes.load("play");
        play.Test.World.frame(0);
        Assert.NotSame(old, work);
        Assert.Equal(1, attempts());
        Assert.False(work.isCooldownOver);
    }

    [Fact]
    public void The_open_window_shows_what_was_gained_and_the_hidden_one_says_what_is_missing()
    {
        work.onImprovePressed();
        var notices = PlayBhv.LiveUI.PopupNotice;
        Assert.Equal(goldShort, notices.Con.Msg.Title.Label.Text);
        PlayedScene.User.wallet.addSouls(1_000_000);
        var window = PlayBhv.LiveUI.Popup.popupBowWin(true);
        play.Test.step();
        work.onEvolvePressed();
        Assert.Equal("evolveSuccess", window.View.modelAni.StateName);
        Assert.Equal("1", window.View.EvolveLevel.Label.Text);
        Assert.Equal(1, bow.getEvolveLevel());
        work.onEvolvePressed();         // the hammer still rests
        Assert.Equal(1, bow.getEvolveLevel());
    }

    static void startForgeBuff()
    {
        var fire = PlayedScene.User.buffs.findBuff(Buff.Forge)!;
        while (fire.isLocked) PlayedScene.User.stage.stageProgress.clearStage(PlayedScene.User.stage.stageProgress.bestStage + 1);
        PlayedScene.User.wallet.addGems(100);
        Assert.True(fire.purchase(false, 2010));
    }

    Func<int> countAttempts()
    {
        var count = 0;
        bow.improveAttempting += _ => count++;
        return () => count;
    }

    void waitForTheForge()
    {
        while (!work.isCooldownOver) play.Test.step();
    }
}
