using Assets.G.gui;

namespace Assets.S.load_user.ui;

/// <summary>The screens of the loading scene, of which one shows at a time, and the buttons that they share.</summary>
public sealed class Bhv : Component
{
    public required ProcessingView Processing { get; init; }

    public required LocalNotExistView LocalNotExist { get; init; }

    public required LoadFailedView LoadUserDataFailed { get; init; }

    public required InvalidUserView InvalidUserObj { get; init; }

    public required RotationSystemHelp Help { get; init; }

    public required Button ReportButton { get; init; }

    public required Node ConsoleButton { get; init; }

    public required Button BackButton { get; init; }

    public ProcessingView showProcessing(bool reset) => show(Processing, reset);

    public LocalNotExistView showLocalNotExist(bool reset) => show(LocalNotExist, reset);

    public LoadFailedView showLoadUserDataFailed(bool reset) => show(LoadUserDataFailed, reset);

    public InvalidUserView showInvalidUserObj(bool reset) => show(InvalidUserObj, reset);

    public Bhv help(bool on)
    {
        Help.visible(on);
        return this;
    }

    public Bhv consoleButton(bool on)
    {
        ConsoleButton.Active = on;
        return this;
    }

    public Bhv backButton(bool on, Action? action)
    {
        BackButton.Node.Active = on;
        BackButton.onClick(on ? action : null);
        return this;
    }

    public Bhv reportButton(bool on, Action? action)
    {
        ReportButton.Node.Active = on;
        ReportButton.onClick(action);
        if (on && action == null) Log.error("report button error");
        return this;
    }

    /// <summary>Hides everything.</summary>
    public Bhv reset()
    {
        foreach (var screen in (ReadOnlySpan<UiBhv>)[Processing, LocalNotExist, LoadUserDataFailed, InvalidUserObj]) screen.hide();
        return help(false).consoleButton(false).backButton(false, null).reportButton(false, null);
    }

    static T show<T>(T screen, bool reset) where T : UiBhv
    {
        if (reset) screen.reset();
        screen.show();
        return screen;
    }
}
