using Assets.S.play.ui.popup.window;
using TutorialChapterWin = Assets.S.play.ui.popup.tutorial_chapter_win.Bhv;
using TutorialCompleteConfirmWin = Assets.S.play.ui.popup.tutorial_complete_confirm_win.Bhv;

namespace Tests.S.play.ui;

public sealed class TutorialWindowTests : IDisposable
{
    readonly WindowWorld world = new();

    public void Dispose() => world.Dispose();

    [Theory]
    [InlineData(0, false, false, 0, 10001)]
    [InlineData(50, true, true, 130, 10003)]
    [InlineData(0, false, true, 30, 10003)]
    [InlineData(31, false, false, 31, 10001)]
    public void The_window_is_as_high_as_what_it_shows(int descHeight, bool hasGems, bool hasGold, int height, int button)
    {
        var window = open<TutorialCompleteConfirmWin>("TutorialCompleteConfirmWin");
        if (descHeight > 0) window.desc("Bravo").Desc.Height = descHeight;
        if (hasGems) window.rewardGem(5);
        if (hasGold) window.rewardGold(123_456);
        window.arrange();
        window.updateUI();

        var half = height / 2;
        var (title, confirm) = (window.TitleWidget, window.ConfirmWidget);
        Assert.Equal(height + title.Height + confirm.Height + 55, window.Bg.Height);
        Assert.Equal(half + (int)title.Height / 2 + 15, title.Y);
        Assert.Equal(-half - (int)confirm.Height / 2 - 10, confirm.Y);
        Assert.Equal(said("ui.tutorial", button), window.ConfirmText.Text);
        if (hasGems) Assert.Equal((65, -10, -50), (window.Desc.Y, window.RewardGem.Y, window.RewardGold.Y));
        else if (hasGold) Assert.Equal((0, "123a"), (window.RewardGold.Y, window.RewardGoldValue.Label.Text));
    }

    [Fact]
    public void Confirming_tells_its_callbacks_in_order_and_hiding_forgets_them()
    {
        var window = open<TutorialCompleteConfirmWin>("TutorialCompleteConfirmWin");
        world.tap(window.Confirm);
        Assert.True(window.isShown);
        var heard = "";
        window.desc(21031).onConfirmClicked(() => heard += "confirmed ").onClose(() =>
        {
            heard += "closed";
            window.hide();
        });
        world.tap(window.Confirm);
        Assert.Equal(("confirmed closed", false, false), (heard, window.isShown, window.Desc.Active));
        window.show();
        world.tap(window.Confirm);
        Assert.Equal("confirmed closed", heard);
    }

    [Fact]
    public void The_banner_of_a_chapter_grows_with_its_text()
    {
        var window = open<TutorialChapterWin>("TutorialChapterWin");
        Assert.Equal((250, 125), (window.Title.Width, window.TitleText.X));
        window.titleText("A much longer title than usual for one chapter");
        Assert.Equal((int)(window.TitleText.PrintedWidth + 20), window.Title.Width);
        Assert.Equal((int)window.Title.Width / 2, window.TitleText.X);
    }

    T open<T>(string template) where T : PlayWindow
    {
        var window = world.Test.load(new Canvas { Children = [World.Current.Resources.build("play/ui/popup/" + template)!] }).find<T>()!;
        world.Test.step();
        return window;
    }
}
