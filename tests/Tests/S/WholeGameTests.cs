using Assets.game.user;
using Assets.G.ui.system;
using Assets.Lib.file;
using Assets.S.load_user;

namespace Tests.S;

/// <summary>The real game with its own content, from the first scene to the last and on again.</summary>
public class WholeGameTests
{
    [Fact]
    public void A_game_is_started_played_saved_with_Escape_and_continued()
    {
        using var content = PackedContent.beside();
        byte[] saved;
        using (var game = FlowWorld.real(content))
        {
            game.start("launch");
            game.until(() => game.Scene == "title" && Assets.S.title.Bhv.UIBhv.GameStart.Node.Active);
            game.tap(Assets.S.title.Bhv.UIBhv.GameStart);
            game.until(() => game.Scene == "load_user" && Bhv.UIBhv.LocalNotExist.isShown);
            game.tap(Bhv.UIBhv.LocalNotExist.NewStart);
            game.tap(Bhv.UIBhv.LocalNotExist.NewStart);
            game.until(() => game.Scene == "play");
            game.Test.step(100);
            UserDataHolder.user.wallet.addGems(3);

            game.World.Input.press(Key.Escape);
            game.Test.step(20);
            game.tap(SystemUIMgr.Inst.saveAndQuit.Local);
            game.until(() => game.World.IsEnding);
            saved = StorageFiles.readAllBytes("ud.ccd");
        }
        using (var game = FlowWorld.real(content))
        {
            StorageFiles.writeAllBytes(saved, "ud.ccd");
            game.start("load_user");
            game.until(() => game.Scene == "play");
            Assert.Equal(3, UserDataHolder.user.wallet.getGems());
        }
    }
}
