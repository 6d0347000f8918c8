using Assets.G.ui.system;
using Assets.game.bridge;
using Assets.game.core;
using Assets.Lib.gui;
using Assets.Lib.jobs;
using Assets.Lib.sound;
using Assets.S.play.manager;
using Assets.S.play.ui.popup;
using Assets.S.play.ui.popup.window;
using Tests.S.play.stage;

namespace Tests.S.play.ui;

/// <summary>The play screen's interface in the real scene, used as the player does.</summary>
public sealed class PlayUiTests : IDisposable
{
    readonly PlayedScene play = new();

    TestWorld world => play.Test;

    static PlayUi ui => PlayBhv.LiveUI;

    static CtrlBhv popup => ui.Popup;

    public PlayUiTests() => Animator.Missing = [];

    /// <summary>Every motion that was asked for exists.</summary>
    public void Dispose()
    {
        var missing = Animator.Missing!;
        play.Dispose();
        Assert.Empty(missing);
    }

    [Fact]
    public void Each_button_of_the_menu_opens_its_window_and_the_seal_closes_it()
    {
        var menu = ui.Bottom.MainMenu;
        SingleJob<MainMenuGateCtrl>.finish(forget: true);       // nothing hides a button again
        (Button Button, PlayWindow Window)[] all =
        [
            (menu.Bow, popup.BowWin), (menu.Arrows, popup.ArrowWin), (menu.Spell, popup.SpellWin), (menu.Skill, popup.SkillWin), (menu.Skin, popup.SkinWin),
            (menu.Shop, popup.ShopWin), (menu.Quest, popup.QuestWin), (menu.Town, popup.TownWin), (menu.Party, popup.PartyWin), (menu.Dungeon, popup.DungeonListWin),
            (ui.Bottom.Reincar.Execute, popup.ReincarWin),
        ];
        foreach (var (button, window) in all)
        {
            button.Node.Active = true;
            world.tap(button);
            Assert.True(window.isShown && popup.StatusBar.isShown && popup.isWorking, $"{window} didn't open");
            Assert.Equal((2000, 2100, 2200), (popup.Blackout.Depth, popup.StatusBar.Depth, window.Depth));
            world.step(20);
            Assert.True(SoundManager.Inst.crowdLevel < 1, "The fight behind it is as loud as before.");
            world.tap(window.Close!);
            Assert.False(window.isShown || popup.StatusBar.isShown || popup.isWorking, $"{window} didn't close");
        }
        world.tap(menu.Settings);
        Assert.Equal(1, SoundManager.Inst.crowdLevel);
        Assert.True(SystemUIMgr.Inst.getDialog<UiBhv>(SystemUIKind.system_settings)!.isShown);
    }

    [Fact]
    public void A_window_on_a_layer_of_its_own_goes_back_to_the_one_below()
    {
        popup.popupSkillWin();
        var buff = popup.popupBuffPurchaseWin();
        Assert.Equal((2300, 2400, 2500), (popup.Blackout.Depth, popup.StatusBar.Depth, buff.Depth));
        var heard = 0;
        buff.onClose(() => heard++);
        buff.close();
        buff.close();
        Assert.True(popup.SkillWin.isShown && popup.StatusBar.isShown && !buff.isShown);
        Assert.Equal((2000, 2300, 1), (popup.Blackout.Depth, popup.CurrentDepth, heard));
    }

    [Fact]
    public void The_counters_lead_into_the_shop_also_over_another_window()
    {
        world.tap(ui.Top.StatusBar.Gem);
        Assert.True(popup.ShopWin.isShown);
        popup.reset(true).popupSkillWin();
        world.tap(popup.StatusBar.Gold);
        Assert.True(popup.ShopWin.isShown && popup.StatusBar.isShown && !popup.SkillWin.isShown);
        popup.reset(true);
        world.tap(ui.Top.StatusBar.Bow);
        Assert.True(popup.StatusWin.isShown);
    }

    [Fact]
    public void A_dialog_that_is_first_asked_for_over_the_map_outlives_it()
    {
        PlayBhv.Current.setActiveMinimap(true);
        SystemUIMgr.Inst.saveAndQuit.show();
        PlayBhv.Current.setActiveMinimap(false);
        Assert.True(SystemUIMgr.Inst.saveAndQuit.Node.ActiveInHierarchy);
    }

