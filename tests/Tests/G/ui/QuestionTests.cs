/*
 * Drives the system dialogs that SystemUIMgr hands out, in a TestWorld that each test makes for
 * itself. A dialog is set up by chained calls ending in show(), then answered by taps on its
 * buttons. The handlers write to a list, so the asserts check both what was called and in which
 * order. Hiding ends a dialog's setup, so each show() needs its own.
 */
using Assets.G.ui.system;
using Assets.G.ui.system.yes_or_no;

namespace Tests.G.ui;

public class QuestionTests
{
    static SystemUIMgr open(TestWorld world)
    {
        world.load(new Canvas());
        return SystemUIMgr.Inst;
    }

    [Fact]
    public void Answers_count_after_the_safe_time_and_hide_as_told()
    {
        using var world = new TestWorld();
        var (heard, matters) = (new List<string>(), true);
        var dialog = open(world).yesOrNo;
        // Leaves the safe time and the hide options at their defaults: an early tap is ignored,
        // yes keeps the dialog open and no hides it.
        ask();
        world.tap(dialog.Yes);
        Assert.Empty(heard);
        world.step(35);
        world.tap(dialog.Yes);
        Assert.Equal(["both True", "yes", "dialog True"], heard);
        Assert.True(dialog.isShown);

        heard.Clear();
        world.tap(dialog.No);
        Assert.Equal(["both False"], heard);
        Assert.False(dialog.isShown);

        // Hidden, it has forgotten its caller.
        heard.Clear();
        // The earlier onlyWhile condition would now give false, so a dialog that stays open shows
        // that it was dropped along with the handlers.
        matters = false;
        dialog.safeTime(0).hideOnNo(false).hideOnYes(true).show();
        world.tap(dialog.No);
        Assert.True(dialog.isShown);
        world.tap(dialog.Yes);
        Assert.False(dialog.isShown);
        Assert.Empty(heard);

        void ask() => dialog.title("Really?").onYesOrNo(yes => heard.Add($"both {yes}")).onYes(() => heard.Add("yes"))
            .onYes(d => heard.Add($"dialog {d == dialog}")).onlyWhile(() => matters).show();
    }

    [Fact]
    public void Later_is_neither_yes_nor_no()
    {
        using var world = new TestWorld();
        var heard = new List<string>();
        var dialog = open(world).yesOrLaterOrNo;
        dialog.safeTime(0).onYesOrNo(yes => heard.Add($"{yes}")).onLater(() => heard.Add("later")).hideOnLater(true).show();
        world.tap(dialog.Later);
        Assert.Equal(["later"], heard);
        Assert.False(dialog.isShown);
    }

    [Fact]
    public void Gems_are_grouped()
    {
        using var world = new TestWorld();
        var dialog = open(world).useGemConfirm;
        // No step is needed: gem() writes the grouped text at once, and hide() sets it back to 0.
        dialog.gem(12500).show();
        Assert.Equal("12,500", dialog.GemValue.Text);
        dialog.hide();
        Assert.Equal("0", dialog.GemValue.Text);
    }

    [Fact]
    public void Each_dialog_exists_once_a_scene()
    {
        using var world = new TestWorld();
        var dialogs = open(world);
        Assert.True(dialogs.preload(SystemUIKind.system_yes_or_no));
        // The return value tells whether this call made the dialog, so a repeat gives false.
        Assert.False(dialogs.preload(SystemUIKind.system_yes_or_no));
        var first = dialogs.yesOrNo;
        Assert.False(first.isShown);
        Assert.Same(first, dialogs.showWith<Bhv>(SystemUIKind.system_yes_or_no, () => { }, () => { }));
        // The kind decides which dialog is looked up; asking for it as another type gives null.
        Assert.Null(dialogs.showWith<Assets.G.ui.system.use_gem_confirm.Bhv>(SystemUIKind.system_yes_or_no, () => { }, () => { }));

        var neverShown = dialogs.confirm;

        // The manager outlives the scene but its dialogs don't, whether they had been shown or
        // not.
        world.load(new Canvas());
        Assert.NotSame(first, dialogs.yesOrNo);
        Assert.NotSame(neverShown, dialogs.confirm);
        Assert.Throws<InvalidOperationException>(() => dialogs.preload(SystemUIKind.none));
    }
}
