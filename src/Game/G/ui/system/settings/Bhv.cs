using Assets.G.console;

namespace Assets.G.ui.system.settings;

public enum SettingsPage { none, menu, cloud, language, help, _interface }

public enum SettingsMode
{
    /// <summary>Begins with the menu, and closing a page leads back to it.</summary>
    full,
    /// <summary>Shows one page alone.</summary>
    only,
}

/// <summary>The settings: a menu and the pages that it leads to, one at a time.</summary>
public sealed class Bhv : SystemBhv
{
    const int errorNoted = 2, playersWish = 3;

    SettingsMode mode;
    SettingsPage current;

    Bhv()
    {
        var window = WindowFrame.small(("ui", 1, "Settings"), new(152, 56, 496, 368), [],
            MenuPage = new menu_page.Bhv(),
            CloudPage = new cloud_page.Bhv(),
            LanguagePage = new language_page.Bhv(),
            HelpPage = new help_page.Bhv(),
            InterfacePage = new interface_page.Bhv(),
            BridgeAuth = new BridgeAuthBhv(190, 322, width: 200),
            Report = new Widget
            {
                Box = new(410, 322, 200, 40),
                Children =
                [
                    ReportButton = Style.button(Card.teal, ("ui", 40099, "Report a problem"), new(0, 0, 200, 40), 15),
                    ErrorNotice = new Widget
                    {
                        Children =
                        [
                            Style.badge(null, "!", 186, -6),
                            Style.text(("ui", 40999, "A problem was noted. Please tell us!"), 100, 62, 10, Ink.Soft, TextAlign.Center, 220),
                        ],
                    },
                ],
            },
            Version = Style.text("", 190, 384, 11, Ink.Soft));
        window.addChild(Style.blackout()).sealedBy(() => window.Close!.Node);
        window.Depth = SystemDepth.settings;
        Close = window.Close!;
        window.add(this);
    }

    public BridgeAuthBhv BridgeAuth { get; }

    public Label Version { get; }

    public Button Close { get; }

    public Node Report { get; }

    public Button ReportButton { get; }

    public Node ErrorNotice { get; }

    public menu_page.Bhv MenuPage { get; }

    public cloud_page.Bhv CloudPage { get; }

    public language_page.Bhv LanguagePage { get; }

    public help_page.Bhv HelpPage { get; }

    public interface_page.Bhv InterfacePage { get; }

    [Template("g/ui_imp/system_settings/Obj")]
    static Node layout() => new Bhv();

    /// <summary>Shows the window with just this page; closing it closes the window.</summary>
    public bool showOnly(SettingsPage page)
    {
        mode = SettingsMode.only;
        changePage(page);
        return show();
    }

    public void changePage(SettingsPage page)
    {
        if (page == current) return;
        current = page;
        turn(MenuPage, page == SettingsPage.menu);
        turn(CloudPage, page == SettingsPage.cloud);
        turn(LanguagePage, page == SettingsPage.language);
        turn(HelpPage, page == SettingsPage.help);
        turn(InterfacePage, page == SettingsPage._interface);
        turn(BridgeAuth, page is SettingsPage.menu or SettingsPage.cloud);
        Report.Active = page is SettingsPage.menu or SettingsPage.cloud or SettingsPage.language;
    }

    protected override void onCreate()
    {
        Version.Text = $"v {BuildMode.versionText}";
        Close.onClick(close);
        ReportButton.onClick(() => SystemUIMgr.Inst.reportTrouble.reason(hasNewError ? errorNoted : playersWish).show());
        ErrorNotice.Active = false;
    }

    protected override void onShown()
    {
        if (mode == SettingsMode.full) changePage(SettingsPage.menu);
    }

    protected override void onFrame(float dt) => ErrorNotice.Active = hasNewError;

    protected override void onReset()
    {
        mode = SettingsMode.full;
        changePage(SettingsPage.none);
    }

    static bool hasNewError => GameConsoleCtrl.Inst.log.hasUnreadError;

    static void turn(SystemBhv part, bool on)
    {
        if (on) part.show();
        else part.hide();
    }

    void close()
    {
        if (mode == SettingsMode.only || current == SettingsPage.menu) hide();
        else changePage(SettingsPage.menu);
    }
}
