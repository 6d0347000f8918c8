using Assets.G.gui;

namespace Assets.S.load_user.ui;

/// <summary>The screens of the loading scene, of which one shows at a time, and the buttons that they share.</summary>
public sealed class Bhv : FlowScreens
{
    internal const string texts = "ui.load_user";

    internal static readonly Rect sheet = new(184, 30, 432, 232);

    internal Bhv() => new Canvas
    {
        Children =
        [
            new opening.Bhv(),
            Processing = new(), LocalNotExist = new(), LoadUserDataFailed = new(), InvalidUserObj = new(),
            Help = advice(), ReportButton, ConsoleButton,
            BackButton = FlowButtons.hidden(Card.vermilion, (texts, 103, "Back"), new(16, 16, 96, 36)),
        ],
    }.add(this);

    public processing.Bhv Processing { get; }

    public local_not_exist.Bhv LocalNotExist { get; }

    public load_user_data_failed.Bhv LoadUserDataFailed { get; }

    public invalid_user_obj.Bhv InvalidUserObj { get; }

    public RotationSystemHelp Help { get; }

    public Button BackButton { get; }

    public processing.Bhv showProcessing(bool reset) => show(Processing, reset);

    public local_not_exist.Bhv showLocalNotExist(bool reset) => show(LocalNotExist, reset);

    public load_user_data_failed.Bhv showLoadUserDataFailed(bool reset) => show(LoadUserDataFailed, reset);

    public invalid_user_obj.Bhv showInvalidUserObj(bool reset) => show(InvalidUserObj, reset);

    public Bhv help(bool on)
    {
        Help.visible(on);
        return this;
    }

    public Bhv backButton(bool on, Action? action)
    {
        BackButton.Node.Active = on;
        BackButton.onClick(on ? action : null);
        return this;
    }

    /// <summary>Hides everything.</summary>
    public Bhv reset()
    {
        foreach (var screen in (ReadOnlySpan<UiBhv>)[Processing, LocalNotExist, LoadUserDataFailed, InvalidUserObj]) screen.hide();
        return help(false).consoleButton(false).backButton(false, null).reportButton(false, null);
    }

    /// <summary>A piece of advice to read while the game loads.</summary>
    static RotationSystemHelp advice()
    {
        Label title, desc;
        var strip = Style.slate(new(120, 404, 560, 66),
            title = Style.title("", 280, 16, 14, Ink.Bone, TextAlign.Center, 540),
            desc = FlowButtons.message("", new(14, 28, 532, 36), 12, Ink.Bone));
        strip.Active = false;
        return strip.add(new RotationSystemHelp { Title = title, Desc = desc });
    }
}
