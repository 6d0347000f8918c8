/*
 * Walks through the settings window as a player would: open a page, tap, step the world and read
 * what is seen or stored. The constructor loads small text tables, registers a Platform and loads
 * an empty Canvas, from which SystemUIMgr supplies the window. Tests that need a running game call
 * play() themselves, since some entries depend on it. Expected texts such as "Saving" come from
 * the tables in the constructor. The platform field stands for the service side: it can hold an
 * answer back, change its status and show what was saved.
 */
using Assets.data.table;
using Assets.data.bridge;
using Assets.G.ui.system;
using Assets.G.ui.system.settings;
using Assets.G.ui.system.user_pref.toggle;
using Assets.game.bridge;
using Assets.game.core;
using Assets.game.local;
using Assets.game.user;
using Settings = Assets.G.ui.system.settings.Bhv;

namespace Tests.G.ui;

public class SettingsTests : IDisposable
{
    readonly TestWorld world = new();
    readonly Platform platform = new();

    public SettingsTests()
    {
        // The help rows are chosen to differ: category order departs from id order, category 30001
        // has no entries, and entry 3 has a longer text than entry 1.
        new TestTables()
            .addText("u010", """
                id    | en
                41103 | Sign in!
                41211 | Saving
                41212 | Deleting
                41219 | Reading
                42102 | English
                42103 | Japanese
                44021 | bottom left
                44022 | bottom
                """)
            .addText("u070", """
                id | en
                2  | No service
                """)
            .addText("t210", """
                id        | en
                874578704 | Saved
                """)
            .addText("t220", """
                id         | en
                1615857644 | Not deleted
                """)
            .addText("t170", """
                id    | order | en
                1001  | 2     | Beginnings
                20001 | 1     | Town
                30001 | 3     | Empty
                """)
            .addText("t180", """
                id   | categoryId | name.en | desc.en
                1    | 1001       | One     | A few words.
                2    | 20001      | Two     | Words.
                3    | 1001       | Three   | Many words.\nAnd more.\nAnd more.
                """)
            .load();
        // Creating the registry is enough to make it BridgeRegistry.Inst, so the object itself
        // isn't kept.
        _ = new BridgeRegistry(platform);
        LanguageMgr.deviceLanguage = Language.jp;
        world.load(new Canvas());
    }

    /// <summary>
    /// Looked up anew on each use, so it belongs to the current world and scene.
    /// </summary>
    static Settings window => SystemUIMgr.Inst.settings;

    public void Dispose() => world.Dispose();

    /// <summary>
    /// Opens the window directly on one page, without passing through the menu, and steps once so
    /// that the page shows its state.
    /// </summary>
    Settings open(SettingsPage page)
    {
        Assert.True(window.showOnly(page));
        world.step();
        return window;
    }

    /// <summary>
    /// Creates user data and starts a new game, which the cloud entry and the saving quit dialog
    /// depend on.
    /// </summary>
    static void play() => UserDataHolder.Inst.createUserData().startNew();

    /// <summary>Initials of the parts that are seen: menu, cloud, language, help, interface, sign-in, report.</summary>
    static string seen()
    {
        (Component Part, char Name)[] parts =
        [
            (window.MenuPage, 'm'), (window.CloudPage, 'c'), (window.LanguagePage, 'l'), (window.HelpPage, 'h'), (window.InterfacePage, 'i'),
            (window.BridgeAuth, 's'), (window.ReportButton, 'r'),
        ];
        // Letters come in the order of the array, not of the screen: "csr" is the cloud page with
        // sign-in and report. ActiveInHierarchy leaves out a part whose parent is hidden.
        return string.Concat(parts.Where(each => each.Part.Node.ActiveInHierarchy).Select(each => each.Name));
    }

