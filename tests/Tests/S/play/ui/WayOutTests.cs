using Assets.G.ui.system;
using Tests.S.play.stage;

namespace Tests.S.play.ui;

/// <summary>How dialogs and windows are left without their buttons.</summary>
public sealed class WayOutTests : IDisposable
{
    static readonly Vector2 beside = new(-395, -235);

    readonly PlayedScene play = new();

    TestWorld world => play.Test;

    public void Dispose() => play.Dispose();

    [Fact]
    public void A_tap_on_the_dark_closes_the_topmost_dialog_with_a_seal_and_only_that_one()
    {
        var popup = PlayBhv.LiveUI.Popup;
        var window = popup.popupReincarWin();
        SystemUIMgr.Inst.helpConfirm.hide();
        var settings = SystemUIMgr.Inst.settings;
        settings.show();
        tapBeside();
        Assert.Equal((false, true), (settings.isShown, window.isShown));
        tapBeside();
        Assert.False(window.isShown || popup.isWorking);

        var question = SystemUIMgr.Inst.yesOrNo;
        question.show();
        tapBeside();
        Assert.True(question.isShown);
    }

    [Fact]
    public void Escape_opens_the_way_out_over_everything_and_closes_it_again()
    {
        SystemUIMgr.Inst.saveAndQuit.hide();
        var question = SystemUIMgr.Inst.yesOrNo;
        question.show();
        var leaving = SystemUIMgr.Inst.saveAndQuit;
        escape();
        Assert.True(leaving.isShown && ((Panel)leaving.Node).Depth > ((Panel)question.Node).Depth);
        escape();
        Assert.Equal((false, true), (leaving.isShown, question.isShown));
    }

    [Fact]
    public void No_two_dialogs_lie_between_each_other()
    {
        var kinds = Enum.GetValues<SystemUIKind>().Where(kind => kind != SystemUIKind.none);
        Assert.Distinct(kinds.Select(kind => SystemUIMgr.Inst.getDialog<UiBhv>(kind)!.Node.findAbove<Panel>()!.Depth));
    }

    void tapBeside()
    {
        world.step(30);
        world.tapAt(beside);
    }

    void escape()
    {
        world.World.Input.press(Key.Escape);
        world.step();
    }
}