    [Fact]
    public void The_spell_order_window_lives_only_while_it_is_open()
    {
        var window = popup.popupSpellOrderWin();
        Assert.Same(window, popup.popupSpellOrderWin());
        world.step();
        Assert.True(window.isShown);
        popup.reset(true);
        world.step();
        Assert.True(window.Node.IsDestroyed);
        Assert.NotSame(window, popup.popupSpellOrderWin());
    }

    [Fact]
    public void Notices_lie_over_the_open_windows_and_go_by_themselves()
    {
        world.step(2);
        var notice = PlayBhv.Current.NoticeCtrl;
        Assert.True(notice.isReady && !notice.isWorking && !ui.PopupNotice.isShown);
        popup.popupSkillWin();
        Assert.True(notice.showResult(10001));
        Assert.Equal(2299, ((Panel)ui.PopupNotice.Node).Depth);
        Assert.Equal(said("ui.notice", 15), ui.PopupNotice.Con.Msg.Title.Label.Text);
        world.step(150);

        // The next one takes its place and stays for its own time.
        notice.showNotEnoughGold();
        Assert.False(ui.PopupNotice.Con.Msg.isShown);
        world.step(195);
        Assert.True(notice.isWorking);
        world.step(30);
        Assert.False(notice.isWorking || ui.PopupNotice.isShown);

        var (con, shop) = (ui.PopupNotice.Con, popup.ShopWin);
        foreach (var (show, add, page) in new (Action, Button, UiBhv)[]
        {
            (notice.showNotEnoughGold, con.NotEnoughGold.AddGold, shop.GoldPage), (notice.showNotEnoughGem, con.NotEnoughGem.AddGem, shop.GemPage),
            (notice.showNotEnoughSoul, con.NotEnoughSoul.AddSoul, shop.SoulPage),
        })
        {
            show();
            world.step(20);
            world.tap(add);
            Assert.True(shop.isShown && page.isShown && !popup.SkillWin.isShown && !notice.isWorking);
        }
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, false)]
    [InlineData(104, true)]
    [InlineData(20002, true)]
    [InlineData(99, false)]
    public void Answers_are_explained_when_there_is_something_to_explain(int code, bool isShown)
    {
        play.Test.expectErrors();       // a failure is one
        Assert.Equal((isShown, isShown), (PlayBhv.Current.NoticeCtrl.showResult(code), PlayBhv.Current.NoticeCtrl.isWorking));
    }

    [Theory]
    [InlineData(NoticePosition.bottom_left, -392, -135)]
    [InlineData(NoticePosition.top_center, 0, 100)]
    [InlineData(NoticePosition.top_right, 392, 100)]
    [InlineData((NoticePosition)9, 0, 0)]
    public void Notices_stand_where_the_player_wants_them(NoticePosition position, float x, float y)
    {
        var area = ui.PopupNotice;
        PlayBhv.Current.NoticeCtrl.showMsg(1);
        GameOptions.Inst.noticePosition = position;
        Assert.Equal((x, y), (area.Layout.X, area.Layout.Y));
    }

    [Fact]
    public void Notices_hide_neither_the_archer_nor_what_a_window_shows()
    {
        var (notice, place) = (PlayBhv.Current.NoticeCtrl, ui.PopupNotice.Node);
        notice.playUnlock();
        world.step();
        Assert.True(place.Y > 0);
        popup.popupSkillWin();
        world.step(2);
        assertLow(ui.PopupNotice.Con.Unlock);
        notice.noticeCon().showArrowEnchantComplete(3, "", "", "");
        world.step(2);
        assertLow(ui.PopupNotice.Con.ArrowEnchantComplete);

        // Below a window's buttons.
        void assertLow(Assets.S.play.ui.common.notice.ItemBhv shown) => Assert.InRange(Camera.CanvasSize.Y / 2 + place.Y + ui.PopupNotice.Layout.Y + shown.Face.Height, 0, 34);
    }

    [Fact]
    public void Gains_in_quick_succession_are_one_number_and_none_is_made_up_for_later()
    {
        var gain = ui.Top.StatusBar.GainGold;
        gain.play(10);
        gain.play(20);
        world.step(2);
        gain.play(30);
        world.step();
        Assert.Equal("+60", gain.Value.Label.Text);
        world.step(15);
        gain.play(5);
        Assert.Equal("+5", gain.Value.Label.Text);
        world.step(70);
        Assert.False(gain.Node.Active);
        popup.StatusBar.GainGold.play(7);
        Assert.False(popup.StatusBar.GainGold.Node.Active);

        var attack = ui.Top.StatusBar.BowApUp;
        attack.play(1500);
        attack.play(2250);
        Assert.Equal("+3.75", attack.Value.Label.Text);
        world.step();
        attack.play(100_000);
        Assert.Equal("+100", attack.Value.Label.Text);
    }

    [Fact]
    public void The_board_counts_the_wave_and_names_the_boss()
    {
        var board = ui.Top.NormalStage.ProgressMode;
        board.progIdx(147).waveCount(1, 3).updateUI();
        Assert.Equal((said("ui.play", 1, ("v", 147)), "1 / 3", 0.333f), (board.Title.Label.Text, board.Wave.Label.Text, board.ProgressBar.Fill));
        board.waveCount(10, 10);
        Assert.Equal((true, false, 1f), (board.Boss.Active, board.Wave.Node.Active, board.ProgressBar.Fill));
        board.waveCount(0, 0);
        Assert.Equal((false, false, 0f), (board.Boss.Active, board.Wave.Node.Active, board.ProgressBar.Fill));
        world.tap(board.FarmingMode);
        Assert.True(popup.SelectLevelWin.isShown);
    }

    [Fact]
    public void A_dungeons_board_forgets_its_way_out_when_it_is_hidden()
    {
        var board = ui.Top.DungeonStage;
        var left = 0;
        world.step(2);      // the first mode begins and clears the screen
        ui.Top.NormalStage.hide();
        board.show();
        board.basementFloorIdx(14).waveCount(7, 10).iteration(2, 5).onExitClicked(() => left++);
        Assert.Equal((said("ui.dungeon", 30001, ("v", 14)), "7 / 10", said("ui.play", 201, ("c", 2), ("m", 5))), (board.Title.Text, board.Desc.Text, board.Iteration.Label.Text));
        world.tap(board.Exit);
        Assert.Equal(1, left);
        board.reshow();
        Assert.Equal(("", false), (board.Title.Text, board.Iteration.Node.ActiveInHierarchy));
        world.pauseBetweenTaps();
        world.tap(board.Exit);
        Assert.Equal(1, left);
        Assert.True(SystemUIMgr.Inst.yesOrNo.isShown);
        // The run ends before the player has answered.
        board.hide();
        world.step();
        Assert.False(SystemUIMgr.Inst.yesOrNo.isShown);
    }

    [Fact]
    public void An_important_notice_stays_until_it_is_closed()
    {
        var bar = ui.Bottom.ImportantNotice;
        bar.textNotice(1001).showNotice().updateUI();
        Assert.Equal((true, 1001, said("ui.notice", 1001)), (bar.isNoticeShowing, bar.NoticeID, bar.Text.Label.Text));
        world.step(400);
        world.tap(bar.Close);
        Assert.Equal((false, 1001), (bar.isNoticeShowing, bar.NoticeID));
        Assert.Equal(0, bar.text("Free words").NoticeID);
    }

    [Fact]
    public void The_cloud_button_signs_in_and_saves_once()
    {
        var menu = ui.Bottom.MainMenu;
        _ = new BridgeRegistry(null);
        world.tap(menu.CloudSave);
        Assert.Equal(said("ui.notice", 2), ui.PopupNotice.Con.Msg.Title.Label.Text);

        var platform = new Platform { Holds = true };
        _ = new BridgeRegistry(platform);
        PlayedScene.User.startNew();
        PlayedScene.User.unlockSave();
        ui.Bottom.ImportantNotice.textNotice(1001).showNotice();            // that the last save is long ago
        world.tap(menu.CloudSave);
        platform.release();
        world.step(2);
        Assert.True(menu.CloudSaving.Active);
        world.tap(menu.CloudSave);
        platform.release();
        world.step(2);
        Assert.NotNull(platform.Saved);
        Assert.False(menu.CloudSaving.Active || ui.Bottom.ImportantNotice.isNoticeShowing);
    }

    [Fact]
    public void The_play_screen_takes_no_memory_from_frame_to_frame()
    {
        world.step(300);
        Assert.Equal(0, Memory.takenBy(10, () => world.World.frame(0.015f)));
    }
}
