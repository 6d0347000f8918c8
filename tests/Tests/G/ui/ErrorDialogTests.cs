using Assets.G;
using Assets.G.ui.system;
using Assets.G.ui.system.error_block;
using Assets.game.core;

namespace Tests.G.ui;

public class ErrorDialogTests : IDisposable
{
    readonly TestWorld world = new();

    public void Dispose() => world.Dispose();

    [Fact]
    public void Failures_wait_for_a_screen_and_stay_until_they_are_read()
    {
        new TestTables().load();
        _ = GameGlobal.Inst;
        ErrorBox.reportFail("disk full");
        world.load(new Node());
        world.load(new Canvas());
        world.step(20);
        world.load(new Canvas());       // the next scene comes before the player could read it
        world.step(20);
        var box = SystemUIMgr.Inst.errorMsgBox;
        Assert.Equal((true, "disk full"), (box.isShown, box.Message.Label.Text));
        world.tap(box.Confirm.Node);
        world.step();
        Assert.False(box.isShown);
        ErrorBox.reportFail("disk full");
        world.step();
        Assert.Equal((true, "disk full"), (box.isShown, box.Message.Label.Text));
    }

    [Fact]
    public void The_block_counts_for_its_own_reason_only()
    {
        new TestTables()
            .addText("u020", """
                id    | en
                101   | Pause
                102   | {v} s
                10001 | The clock is silent.
                20001 | The game is damaged.
                """)
            .load();
        world.load(new Canvas());
        var block = SystemUIMgr.Inst.errorBlock;
        block.formalType(ErrorBlockType.lost_server_connection).updateLostServerConnection(120);
        block.show();
        block.updateInvalidUser(3);
        Assert.Equal(("Pause", "The clock is silent.", "120 s"), (block.Title.Label.Text, block.Message.Label.Text, block.State.Label.Text));
        block.updateLostServerConnection(0);
        Assert.Equal("0 s", block.State.Label.Text);

        block.reset();
        block.updateLostServerConnection(5);
        Assert.Equal("", block.State.Label.Text);
        block.formalType(ErrorBlockType.invalid_user).updateInvalidUser(9);
        Assert.Equal(("The game is damaged.", "9 s"), (block.Message.Label.Text, block.State.Label.Text));
    }

    [Fact]
    public void An_alert_is_red_unless_it_says_otherwise_and_Return_closes_it()
    {
        world.load(new Canvas());
        var alert = SystemUIMgr.Inst.alert;
        alert.typeWarning().message("Careful.");
        alert.show();
        Assert.Equal(1, alert.TitleBg.Color.R);
        Assert.True(alert.TitleBg.Color.G > 0.9f);
        world.World.Input.press(Key.Return);
        world.step();
        Assert.False(alert.isShown);
        Assert.Equal(0, alert.TitleBg.Color.G);
    }
}
