using Assets.G.ui.system;
using Assets.game.core;
using Assets.game.user.buff;
using Assets.Lib.jobs;
using Assets.Lib.time;
using Assets.S.play.manager;
using Tests.Lib.time;
using Tests.S.play.stage;

namespace Tests.S.play.manager;

public sealed class SceneJobTests : IDisposable
{
    readonly PlayedScene play = new(knowsHelp: false);

    static Assets.S.play.ui.Bhv ui => PlayBhv.LiveUI;

    public SceneJobTests() => play.Test.step(3);

    public void Dispose() => play.Dispose();

    [Fact]
    public void Explanations_wait_for_each_other_and_come_once()
    {
        var (help, page) = (PlayBhv.Current.HelpTriggerCtrl, SystemUIMgr.Inst.helpConfirm);
        Assert.True(help.trigger(10001) && help.trigger(90001) && help.trigger(90001));
        Assert.False(help.trigger(1234) || help.trigger(10001));
        var first = page.TitleText.Text;
        page.hide();
        play.Test.step();
        Assert.True(page.isShown && page.TitleText.Text != first);
        page.hide();
        play.Test.step(5);
        Assert.False(page.isShown);
    }

    [Fact]
    public void What_is_met_on_the_stage_is_explained_there_and_the_stage_stands_still()
    {
        var (scene, page, popup) = (PlayBhv.Current, SystemUIMgr.Inst.helpConfirm, ui.Popup);
        popup.popupSkillWin();
        Assert.True(scene.HelpTriggerCtrl.triggerOnStage(70001));
        play.stepUntil(() => PlayBhv.Director!.isInBattleState, 2000);
        play.Test.step(100);
        Assert.False(page.isShown);
        popup.reset(true);
        play.Test.step(100);
        Assert.False(page.isShown);     // a newcomer's first lesson comes first
        PlayedScene.User.tutorial.tutorials[0].advanceTutorial();
        play.Test.step(30);
        Assert.False(page.isShown);     // and what has happened is seen
        play.Test.step(60);
        Assert.Equal((true, 0f), (page.isShown, scene.timeScale.product));
        var time = scene.PlayTimeMs;
        play.Test.step(20);
        Assert.Equal(time, scene.PlayTimeMs);
        page.hide();
        play.Test.step();
        Assert.Equal(1, scene.timeScale.product);
    }

    [Fact]
    public void The_fight_goes_on_when_nobody_is_there_to_read_an_explanation()
    {
        var (scene, page) = (PlayBhv.Current, SystemUIMgr.Inst.helpConfirm);
        scene.HelpTriggerCtrl.trigger(10001);
        play.Test.step(1000);
        Assert.Equal((true, 0f), (page.isShown, scene.timeScale.product));
        play.Test.step(2000);
        Assert.Equal((true, 1f), (page.isShown, scene.timeScale.product));
    }

    [Fact]
    public void Four_buttons_of_the_menu_come_with_the_towns_defence()
    {
        var menu = ui.Bottom.MainMenu;
        bool[] shown() => [menu.Quest.Node.Active, menu.Town.Node.Active, menu.Party.Node.Active, menu.Dungeon.Node.Active];
        Assert.DoesNotContain(true, shown());
        while (PlayedScene.User.stage.townDefense.isLocked) clearNextStage();
        play.Test.step(60);
        Assert.DoesNotContain(false, shown());
    }

    [Fact]
    public void Half_an_hour_without_the_servers_time_ends_play_unless_it_comes_back()
    {
        var (clock, now) = (play.Test.World.Clock, 0L);
        clock.Steady = () => now;
        var block = SystemUIMgr.Inst.errorBlock;
        lose();
        Assert.Contains("120", block.State.Label.Text);
        ServerTimeHub.Inst.setServerTime(1);
        play.Test.step();
        Assert.False(block.isShown);
        lose();
        while (World.Current.Scenes.find<PlayBhv>() != null && SceneParams.quitReason == 0) play.Test.step();
        Assert.Equal(101, SceneParams.quitReason);

        void lose()
        {
            ServerTimeHub.Inst.setServerTime(0);
            play.Test.step(2);
            Assert.False(block.isShown);
            now += TimeUnits.minToTicks(30);
            play.Test.step(2);
            Assert.True(block.isShown);
        }
    }

    [Fact]
    public void The_game_runs_faster_while_the_buff_runs_and_the_player_wants_it()
    {
        var (buff, scale, button) = (PlayedScene.User.buffs.findBuff(Buff.GameSpeed)!, PlayBhv.Current.timeScale, ui.Bottom.GameSpeed);
        Assert.Equal((1f, false), (scale.product, button.isShown));
        PlayedScene.User.helpTips.showTip(20001, display: false);       // people hide on the way
        while (buff.isLocked) clearNextStage();
        PlayedScene.User.wallet.addGems(1000);
        Assert.True(buff.purchase(false, 2012));
        play.stepUntil(() => buff.isRunning, 10);
        Assert.Equal((2f, true, "x2"), (scale.product, button.isShown, button.Text.Label.Text));
        play.Test.tap(button.Node);
        Assert.Equal((1f, "x1"), (scale.product, button.Text.Label.Text));
        play.Test.tap(button.Node);
        PlayedScene.User.tick(1800);
        Assert.False(buff.isRunning);
        Assert.Equal((1f, false), (scale.product, button.isShown));
        var notice = ui.PopupNotice.Con.Msg;
        play.stepUntil(() => notice.isShown && notice.Title.Label.Text == said("ui.notice", 60102, ("v", buff.getName())), 3000);
        play.Test.step(30);
        play.Test.tap(notice.Node);
        Assert.True(ui.Popup.SpellWin is { isShown: true, BuffPage.isShown: true });
    }

