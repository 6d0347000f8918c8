namespace Assets.S;

/// <summary>The screens of a scene before or after play, of which one shows at a time, and the buttons beside them.</summary>
public abstract class FlowScreens : Component
{
    public Button ReportButton { get; } = FlowButtons.hidden(Card.teal, ("ui", 40000, "Tell us"), new(664, 16, 120, 36));

    public Node ConsoleButton { get; } = new G.console.button.Bhv();

    protected static T show<T>(T screen, bool reset) where T : UiBhv
    {
        if (reset) screen.reset();
        screen.show();
        return screen;
    }
}

/// <summary>Settings that answer the screens, so that the chain keeps its class.</summary>
public static class FlowScreensChain
{
    public static T consoleButton<T>(this T screens, bool on) where T : FlowScreens
    {
        screens.ConsoleButton.Active = on;
        return screens;
    }

    public static T reportButton<T>(this T screens, bool on, Action? action) where T : FlowScreens
    {
        screens.ReportButton.Node.Active = on;
        screens.ReportButton.onClick(action);
        if (on && action == null) Log.error("report button error");
        return screens;
    }
}
