using Assets.game.stage;
using Assets.game.user;
using Assets.G.ui.system;
using Assets.Lib.gui;
using Assets.S.play.stage.modes;
using Assets.S.play.ui.popup;
using Tests.S.play.stage;

namespace Tests.S.play.ui;

public sealed class DungeonWindowTests : IDisposable
{
    readonly PlayedScene scene = new();

    public void Dispose() => scene.Dispose();

    TestWorld world => scene.Test;

    static GameUserData user => PlayedScene.User;

    static CtrlBhv popup => PlayBhv.LiveUI.Popup;

    static Director director => PlayedScene.Stage.Director;

    /// <summary>All dungeons but the last are open.</summary>
    static void openTower() => user.clearStages(70);

    [Fact]
    public void The_way_in_asks_for_companions_floor_runs_and_gems()
    {
        openTower();
        user.wallet.addGems(100);
        Assert.True(user.companions.getCompanions()[0].hire(null));
        var dungeon = user.stage.dungeonList.dungeonById(StagedDungeonSection.Id)!;
        dungeon.onLevelCleared(7);
        var list = popup.popupDungeonListWin();
        world.step(15);
        Assert.Equal([true, false, true], list.List.Elements.Select(row => row.StateReadyToEnter.Active));
        Assert.True(list.List.Elements[1].StateLocked.Active);
        world.tap(list.List.Elements[2].Node);
        var view = popup.DungeonViewWin;
        Assert.Equal((dungeon, said("ui.dungeon", 20202, ("v", dungeon.entryComponent.getFreeTickets())), "7"), (view.DungeonObj, view.WayIn.FullExecuteLimitedTitle.Label.Text, view.RecordBestProgress.Label.Text));
        world.step(15);
        world.tap(view.WayIn.FullExecuteLimitedButton);

        Assert.True(popup.CompanionSelectWin.isShown);
        world.step(15);
        world.tap(popup.CompanionSelectWin.List.Elements[0].SelectButton);
        world.tap(popup.CompanionSelectWin.ConfirmButton);
        yes(SystemUIMgr.Inst.yesOrNo);                              // there is room for more

        var floor = popup.SelectLevelWin;
        Assert.Equal("1 / 8", floor.Level.Label.Text);
        world.step(15);
        world.tap(floor.Multiply);
        world.tap(floor.Next);
        world.tap(floor.Confirm);
        world.step();

        var count = popup.DungeonRepeatCountWin;
        Assert.Equal((50, 8), (count.MaxCount, dungeon.levelComponent.getSelectedFloor()));
        Assert.True(count.CostFree.Active);
        world.step(15);
        world.tap(count.Multiply);
        world.tap(count.Next);
        Assert.Equal((said("ui.dungeon", 40101, ("c", 6), ("m", 50)), "15"), (count.Count.Label.Text, count.CostGemValue.Text));
        world.tap(count.Confirm);
        Assert.True(PlayBhv.LiveUI.PopupNotice.Con.NotEnoughGem.isShown && count.isShown);
        user.wallet.addGems(100);
        world.step(250);
        world.tap(count.Confirm);
        yes(SystemUIMgr.Inst.useGemConfirm);
        world.step();
        Assert.False(popup.isWorking);
        scene.stepUntil(() => director.current!.id == StagedDungeonSection.Id, 500);
        var mode = director.findDungeonMode(StagedDungeonSection.Id)!;
        Assert.Equal((6, 8, 100), (mode.entry.repeatCount, mode.currentFloor, user.wallet.getGems()));
        Assert.Equal([user.companions.getCompanions()[0].getKindId()], mode.entry.companionIds!);

        void yes(Assets.G.ui.system.yes_or_no.Bhv dialog)
        {
            world.step(40);
            world.tap(dialog.Yes);
            world.step();
        }
    }

    [Fact]
    public void Closing_a_question_leads_back_and_the_way_in_begins_anew()
    {
        openTower();
        var view = popup.popupDungeonViewWin().dungeonObj(user.stage.dungeonList.dungeonById(StagedDungeonSection.Id));
        view.updateUI();
        world.step(15);
        for (var i = 0; i < 2; i++)
        {
            world.tap(view.WayIn.FullExecuteLimitedButton);
            Assert.True(popup.CompanionSelectWin.isShown);
            world.step(15);
            world.tap(popup.CompanionSelectWin.Close!);
            world.step(3);
            Assert.True(view.isShown && !popup.SelectLevelWin.isShown && !popup.CompanionSelectWin.isShown);
        }
    }

    [Fact]
    public void The_window_says_how_the_next_entry_is_paid()
    {
        openTower();
        user.wallet.addGems(100);
        var dungeon = user.stage.dungeonList.dungeonById(RouletteDungeonSection.Id)!;
        popup.popupDungeonListWin();
        var row = popup.DungeonListWin.List.Elements[0];
        var view = popup.popupDungeonViewWin().dungeonObj(dungeon);
        var wayIn = view.WayIn;
        Button[] panels = [wayIn.FullExecuteLimitedButton, wayIn.ExecuteLimitedCostButton, wayIn.ExecuteLimitedCostButton, wayIn.ExecuteLimitedDisabledButton];
        foreach (var panel in panels)
        {
            world.step(2);
            Assert.Equal([panel], wayIn.Buttons.Where(button => button.Node.Active));
            dungeon.entryComponent.enter(null);
        }
        Assert.Equal(80, user.wallet.getGems());
        Assert.True(view.RemainTimePending.Active || view.RemainTimeFreeAdm.Node.Active);
        Assert.Equal((true, false), (row.StatePending.Active || row.StateRemainTime.Active, row.StateCostGem.Active));

        view.dungeonObj(user.stage.dungeonList.dungeonById(BasementDungeonSection.Id)).updateUI();
        Assert.DoesNotContain(wayIn.Buttons, button => button.Node.Active);
        Assert.Equal((true, said("ui.dungeon", 201, ("v", view.DungeonObj!.unlockCondition.required))), (wayIn.BattleLocked.Active, wayIn.BattleLockedText.Label.Text));
    }
}
