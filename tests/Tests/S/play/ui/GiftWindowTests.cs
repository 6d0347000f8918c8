using Assets.data.ads;
using Assets.game.user;
using Assets.game.user.buff;
using Assets.game.local;
using Assets.G.ui.system;
using Assets.Lib.time;
using Assets.S.play.ui.popup;
using Tests.Lib.time;
using Tests.S.play.stage;

namespace Tests.S.play.ui;

/// <summary>New lives, buffs, offline gold and the calendar, used in the real scene.</summary>
public sealed class GiftWindowTests : IDisposable
{
    readonly PlayedScene scene = new();

    public void Dispose() => scene.Dispose();

    TestWorld world => scene.Test;

    static GameUserData user => PlayedScene.User;

    static CtrlBhv popup => PlayBhv.LiveUI.Popup;

    static string notice => PlayBhv.LiveUI.PopupNotice.Con.Msg.Title.Label.Text;

    /// <summary>Questions ignore the first moment.</summary>
    void answerYes(Assets.G.ui.system.yes_or_no.Bhv dialog)
    {
        world.step(40);
        world.tap(dialog.Yes);
    }

    [Fact]
    public void A_new_life_begins_only_when_the_stage_agrees()
    {
        var window = popup.popupReincarWin();
        world.step(15);
        Assert.False(window.StageToJump.Active);
        world.tap(window.Execute);
        Assert.Equal(said("ui.notice", 50001, ("v", 100)), notice);

        user.clearStages(120);
        world.tap(window.Execute);
        Assert.Equal(said("ui.notice", 50002), notice);
        Assert.False(SystemUIMgr.Inst.yesOrNo.isShown);

        user.reincarnation.addPendingSouls(1234);
        world.tap(window.Execute);
        Assert.Equal(("1,234", "120"), (window.SoulValue.Label.Text, window.StageBestProgress.Label.Text));
        answerYes(SystemUIMgr.Inst.yesOrNo);
        Assert.False(window.isShown || popup.isWorking || SystemUIMgr.Inst.yesOrNo.isShown);
        scene.stepUntil(() => user.reincarnation.reincarnationCount == 1);
    }

    [Fact]
    public void The_next_life_may_skip_stages()
    {
        var skill = user.hero.skills.find(2001)!;
        user.clearStages(Math.Max(500, skill.unlockCondition.required));
        user.wallet.addSouls(BigInt.parse("1000000000000"));
        while (user.reincarnation.maxJumpStage < 2) Assert.True(skill.levelUp(null));
        var window = popup.popupReincarWin();
        world.step(15);
        Assert.NotNull(window.StageToJumpIcon.Comp.Sprite);
        world.tap(window.StageToJumpButton);
        var choice = popup.SelectLevelWin;
        Assert.Equal(said("ui.reincar", 30001), choice.Title.Text);
        world.step(15);
        world.tap(choice.Prev);
        Assert.Equal(2, user.reincarnation.jumpStage);
        world.tap(choice.Confirm);
        Assert.Equal((1, true, false), (user.reincarnation.jumpStage, window.isShown, choice.isShown));
        Assert.Equal("1", window.StageToJumpValue.Text);
    }

