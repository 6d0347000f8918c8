using Assets.game.user;
using Assets.game.user.companion;
using Assets.G.ui.system;
using Assets.S.play.ui.popup;
using Assets.S.play.ui.popup.window;
using Tests.S.play.stage;
using CompanionSelectWin = Assets.S.play.ui.popup.companion_select_win.Bhv;

namespace Tests.S.play.ui;

/// <summary>Windows of the party and of quests that lead to others, opened in the real scene.</summary>
public sealed class PartyWinTests : IDisposable
{
    readonly PlayedScene play = new();
    int[]? answer;

    static CtrlBhv popup => PlayBhv.LiveUI.Popup;

    static IReadOnlyList<Companion> companions => UserDataHolder.user.companions.getCompanions();

    static bool isNoticeShown => PlayBhv.Current.NoticeCtrl.isWorking;

    TestWorld world => play.Test;

    public void Dispose() => play.Dispose();

    [Fact]
    public void A_card_opens_its_companion_above_the_party()
    {
        var party = popup.popupPartyWin();
        world.step(20);
        world.tap(party.CompanionPage.Elements[2].Node);
        var view = popup.CompanionViewWin;
        Assert.True(party.isShown && view.isShown);
        Assert.Same(companions[2], view.CompanionObj);
        world.step(20);
        world.tap(view.Close!);
        Assert.True(party.isShown && !view.isShown);
        world.step(20);
        world.tap(party.Close!);
        Assert.False(popup.isWorking);
    }

    [Fact]
    public void The_answer_follows_the_order_of_the_choice()
    {
        var window = ask(hired: 3).selectingMinCount(2).selectingMaxCount(3).popupConfirmWhenNotFilled(true);
        choose(window, 0);
        world.tap(window.ConfirmButton.Node);
        Assert.True(isNoticeShown && answer == null);

        choose(window, 1);
        world.tap(window.List.Elements[0].DeselectButton.Node);
        world.pauseBetweenTaps();
        choose(window, 0);
        Assert.Equal(said("ui.companion", 2020001, ("c", 2), ("m", 3)), window.Entries.Progress.Label.Text);
        Assert.Equal([false, false, false, true], window.Entries.Elements.Select(place => place.Locked.Active));
        world.tap(window.ConfirmButton.Node);
        Assert.Null(answer);
        world.step(50);
        world.tap(SystemUIMgr.Inst.yesOrNo.Yes.Node);
        Assert.Equal([201, 101], answer!);
        Assert.False(window.isShown);

        popup.popupCompanionSelectWin();
        Assert.Equal((0, 0), (window.Selectings.Count, window.SelectingMaxCount));
        Assert.True(window.NoSelectable.Active);
    }

    [Fact]
    public void One_companion_is_chosen_with_one_tap()
    {
        var closed = 0;
        var window = ask(hired: 2).modeOnlyOne().selectingMaxCount(1).onClose(() => closed++);
        world.step();
        Assert.False(window.Confirm.Active || window.List.Elements[2].SelectButton.Node.ActiveInHierarchy);
        choose(window, 1);
        Assert.Equal([201], answer!);
        Assert.Equal((false, 1), (window.isShown, closed));
    }

    [Fact]
    public void No_more_are_chosen_than_there_are_places()
    {
        var window = ask(hired: 2).selectingMaxCount(1);
        choose(window, 0);
        choose(window, 1);
        Assert.Equal([companions[0]], window.Selectings);
        Assert.True(isNoticeShown);
    }

    [Fact]
    public void The_gifts_for_coming_back_are_reached_from_the_quests()
    {
        var quests = popup.popupQuestWin();
        world.step(20);
        world.tap(quests.AttendanceCheck.Node);
        Assert.True(popup.AttendanceCheckWin.isShown && !quests.isShown);
        Assert.Same(UserDataHolder.user.attendance.active, popup.AttendanceCheckWin.SelectedObj);
    }

    CompanionSelectWin ask(int hired)
    {
        var user = UserDataHolder.user;
        user.clearStages(companions.Take(hired).Max(companion => companion.unlockCondition.required));
        user.wallet.addGems(10_000);
        foreach (var companion in companions.Take(hired)) Assert.True(companion.hire(null));
        var window = popup.popupCompanionSelectWin().onConfirm(ids => answer = ids);
        world.step(20);
        return window;
    }

    void choose(CompanionSelectWin window, int index)
    {
        world.step();
        world.tap(window.List.Elements[index].SelectButton.Node);
    }
}
