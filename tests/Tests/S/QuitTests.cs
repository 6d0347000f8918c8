using Assets.data.bridge;
using Assets.G.ui.system;
using Assets.game.bridge;
using Assets.game.core;
using Assets.game.user;
using Assets.Lib.file;
using Assets.S.quit;
using Tests.data.user;

namespace Tests.S;

public class QuitTests
{
    static Assets.S.quit.ui.Bhv ui => Bhv.UIBhv;

    [Fact]
    public void Leaving_play_saves_and_the_next_start_goes_on_from_there()
    {
        using var game = play();
        UserDataHolder.user.wallet.addGems(12);
        leave(game, dialog => dialog.Local);
        game.until(() => game.World.IsEnding);
        var saved = StorageFiles.readAllBytes("ud.ccd");

        using var next = new FlowWorld();
        StorageFiles.writeAllBytes(saved, "ud.ccd");
        next.start("load_user");
        next.until(() => next.Scene == "play");
        Assert.Equal(12, UserDataHolder.user.wallet.getGems());
        Assert.True(UserDataHolder.user.requestSave(SaveReason.Paused));
    }

    [Fact]
    public void A_local_save_that_fails_can_be_tried_again_or_left()
    {
        using var game = play();
        StorageFiles.store = new FullDisk("sving.tmp");
        game.Test.expectErrors();
        leave(game, dialog => dialog.Local);
        game.until(() => ui.Failed.isShown);
        Assert.StartsWith("LOCAL", ui.Failed.Code.Label.Text);

        game.tap(ui.Failed.Retry);
        game.until(() => ui.Failed.isShown);
        game.tap(ui.Failed.JustQuit);
        game.until(() => game.World.IsEnding);
    }

    [Fact]
    public void A_cloud_save_that_fails_is_tried_again_without_another_local_one()
    {
        var platform = new Platform { Status = SavedGameStatus.timeout_error };
        using var game = play(platform);
        leave(game, dialog => dialog.Cloud);
        game.until(() => ui.Failed.isShown);
        Assert.Equal(("cloud save failed", "CLOUD 13"), (ui.Failed.Message.Text, ui.Failed.Code.Label.Text));
        var saves = UserDataHolder.user.localSaveQuery.successCount;

        platform.Status = SavedGameStatus.success;
        game.tap(ui.Failed.Retry);
        game.until(() => game.World.IsEnding);
        Assert.NotNull(platform.Saved);
        Assert.Equal(saves, UserDataHolder.user.localSaveQuery.successCount);
    }

    [Fact]
    public void Without_a_platform_the_cloud_save_ends_at_the_sign_in()
    {
        using var game = play();
        leave(game, dialog => dialog.Cloud);
        game.until(() => ui.Failed.isShown);
        Assert.Equal("AUTH 0", ui.Failed.Code.Label.Text);
    }

    /// <summary>A request of the main menu may still run when the player quits.</summary>
    [Theory]
    [InlineData(QuitMode.local)]
    [InlineData(QuitMode.cloud)]
    public void A_request_that_never_ends_can_be_cancelled(int mode)
    {
        var platform = new Platform();
        using var game = play(platform);
        BridgeRegistry.Inst.authBridge!.signIn(null);
        platform.Holds = true;
        UserDataHolder.user.saveCloud(BridgeRegistry.Inst.cloudBridge, null);
        leave(game, dialog => mode == QuitMode.local ? dialog.Local : dialog.Cloud);
        game.until(() => ui.Processing.Cancel.Node.ActiveInHierarchy, 13);
        Assert.Equal("11 s", ui.Processing.State.Label.Text);
        game.tap(ui.Processing.Cancel);
        game.until(() => ui.Failed.isShown);
    }

    [Fact]
    public void Closing_the_window_saves_play_and_a_second_time_ends_at_once()
    {
        using var game = play();
        game.World.close();
        game.until(() => game.Scene == "quit");
        Assert.False(game.World.IsEnding);
        // The machine may go off before the screens are through; what they add is saved again.
        Assert.True(StorageFiles.exists(Assets.data.user.SaveFiles.Local));
        StorageFiles.deleteFile(Assets.data.user.SaveFiles.Local);
        game.World.close();
        Assert.True(game.World.IsEnding);
        Assert.True(StorageFiles.exists(Assets.data.user.SaveFiles.Local));
    }

    /// <summary>The player logs out or presses Ctrl+C.</summary>
    [Fact]
    public void When_the_system_ends_the_program_play_is_saved_at_once()
    {
        using var game = play();
        game.World.terminate();
        Assert.True(game.World.IsEnding);
        Assert.True(StorageFiles.exists(Assets.data.user.SaveFiles.Local));
    }

    static FlowWorld play(Platform? platform = null)
    {
        var game = new FlowWorld(platform: platform);
        UserDataHolder.Inst.createUserData().startNew();
        game.World.Scenes.register("play", () => new Node("play") { Children = [new Canvas()] });
        game.start("play");
        return game;
    }

    static void leave(FlowWorld game, Func<Assets.G.ui.system.save_and_quit.Bhv, Component> choose)
    {
        var dialog = SystemUIMgr.Inst.saveAndQuit;
        dialog.show();
        game.Test.step(20);
        game.tap(choose(dialog));
        game.until(() => game.Scene == "quit");
    }
}