    [Fact]
    public void The_menu_leads_to_the_pages_and_closing_leads_back()
    {
        play();
        window.show();
        var menu = window.MenuPage.Menu;
        Assert.Equal("msr", seen());
        // Closing a page must return to the menu here, or the next entry of the loop couldn't be
        // tapped.
        foreach (var (entry, page) in new[] { (menu.Cloud, "csr"), (menu.Language, "lr"), (menu.Help, "h"), (menu.Interface, "i") })
        {
            world.tap(entry.Node);
            Assert.Equal(page, seen());
            world.tap(window.Close.Node);
            Assert.Equal("msr", seen());
        }
        world.tap(window.Close.Node);
        Assert.False(window.isShown);

        // A page opened directly has no menu to go back to, so one tap on close hides the whole
        // window. The next plain show() starts at the menu again.
        open(SettingsPage.language);
        world.tap(window.Close.Node);
        Assert.False(window.isShown);
        window.show();
        Assert.Equal("msr", seen());
    }

    [Fact]
    public void Before_a_game_is_loaded_there_is_nothing_to_save()
    {
        var menu = open(SettingsPage.menu).MenuPage.Menu;
        // Without user data the tap is ignored and the menu stays; the icon is dimmed to half
        // brightness.
        world.tap(menu.Cloud.Node);
        Assert.Equal("msr", seen());
        Assert.Equal(0.5f, menu.CloudIcon.Color.R);
        world.tap(menu.Quit.Node);
        Assert.Equal((true, false), (SystemUIMgr.Inst.quitConfirm.isShown, SystemUIMgr.Inst.saveAndQuit.isShown));
        SystemUIMgr.Inst.quitConfirm.hide();
        // The game starts while the window is open, so the icon must brighten on the next step
        // without reopening.
        play();
        world.step();
        Assert.Equal(1, menu.CloudIcon.Color.R);
        world.tap(menu.Quit.Node);
        Assert.True(SystemUIMgr.Inst.saveAndQuit.isShown);
    }

    [Fact]
    public void Switches_are_stored_and_show_their_state()
    {
        var menu = open(SettingsPage.menu).MenuPage.Menu;
        // Pairs each switch with a reader of its stored value, so a switch wired to the wrong
        // setting fails.
        foreach (var (entry, stored) in new (Assets.G.ui.system.settings.menu_page.menu.element.Bhv, Func<bool>)[]
        {
            (menu.Sound, () => StoredSettings.sound), (menu.Music, () => StoredSettings.music), (menu.HitEffect, () => StoredSettings.hitFx),
            (menu.Notification, () => StoredSettings.notifications), (menu.LeaderboardNotice, () => StoredSettings.leaderboardNotice),
        })
        {
            entry.show();       // also what this machine has no use for
            world.step();
            // A fresh world has each of these settings on, which is why the first tap turns it
            // off.
            Assert.Equal(("ON", true), (entry.OnOffState!.Text, stored()));
            world.tap(entry.Node);
            Assert.Equal(("OFF", false), (entry.OnOffState.Text, stored()));
            world.tap(entry.Node);
            Assert.Equal(("ON", true), (entry.OnOffState.Text, stored()));
        }
    }

    [Fact]
    public void The_menu_closes_the_gap_of_a_hidden_entry()
    {
        var menu = open(SettingsPage.menu).MenuPage.Menu;
        // Entries stand 85 apart in a row centred on 0, so five of them begin at -170 and -85.
        Assert.Equal((new(-170, -100), new(-85, -100)), (place(menu.Cloud), place(menu.Language)));
        menu.Cloud.hide();
        // Four entries are centred again: they begin at -1.5 * 85 = -127.5, with Language now
        // first.
        Assert.Equal(new(-127.5f, -100), place(menu.Language));
        // With these five hidden, the row above is empty and the remaining row moves up from -100
        // to 0.
        foreach (var entry in new[] { menu.Sound, menu.Music, menu.HitEffect, menu.Notification, menu.LeaderboardNotice }) entry.hide();
        Assert.Equal(new(-127.5f, 0), place(menu.Language));
        // Showing an entry lays the menu out again at once, with no step between, and Cloud
        // regains its place before Language.
        menu.Cloud.show();
        Assert.Equal((new(-170, 0), new(-85, 0)), (place(menu.Cloud), place(menu.Language)));

        static Vector2 place(Component entry) => new(entry.Node.LocalPosition.X, entry.Node.LocalPosition.Y);
    }

