using Assets.game.core;
using Assets.game.user;
using Assets.Lib.file;
using Tests.data.user;
using Tests.S.play.stage;

namespace Tests.S.play;

public class AutoSaveTests
{
    /// <summary>Also in a long fight or a dungeon, where nothing else asks for a save.</summary>
    [Fact]
    public void Play_is_saved_once_a_minute_and_when_it_pauses()
    {
        using var scene = new PlayedScene();
        var user = PlayedScene.User;
        user.startNew();
        scene.Test.step();
        Assert.Equal(1, user.localSaveQuery.successCount);
        scene.Test.step((int)(61 / GameTime.FixedStep));
        Assert.Equal((2, SaveReason.MinutePlayed), (user.localSaveQuery.successCount, user.saveInfo.lastSaveReason.value));
        scene.Test.World.pause(true);
        Assert.Equal((3, SaveReason.Paused), (user.localSaveQuery.successCount, user.saveInfo.lastSaveReason.value));
    }

    [Fact]
    public void A_full_disk_is_tried_again_after_a_minute()
    {
        using var scene = new PlayedScene();
        scene.Test.expectErrors();
        var user = PlayedScene.User;
        user.startNew();
        StorageFiles.store = new FullDisk("sving.tmp");
        scene.Test.step(100);
        var first = ErrorBox.Inst.combinedText;
        Assert.Equal("Your game couldn't be saved on this machine. Is the disk full?", first);
        scene.Test.step((int)(61 / GameTime.FixedStep));
        Assert.Equal($"{first} (2)", ErrorBox.Inst.combinedText);
    }
}