    [Fact]
    public void What_unlocks_is_told_one_after_another_and_a_tap_leads_there()
    {
        Assert.False(ui.Bottom.MainMenu.Town.Node.Active);
        while (PlayedScene.User.stage.townDefense.isLocked) clearNextStage();
        var notice = ui.PopupNotice.Con.Unlock;
        play.stepUntil(() => notice.isShown && notice.Title.Label.Text == said("ui.notice", 70105), 3000);
        Assert.True(ui.Bottom.MainMenu.Town.Node.Active);
        play.Test.step(30);
        notice.OnClick();
        Assert.True(ui.Popup.TownWin.isTownDefensePage && ui.Popup.TownWin.isShown && !notice.isShown);
        play.Test.step(2);
        Assert.Null(SingleJob<TownDefenseUnlockNotifier>.instance);
    }

    [Fact]
    public void Each_notice_leads_to_the_page_of_what_it_tells()
    {
        var (popup, notice) = (ui.Popup, ui.PopupNotice.Con.Unlock);
        var pages = new Dictionary<string, Func<bool>>
        {
            ["New spell"] = () => popup.SpellWin is { isShown: true, SpellPage.isShown: true },
            ["New buff"] = () => popup.BuffPurchaseWin.isShown,
            ["New relic"] = () => popup.SkillWin is { isShown: true, RelicPage.isShown: true },
            ["New skill"] = () => popup.SkillWin is { isShown: true, SkillPage.isShown: true },
            ["New dungeon"] = () => popup.DungeonViewWin.isShown,
            ["Reincarnation"] = () => popup.ReincarWin.isShown,
        };
        while (PlayedScene.User.stage.stageProgress.bestStage < 120) clearNextStage();
        while (pages.Count > 0)
        {
            play.stepUntil(isTold, 400);
            notice.OnClick();
            var kind = pages.Keys.FirstOrDefault(notice.Title.Label.Text.StartsWith);
            if (kind != null && pages.Remove(kind, out var isOpen)) Assert.True(isOpen(), kind);
        }

        // Pages of help come up too.
        bool isTold()
        {
            SystemUIMgr.Inst.helpConfirm.hide();
            return notice.isShown;
        }
    }

    [Fact]
    public void A_finished_enchantment_is_told()
    {
        var (server, arrow) = (new TimeServer(), PlayedScene.User.hero.arrows.findArrow(1)!);
        PlayedScene.User.wallet.addSouls(9999);
        Assert.True(PlayedScene.User.hero.arrows.enchanting.startEnchant(arrow.enchants.findById(3)!, null));
        server.pass(TimeSpan.Zero);
        server.pass(TimeSpan.FromHours(2));
        var notice = ui.PopupNotice.Con.ArrowEnchantComplete;
        play.stepUntil(() => notice.isShown, 10);
        Assert.Contains(arrow.info.textRow!.name!, notice.Desc.Label.Text);
    }

    [Fact]
    public void What_the_shop_delivers_is_told_once()
    {
        var (shop, notice) = (PlayedScene.User.shop, ui.PopupNotice.Con.Msg);
        PlayedScene.User.wallet.addGems(300);
        Assert.True(shop.catalogue.findProduct(1101)!.buy() && shop.catalogue.findProduct(1201)!.buy());
        play.stepUntil(() => notice.isShown, 10);
        Assert.Equal(said("ui.notice", 30103), notice.Title.Label.Text);
        Assert.All(shop.deliveryNotices, static slot => Assert.True(slot.isEmpty));
    }

    [Fact]
    public void Gold_that_was_earned_during_a_pause_is_offered()
    {
        PlayedScene.User.wallet.addGold(100);       // for the lesson that notices make room for
        play.Test.step(2);
        while (PlayedScene.User.stage.stageProgress.bestStage < 20) clearNextStage();
        play.Test.step(5);
        var now = play.Test.World.Clock.Steady();
        play.Test.World.pause(true);
        play.Test.World.Clock.Steady = () => now + TimeUnits.hourToTicks(3);
        play.Test.World.pause(false);
        play.stepUntil(() => ui.Popup.OfflineGoldWin.isShown, 2000);
        var before = PlayedScene.User.wallet.getGold();
        play.Test.step(30);
        play.Test.tap(ui.Popup.OfflineGoldWin.Gain.Node);
        play.Test.step(3);
        Assert.True(PlayedScene.User.wallet.getGold() > before && !ui.Popup.OfflineGoldWin.isShown);
        Assert.Null(SingleJob<OfflineGoldCtrl>.instance);
    }

    static void clearNextStage() => PlayedScene.User.stage.stageProgress.clearStage(PlayedScene.User.stage.stageProgress.bestStage + 1);
}