    [Fact]
    public void Buffs_are_started_free_or_for_gems_and_the_window_goes()
    {
        user.clearStages(user.buffs.findBuff(121)!.content.boundRow.unlockStage);
        var window = popup.popupBuffPurchaseWin().buffObj(101);
        world.step(15);
        var first = window.Elements[0];
        Assert.Equal((said("ui.buff", 10101, ("v", LocalDurationFormat.formatHms(TimeUnits.minToMs(10)))), true, false, false), (first.Title.Label.Text, first.ExecuteFree.Active, first.ExecuteShowAds.Active, first.ExecuteUseGem.Active));
        world.tap(first.Execute);
        Assert.Equal((true, false), (user.buffs.findBuff(101)!.isRunning, popup.isWorking));

        var refill = user.buffs.findBuff(Buff.Refill)!;
        popup.popupBuffPurchaseWin().buffObj(121);
        world.step(15);
        var paid = window.Elements[1];
        Assert.True(paid.ExecuteUseGem.Active);
        world.tap(paid.Execute);
        Assert.True(PlayBhv.LiveUI.PopupNotice.Con.NotEnoughGem.isShown);
        world.step(250);
        user.wallet.addGems(100);
        world.tap(paid.Execute);
        Assert.Equal((100, true), (user.wallet.getGems(), window.isShown));
        answerYes(SystemUIMgr.Inst.useGemConfirm);
        Assert.Equal((true, false, false), (user.buffs.findBuff(121)!.isRunning, window.isShown, SystemUIMgr.Inst.useGemConfirm.isShown));
        Assert.True(user.wallet.getGems() < 100);
        Assert.Equal(1000, user.hero.statsView.goldOnHitChance.secondary);

        // Nothing is sold that would change nothing; later there is one way to start it only.
        popup.popupBuffPurchaseWin().buffObj(refill);
        world.step(15);
        world.tap(window.Elements[0].Execute);
        Assert.False(refill.isRunning);
        popup.reset(true);
        Assert.True(user.hero.spells.find(1)!.spendCharges(1));
        popup.popupBuffPurchaseWin().buffObj(refill);
        Assert.Equal((true, false), (window.Elements[0].isShown, window.Elements[1].isShown));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Offline_gold_is_taken_without_an_advert_also_by_waving_it_off(bool withButton)
    {
        world.expectErrors();       // nobody shows adverts
        var server = new TimeServer();
        world.step();
        server.pass(TimeSpan.Zero);
        user.clearStages(10);
        user.startNew();
        world.step();
        server.pass(TimeSpan.Zero);
        UserDataHolder.Inst.pause();
        server.pass(TimeSpan.FromHours(2), answers: false);
        UserDataHolder.Inst.resume();
        world.step();
        server.pass(TimeSpan.Zero);
        world.step();
        var earned = user.stage.stageProgress.offlineGold.pendingOfflineGold;
        Assert.True(earned > 100);

        var window = popup.popupOfflineGold();
        world.step(15);
        Assert.Equal(said("ui.offline_gold", 102, ("v", 2)), window.ShowAdsTitle.Label.Text);
        _ = new RewardAdsCtrl();
        world.tap(window.ShowAds);
        Assert.True(window.isShown && PlayBhv.Current.NoticeCtrl.isWorking);
        var before = user.wallet.getGold();
        world.tap(withButton ? window.Gain.Node : window.Close!);
        Assert.False(window.isShown);
        Assert.True(user.wallet.getGold() - before >= earned);
    }

    [Fact]
    public void Who_comes_back_to_a_gift_finds_the_calendar_open()
    {
        var server = new TimeServer();
        world.step();
        server.pass(TimeSpan.Zero);
        world.World.pause(true);
        server.pass(TimeSpan.FromHours(1));
        world.World.pause(false);
        scene.stepUntil(() => popup.AttendanceCheckWin.isShown, 600);
        Assert.True(popup.AttendanceCheckWin.SelectedObj!.canClaim);
    }

    [Fact]
    public void The_last_gift_of_the_calendar_is_shown_in_the_wardrobe()
    {
        var server = new TimeServer();
        var calendar = user.attendance.active!;
        var window = popup.popupAttendanceCheckWin().select(calendar);
        world.step(15);
        Assert.Equal((true, false, said("ui.attendance_check", 102, ("c", 1), ("m", 28))), (window.Waiting.Active, window.Gain.Node.Active, window.Day.Label.Text));
        world.tap(window.ProgressNext);
        Assert.Equal((said("ui.attendance_check", 10011, ("c", 2), ("m", 2)), true, said("ui.attendance_check", 20011, ("v", 1))), (window.ProgressText.Label.Text, window.Lock.Active, window.LockDesc.Label.Text));
        world.tap(window.ProgressNext);
        world.tap(window.ProgressPrev);
        Assert.Equal(calendar, window.SelectedObj);

        for (var day = 1; day <= 28; day++)
        {
            if (!window.isShown) popup.popupAttendanceCheckWin().select(calendar);
            server.pass(TimeSpan.Zero);
            world.step();
            server.pass(TimeSpan.FromDays(1));
            world.step(15);
            var cells = window.RewardsElements;
            Assert.Equal((day - 1, cells[day - 1].BgHighlightColor), (cells.Count(cell => cell.Complete.Active), cells[day - 1].Bg.Color));
            world.tap(window.Gain);
            Assert.Equal(day, calendar.getProgress());
            server.pass(TimeSpan.Zero);
            // The stamp can be seen for a moment. Then the window closes, whatever the player has turned to.
            world.step(2);
            Assert.True(window.isShown);
            if (day % 2 == 1) world.tap(window.ProgressNext);
            world.step(60);
            Assert.False(window.isShown);
        }
        Assert.True(popup.SkinWin.isShown);
        Assert.Equal(101, popup.SkinWin.SkinPage.FocusedObj?.getKey());

        window = popup.reset(true).popupAttendanceCheckWin().select(calendar);
        Assert.Equal((true, said("ui.attendance_check", 102, ("c", 28), ("m", 28))), (window.Complete.Active, window.Day.Label.Text));
    }
}