    [Fact]
    public void The_error_badge_follows_the_log()
    {
        open(SettingsPage.menu);
        Assert.False(window.ErrorNotice.Active);
        world.expectErrors();
        Assets.Lib.core.Log.error("torn paper");
        // The badge is refreshed by a step, not by the logging call itself.
        world.step();
        Assert.True(window.ErrorNotice.Active);
    }

    [Fact]
    public void A_language_is_chosen_for_the_next_start()
    {
        var entries = new List<Assets.G.ui.system.settings.language_page.element.Bhv>();
        open(SettingsPage.language).LanguagePage.Node.findAll(entries);
        // Nothing is stored yet, so the entry for Language.none is the selected one. The first
        // entry's description names the device language set in the constructor.
        Assert.Equal((Language.none, "Japanese"), (chosen(), entries[0].Desc!.Label.Text));
        var running = LanguageMgr.Inst.language;
        world.tap(entries.Find(entry => entry.Language == Language.kr)!.Node);
        // The choice is marked and stored at once, while the running language stays as it was.
        Assert.Equal((Language.kr, (int)Language.kr, running), (chosen(), StoredSettings.language, LanguageMgr.Inst.language));

        // Single throws unless exactly one entry shows the selected background without the idle
        // one, so two marked entries fail the test as well.
        Language chosen() => entries.Single(entry => entry.BgSelected.Active && !entry.BgIdle.Active).Language;
    }

    [Fact]
    public void News_move_round_the_screen_and_sounds_have_their_ticks()
    {
        var page = open(SettingsPage._interface).InterfacePage;
        Assert.Equal("bottom left", page.NotificationUIPositionTitle.Label.Text);
        world.tap(page.NotificationUIPositionBT.Node);
        Assert.Equal(("bottom", NoticePosition.bottom_center), (page.NotificationUIPositionTitle.Label.Text, StoredSettings.noticePosition));
        // With the tap above this makes six, which leads round to the starting position.
        for (var i = 0; i < 5; i++) world.tap(page.NotificationUIPositionBT.Node);
        Assert.Equal(NoticePosition.bottom_left, StoredSettings.noticePosition);

        world.tap(page.UseGemConfirmInShopCB.Node);
        Assert.False(StoredSettings.gemConfirmInShop);
        // Changes the setting behind the page's back; the box must follow the stored value on the
        // next step, not just its own taps.
        StoredSettings.gemConfirmInShop = true;
        world.step();
        Assert.True(page.UseGemConfirmInShopCB.Check);

        var toggles = new List<Assets.G.ui.system.user_pref.toggle.Bhv>();
        page.Node.findAll(toggles);
        // Picked by target because the order in which the toggles are found doesn't matter here.
        var cheer = toggles.Single(toggle => toggle.Target == PrefTarget.victory_sound);
        world.tap(cheer.Node);
        Assert.Equal((false, true, false), (cheer.On.Active, cheer.Off.Active, GameOptions.Inst.victorySound));
        // Another sound's option is still on, so the toggle changed its own target alone.
        Assert.True(GameOptions.Inst.bowForgeSound);
    }

