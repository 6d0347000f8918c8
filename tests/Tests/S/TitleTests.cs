using Assets.data.table;
using Assets.G.ui.system;
using Assets.game.core;
using Assets.game.local;
using Assets.S.title;

namespace Tests.S;

public class TitleTests
{
    [Fact]
    public void The_menu_waits_five_seconds_for_a_sign_in()
    {
        using var game = new FlowWorld(platform: new() { Holds = true });
        game.start("title");
        game.Test.step(300);
        Assert.False(Bhv.UIBhv.GameStart.Node.Active);
        game.until(() => Bhv.UIBhv.GameStart.Node.Active, 1);
    }

    [Fact]
    public void The_cloud_save_is_loaded_after_a_question()
    {
        using var game = new FlowWorld(platform: new() { Saved = [1] });
        game.start("title");
        game.until(() => Bhv.UIBhv.System.Active);
        game.tap(Bhv.UIBhv.CloudLoad);
        game.Test.step(40);
        game.tap(SystemUIMgr.Inst.yesOrNo.Yes);
        game.until(() => game.Scene == "load_user");
        Assert.Equal(LoadMode.cloud, SceneParams.loadUserMode);
    }

    [Fact]
    public void A_notification_skips_the_menu()
    {
        using var game = new FlowWorld();
        SceneParams.openedFromNotification = true;
        game.start("title");
        game.until(() => game.Scene == "load_user", 0.2f);
    }

    [Fact]
    public void Escape_asks_before_it_ends_the_program()
    {
        using var game = new FlowWorld();
        game.start("title");
        game.World.Input.press(Key.Escape);
        game.Test.step(20);
        game.tap(SystemUIMgr.Inst.quitConfirm.Yes);
        Assert.True(game.World.IsEnding);
    }

    [Theory]
    [InlineData(Language.kr, 0, true)]
    [InlineData(Language.kr, 20210513, false)]
    [InlineData(Language.jp, 0, false)]
    public void Korean_players_confirm_the_terms_once(Language language, int confirmed, bool asked)
    {
        using var game = new FlowWorld();
        LanguageMgr.Inst.changeLanguage(language);
        StoredSettings.confirmedTermsKo = confirmed;
        game.start("title");
        game.Test.step(20);
        var terms = SystemUIMgr.Inst.termsOfServiceKO;
        Assert.Equal(asked, terms.isShown);
        if (!asked) return;
        game.tap(terms.ConfirmButton);
        Assert.Equal(20210513, StoredSettings.confirmedTermsKo);
    }
}
