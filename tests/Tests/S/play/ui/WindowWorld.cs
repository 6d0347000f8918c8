using Assets.G;
using Assets.data.table;
using Assets.game.local;
using Assets.game.user;

namespace Tests.S.play.ui;

/// <summary>One window of the play scene with the game's content and a new player, operated with the pointer.</summary>
sealed class WindowWorld : IDisposable
{
    readonly PackedContent content = PackedContent.beside();

    public WindowWorld(Language language = Language.en)
    {
        Test.World.Resources.Content = content;
        LanguageMgr.deviceLanguage = language;
        _ = GameGlobal.Inst;
        Test.watchGame();
        User = UserDataHolder.Inst.createUserData();
    }

    public TestWorld Test { get; } = new();

    public GameUserData User { get; }

    /// <summary>Opens the window of this class, whose template stands in "play/window".</summary>
    public T open<T>(string template) where T : Assets.Framework.ui.Bhv
    {
        var window = Test.load(new Canvas { Children = [World.Current.Resources.build("play/window/" + template)!] }).find<T>()!;
        Test.step();
        return window;
    }

    public void tap(Component button)
    {
        Assert.True(button.Node.ActiveInHierarchy, "The button can't be seen.");
        Test.tap(button.Node);
    }

    public void wait(float seconds) => Test.step((int)MathF.Ceiling(seconds / GameTime.FixedStep));

    public void Dispose()
    {
        Test.Dispose();
        content.Dispose();
    }
}