    [Fact]
    public void The_help_lists_a_category_and_remembers_it()
    {
        var page = open(SettingsPage.help).HelpPage;
        // The page opens on category 1001, although 20001 comes first by order.
        Assert.Equal(["One", "Three"], titles());
        var entries = list();
        // Each entry's own height decides where the next one goes, with a gap of 10; downward is
        // negative. A first entry 50 high would put the second at -60.
        Assert.Equal(-(entries[0].Height + 10), entries[1].Node.LocalPosition.Y);
        Assert.True(entries[1].Height > entries[0].Height);

        var categories = new List<Assets.G.ui.system.settings.help_page.category.element.Bhv>();
        page.CategoryView.findAll(categories);
        // Sorts from top to bottom, since a higher Y is further up. The result is then the order
        // column 1, 2, 3 and not the id order.
        categories.Sort((a, b) => b.Node.LocalPosition.Y.CompareTo(a.Node.LocalPosition.Y));
        Assert.Equal(["Town", "Beginnings", "Empty"], categories.Select(category => category.Title.Text));
        world.tap(categories[0].Node);
        Assert.Equal(["Two"], titles());
        // The marker for unchosen categories is off only for the tapped one.
        Assert.Equal([false, true, true], categories.Select(category => category.Inactive.Active));
        // Hiding the window and opening the page again must keep the chosen category.
        window.hide();
        world.step();
        open(SettingsPage.help);
        Assert.Equal(["Two"], titles());
        // Category 30001 has no help rows, so choosing it has to clear the entries of the one
        // before.
        world.tap(categories[2].Node);
        Assert.Empty(titles());

        IEnumerable<string> titles() => list().Select(entry => entry.TitleText.Text);

        // Searches the view on each call, because choosing a category changes its entries.
        List<Assets.G.ui.system.settings.help_page.list.element.Bhv> list()
        {
            var found = new List<Assets.G.ui.system.settings.help_page.list.element.Bhv>();
            page.ListView.findAll(found);
            return found;
        }
    }

    [Fact]
    public void The_cloud_page_tells_what_goes_on()
    {
        play();
        var page = open(SettingsPage.cloud).CloudPage;
        // A game is running but nobody is signed in, so the page explains this and dims the icon.
        Assert.Equal(("Sign in!", false, 0.5f), (page.InfoError.Text, page.InfoRecommand.Active, page.SaveIcon.Color.R));
        world.tap(page.SaveButton.Node);
        // The tap on the dimmed button sent nothing to the platform.
        Assert.Null(platform.Saved);

        BridgeRegistry.Inst.authBridge!.signIn(null);
        // Set after signing in, so that the sign-in is answered at once and only the later
        // requests wait for release().
        platform.Holds = true;
        world.step();
        Assert.Equal((false, true, 1), (page.InfoError.Active, page.InfoRecommand.Active, page.SaveIcon.Color.R));
        world.tap(page.SaveButton.Node);
        // While the request is held, the button gives way to the progress display with its title.
        Assert.Equal((false, true, "Saving"), (page.SaveButton.Node.Active, page.Processing.Active, page.ProcessingTitle.Text));
        platform.release();
        world.step();
        Assert.NotNull(platform.Saved);
        Assert.Equal((true, "Saved", "show"), (page.SaveButton.Node.Active, page.MessageText.Text, page.MessageAni.StateName));

        world.expectErrors();
        platform.Status = SavedGameStatus.internal_error;
        world.tap(page.DeleteButton.Node);
        Assert.Equal("Deleting", page.ProcessingTitle.Text);
        platform.release();
        // Read without a step: the answer itself writes the message. Green at 0 sets a failure
        // apart.
        Assert.Equal(("Not deleted", 0), (page.MessageText.Text, page.MessageText.Color.G));

        // What ends while the page is closed isn't told.
        world.tap(page.SaveButton.Node);
        window.hide();
        platform.Status = SavedGameStatus.success;
        platform.release();
        // A reported success would have replaced this text with "Saved".
        Assert.Equal("Not deleted", page.MessageText.Text);
    }

    [Fact]
    public void Without_a_platform_there_is_no_cloud()
    {
        // Replaces the registry that the constructor made, so the window finds no platform behind
        // it.
        _ = new BridgeRegistry(null);
        play();
        var page = open(SettingsPage.cloud).CloudPage;
        Assert.Equal(("No service", 0.5f), (page.InfoError.Text, page.DeleteIcon.Color.R));
        world.tap(page.DeleteButton.Node);
        // A started request would have hidden the button, as saving does on the cloud page with a
        // platform.
        Assert.True(page.DeleteButton.Node.Active);
    }
}
