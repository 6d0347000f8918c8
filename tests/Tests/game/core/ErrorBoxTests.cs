using Assets.game.core;

namespace Tests.game.core;

public class ErrorBoxTests
{
    sealed class Window : IErrorWindow
    {
        public event Action? eventHide;

        public bool isShown { get; private set; }

        public bool IsDestroyed => false;

        public string Text { get; private set; } = "";

        public bool show() => isShown = true;

        public void setMessage(string text) => Text = text;

        public void close()
        {
            isShown = false;
            eventHide?.Invoke();
        }
    }

    [Fact]
    public void Failures_are_gathered_until_the_player_closes_the_window()
    {
        using var world = new TestWorld();
        var window = new Window();
        var box = ErrorBox.Inst;
        box.window = () => window;
        box.gatherMessage("");
        box.boxTick();
        Assert.False(window.isShown);

        for (var i = 0; i < 3; i++) ErrorBox.reportFail("disk full");
        box.boxTick();
        Assert.Equal("disk full (3)", window.Text);
        ErrorBox.reportBoxError("no answer");
        box.boxTick();
        Assert.Equal("disk full (3)\n\nno answer", window.Text);

        window.close();
        box.boxTick();
        Assert.False(window.isShown);
        ErrorBox.reportCritical("disk full");
        box.boxTick();
        Assert.Equal("disk full", window.Text);
    }
}
