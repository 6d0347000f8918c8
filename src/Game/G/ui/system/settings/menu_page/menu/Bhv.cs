using Assets.data.table;
using Assets.G.gui;
using Assets.game.core;
using Assets.game.local;
using Assets.game.user;
using Entry = Assets.G.ui.system.settings.menu_page.menu.element.Bhv;

namespace Assets.G.ui.system.settings.menu_page.menu;

/// <summary>The grid of the settings' menu. It closes its gaps when an entry is hidden.</summary>
public sealed class Bhv : SystemBhv
{
    static readonly Color unavailable = new(0.5f, 0.5f, 0.5f);

    List<Entry>? entries;

    internal Bhv(float x, float y)
    {
        new Widget
        {
            Box = new(x, y, 0, 0),
            Children =
            [
                Sound = Entry.layoutSwitch("sound", ("ui", 60001, "Sound"), 1, 1),
                Music = Entry.layoutSwitch("music", ("ui", 60002, "Music"), 1, 2),
                HitEffect = Entry.layoutSwitch("hit", ("ui", 60004, "Hit effects"), 1, 3),
                Notification = Entry.layoutSwitch("bell", ("ui", 60003, "Reminders"), 1, 4),
                LeaderboardNotice = Entry.layoutSwitch("trophy", ("ui", 60005, "Rank news"), 1, 5),
                Cloud = Entry.layout("cloud", ("ui", 41001, "Cloud save"), 2, 1, out var cloudIcon, out _),
                Language = Entry.layout("language", "", 2, 2, out _, out var name),
                Interface = Entry.layout("interface", ("ui", 44001, "Interface"), 2, 3, out _, out _),
                Help = Entry.layout("help", ("ui", 43001, "Help"), 2, 4, out _, out _),
                Quit = Entry.layout("exit", ("ui", 50001, "Quit"), 2, 5, out _, out _),
            ],
        }.add(this);
        CloudIcon = cloudIcon;
        LanguageCurrent = name.add(new TableLabel());
    }

    public Entry Sound { get; }

    public Entry Music { get; }

    public Entry HitEffect { get; }

    public Entry Notification { get; }

    public Entry LeaderboardNotice { get; }

    public Entry Cloud { get; }

    public Entry Language { get; }

    public Entry Interface { get; }

    public Entry Help { get; }

    public Entry Quit { get; }

    public Image CloudIcon { get; }

    public TableLabel LanguageCurrent { get; }

    /// <summary>From one entry to the next, across and down.</summary>
    public Vector2 ElementInterval { get; init; } = new(85, 100);

    static bool hasUserData => UserDataHolder.current is { isNotLoaded: false };

    /// <summary>The row of a language's own name; English for those that the game doesn't speak.</summary>
    public static int languageNameId(Language language)
    {
        var languages = language_page.Bhv.Languages;
        for (var i = 0; i < languages.Count; i++)
            if (languages[i].Language == language) return languages[i].Name.Id;
        return languages[0].Name.Id;
    }

    /// <summary>Places the visible entries: rows by their floors, without empty ones, all from the left edge of the longest.</summary>
    public void arrangeElements()
    {
        if (entries != null) return;
        entries = [];
        Node.findAll(entries);
        var rows = entries.GroupBy(entry => entry.Floor).OrderBy(row => row.Key).Select(row => row.OrderBy(entry => entry.Sequence).ToArray()).ToArray();
        var left = -ElementInterval.X * (rows.Select(row => row.Length).DefaultIfEmpty().Max() - 1) / 2;
        for (var floor = 0; floor < rows.Length; floor++)
            for (var i = 0; i < rows[floor].Length; i++)
                rows[floor][i].Node.LocalPosition = new(left + ElementInterval.X * i, -ElementInterval.Y * floor, 0);
    }

    public void notifyElementVisibleChanged()
    {
        entries = null;
        arrangeElements();
    }

    public override void updateUI() => CloudIcon.Color = hasUserData ? Color.White : unavailable;

    protected override void onCreate()
    {
        Music.typeOnOff(() => StoredSettings.music = !StoredSettings.music, () => StoredSettings.music);
        Sound.typeOnOff(() => StoredSettings.sound = !StoredSettings.sound, () => StoredSettings.sound);
        Notification.typeOnOff(() => StoredSettings.notifications = !StoredSettings.notifications, () => StoredSettings.notifications);
        HitEffect.typeOnOff(() => StoredSettings.hitFx = !StoredSettings.hitFx, () => StoredSettings.hitFx);
        LeaderboardNotice.typeOnOff(() => StoredSettings.leaderboardNotice = !StoredSettings.leaderboardNotice, () => StoredSettings.leaderboardNotice);
        Notification.Node.Active = NotificationScheduler.Inst.service.isAvailable;
        var window = Node.findAbove<SettingsBhv>()!;
        Cloud.typeNormal(() =>
        {
            if (hasUserData) window.changePage(SettingsPage.cloud);
        });
        Language.typeNormal(() => window.changePage(SettingsPage.language));
        Interface.typeNormal(() => window.changePage(SettingsPage._interface));
        Help.typeNormal(() => window.changePage(SettingsPage.help));
        Quit.typeNormal(() =>
        {
            if (hasUserData) SystemUIMgr.Inst.saveAndQuit.show();
            else SystemUIMgr.Inst.quitConfirm.show();
        });
        arrangeElements();
        LanguageCurrent.changeTable("ui", languageNameId(LanguageMgr.Inst.language));
        this.updateUIOnUpdate(true);
    }
}
