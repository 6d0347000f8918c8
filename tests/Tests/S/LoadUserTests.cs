using System.Text.RegularExpressions;
using Assets.data.bridge;
using Assets.data.user;
using Assets.game.core;
using Assets.game.user;
using Assets.Lib.file;
using Assets.S.load_user;
using Tests.data.user;
using Title = Assets.S.title.Bhv;

namespace Tests.S;

public class LoadUserTests
{
    static Assets.S.load_user.ui.Bhv ui => Bhv.UIBhv;

    [Fact]
    public void A_new_player_comes_from_the_title_to_play()
    {
        using var game = new FlowWorld();
        game.start("launch");
        game.until(() => game.Scene == "title" && Title.UIBhv.GameStart.Node.Active);
        game.tap(Title.UIBhv.GameStart);
        game.until(() => game.Scene == "load_user" && ui.LocalNotExist.isShown);
        startNewGame(game);
        Assert.True(UserDataHolder.user.isNewGame);
        Assert.False(UserDataHolder.user.saveLocked);
    }

    [Fact]
    public void A_saved_game_goes_on_and_is_kept_as_the_last_valid_one()
    {
        using var game = new FlowWorld();
        save(game, gems: 7);
        game.start("load_user");
        game.until(() => game.Scene == "play");
        Assert.Equal(7, UserDataHolder.user.wallet.getGems());
        Assert.True(LastValidLoadQuery.lastValidFile.Exists);
    }

    [Fact]
    public void A_damaged_save_gives_way_to_the_last_valid_copy_after_two_clicks()
    {
        using var game = new FlowWorld();
        save(game, gems: 7);
        StorageFiles.copyFile("ud.ccd", "lvd.ccd");
        damageSaves();
        game.start("load_user");
        closeHelp(game);

        var view = ui.LoadUserDataFailed;
        game.tap(view.LoadFromLVD);
        Assert.True(view.ConfirmMessage.Active);
        game.tap(ui.BackButton);
        Assert.True(view.LoadFromCloud.Node.Active);
        choose(game, view.LoadFromLVD);

        game.until(() => game.Scene == "play");
        Assert.Equal(7, UserDataHolder.user.wallet.getGems());
        Assert.True(StorageFiles.fileSize("ud.ccd") > 9, "What came from the copy is saved here.");
    }

    [Fact]
    public void With_every_copy_damaged_and_no_cloud_a_new_game_can_begin()
    {
        using var game = new FlowWorld();
        save(game, gems: 7);
        damageSaves();
        game.start("load_user");
        game.until(() => ui.LocalNotExist.isShown);
        startNewGame(game);
        Assert.True(UserDataHolder.user.saveLocal(null));
        Assert.NotEmpty(Directory.GetFiles(StorageFiles.folder, "*damaged*"));
    }

    [Fact]
    public void The_player_hears_when_an_older_save_had_to_be_loaded()
    {
        using var game = new FlowWorld();
        save(game, gems: 7);
        save(game, gems: 8);
        File.WriteAllBytes(StorageFiles.storagePath("ud.ccd"), [1, 2, 3]);
        foreach (var backup in Directory.GetFiles(StorageFiles.folder, "ud.ccd.b*")) File.Delete(backup);
        game.start("load_user");
        game.until(() => game.Scene == "play");
        Assert.Equal(7, UserDataHolder.user.wallet.getGems());
        Assert.StartsWith("older copy of 20", ErrorBox.Inst.combinedText);
    }

    [Fact]
    public void A_save_that_fails_half_way_leaves_nothing_in_the_copy_that_loads_instead()
    {
        using var game = new FlowWorld();
        save(game, gems: 7);
        save(game, gems: 8);
        GameUserData? spoiled = null;
        UserDataHolder.Inst.userDataCreated += user => user.wallet.eventLoaded += _ =>
        {
            if (user.wallet.getGems() != 8) return;
            spoiled = user;
            throw new OverflowException("Out of range.");
        };
        game.start("load_user");
        game.until(() => game.Scene == "play");
        Assert.Equal(7, UserDataHolder.user.wallet.getGems());
        Assert.NotNull(spoiled);
        Assert.NotSame(spoiled, UserDataHolder.current);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void With_nothing_readable_here_and_a_cloud_that_fails_a_new_game_can_begin(bool refusesSignIn)
    {
        using var game = new FlowWorld(platform: new() { RefusesSignIn = refusesSignIn, Status = SavedGameStatus.timeout_error });
        save(game, gems: 7);
        damageSaves();
        game.start("load_user");
        closeHelp(game);
        choose(game, ui.LoadUserDataFailed.LoadFromCloud);
        if (refusesSignIn)
        {
            game.until(() => ui.BackButton.Node.Active);
            game.tap(ui.BackButton);
        }
        game.until(() => ui.LocalNotExist.isShown);
        startNewGame(game);
    }

    [Fact]
    public void The_cloud_save_is_read_after_a_sign_in_that_may_fail_first()
    {
        var platform = new Platform { RefusesSignIn = true };
        using var game = new FlowWorld(platform: platform);
        save(game, gems: 5);
        platform.Saved = StorageFiles.readAllBytes("ud.ccd");
        foreach (var file in Directory.GetFiles(StorageFiles.folder)) File.Delete(file);
        game.start("load_user");
        game.until(() => ui.LocalNotExist.isShown);
        choose(game, ui.LocalNotExist.LoadFromCloud);
        game.until(() => ui.Processing.EndIcon.Active);

        platform.RefusesSignIn = false;
        game.tap(ui.Processing.Button);
        game.until(() => game.Scene == "play");
        Assert.Equal(5, UserDataHolder.user.wallet.getGems());
        Assert.True(StorageFiles.exists("ud.ccd") && StorageFiles.exists("lvd.ccd"));
    }

    [Fact]
    public void The_game_that_the_cloud_has_replaced_comes_back_from_the_title()
    {
        var platform = new Platform();
        using var game = new FlowWorld(platform: platform);
        save(game, gems: 5);
        platform.Saved = StorageFiles.readAllBytes("ud.ccd");
        save(game, gems: 700);
        SceneParams.loadUserMode = LoadMode.cloud;
        game.start("load_user");
        game.until(() => game.Scene == "play");
        Assert.Equal(5, UserDataHolder.user.wallet.getGems());

        UserDataHolder.Inst.releaseUserData();
        game.start("title");
        game.until(() => Title.UIBhv.System.Active);
        game.tap(Title.UIBhv.GoBack);
        game.Test.step(40);
        game.tap(Assets.G.ui.system.SystemUIMgr.Inst.yesOrNo.Yes);
        game.until(() => game.Scene == "play");
        Assert.Equal(700, UserDataHolder.user.wallet.getGems());
        Assert.Single(ReplacedGames.all());
    }

    [Fact]
    public void The_cloud_replaces_no_game_that_cant_be_kept()
    {
        var platform = new Platform();
        using var game = new FlowWorld(platform: platform);
        save(game, gems: 5);
        platform.Saved = StorageFiles.readAllBytes("ud.ccd");
        save(game, gems: 700);
        var kept = StorageFiles.readAllBytes("ud.ccd");
        StorageFiles.store = new FullDisk("rplcd.tmp");
        SceneParams.loadUserMode = LoadMode.cloud;
        game.start("load_user");
        game.until(() => ui.BackButton.Node.Active);
        game.tap(ui.BackButton);
        game.until(() => game.Scene == "title");
        Assert.Equal(kept, StorageFiles.readAllBytes("ud.ccd"));
        Assert.False(LastValidLoadQuery.lastValidFile.Exists);
    }

    [Theory]
    [InlineData(null)]
    [InlineData(new byte[0])]
    public void An_empty_cloud_leads_back_to_the_title(byte[]? saved)
    {
        using var game = new FlowWorld(platform: new() { Saved = saved });
        SceneParams.loadUserMode = LoadMode.cloud;
        game.start("load_user");
        game.until(() => ui.BackButton.Node.Active);
        game.tap(ui.BackButton);
        game.until(() => game.Scene == "title");
        Assert.Null(UserDataHolder.current);
    }

    [Fact]
    public void Nothing_covers_the_words_about_a_newer_versions_game()
    {
        var platform = new Platform();
        using var game = new FlowWorld(platform: platform);
        using var file = new CryptoFile();
        using (var writer = file.openWriter()!) writer.Write(3002);
        platform.Saved = file.getBytes();
        SceneParams.loadUserMode = LoadMode.cloud;
        game.start("load_user");
        game.until(() => ui.Processing.EndIcon.ActiveInHierarchy);
        Assert.Null(ErrorBox.Inst.combinedText);
    }

    [Fact]
    public void A_cloud_that_fails_offers_the_game_on_this_machine()
    {
        using var game = new FlowWorld(platform: new() { Status = SavedGameStatus.timeout_error });
        save(game, gems: 4);
        SceneParams.loadUserMode = LoadMode.cloud;
        game.start("load_user");
        closeHelp(game);
        Assert.Equal("CLOUD 13", ui.LoadUserDataFailed.Code.Label.Text);
        choose(game, ui.LoadUserDataFailed.LoadFromLocal);
        game.until(() => game.Scene == "play");
        Assert.Equal(4, UserDataHolder.user.wallet.getGems());
    }

    [Fact]
    public void A_sign_in_that_never_ends_can_be_left_after_ten_seconds()
    {
        using var game = new FlowWorld(platform: new() { Holds = true });
        SceneParams.loadUserMode = LoadMode.cloud;
        game.start("load_user");
        game.until(() => ui.BackButton.Node.Active, 11);
        Assert.Equal(Assets.S.ProcessingState.seconds, ui.Processing.state);
        game.tap(ui.BackButton);
        game.until(() => ui.Processing.EndIcon.Active);
        game.Test.pauseBetweenTaps();
        game.tap(ui.BackButton);
        game.until(() => game.Scene == "title");
    }

    [Fact]
    public void A_report_about_a_failed_load_can_be_sent_once()
    {
        using var game = new FlowWorld(platform: new() { Status = SavedGameStatus.timeout_error });
        SceneParams.loadUserMode = LoadMode.cloud;
        game.start("load_user");
        closeHelp(game);
        game.tap(ui.ReportButton);
        var window = Assets.G.ui.system.SystemUIMgr.Inst.reportTrouble;
        (window.UserContactInput.Text, window.DescInput.Text) = ("robin@home", "It fell.");
        game.tap(window.SendButton);
        game.until(() => !window.isShown);
        Assert.Equal((false, ""), (ui.ReportButton.Node.Active, window.DescInput.Text));
        var report = Directory.GetFiles(Assert.Single(Directory.GetDirectories(StorageFiles.storagePath("reports"))));
        Assert.Contains(report, static file => Regex.IsMatch(File.ReadAllText(file), "robin@home\n.*It fell"));
    }

    [Fact]
    public void With_nothing_readable_here_and_an_empty_cloud_a_new_game_can_begin()
    {
        using var game = new FlowWorld(platform: new());
        save(game, gems: 7);
        StorageFiles.copyFile("ud.ccd", "lvd.ccd");
        damageSaves();
        File.WriteAllBytes(StorageFiles.storagePath("lvd.ccd"), [1, 2, 3]);
        game.start("load_user");
        closeHelp(game);
        choose(game, ui.LoadUserDataFailed.LoadFromLVD);
        closeHelp(game);
        Assert.Equal("LVD 313", ui.LoadUserDataFailed.Code.Label.Text);
        choose(game, ui.LoadUserDataFailed.LoadFromCloud);
        game.until(() => ui.LocalNotExist.isShown);
        startNewGame(game);
    }

    [Theory]
    [InlineData("lvd.tmp", LoadMode.local)]
    [InlineData("sving.tmp", LoadMode.last_valid)]
    public void A_copy_that_cant_be_written_holds_nobody_up(string blocked, int mode)
    {
        using var game = new FlowWorld();
        save(game, gems: 6);
        StorageFiles.copyFile("ud.ccd", "lvd.ccd");
        StorageFiles.store = new FullDisk(blocked);
        SceneParams.loadUserMode = mode;
        game.start("load_user");
        game.until(() => ui.Processing.EndIcon.ActiveInHierarchy);
        game.tap(ui.Processing.Button);
        game.until(() => game.Scene == "play");
        Assert.Equal(6, UserDataHolder.user.wallet.getGems());
    }

    [Fact]
    public void A_blocked_player_can_go_back_to_the_last_valid_copy()
    {
        using var game = new FlowWorld();
        save(game, gems: 8);
        StorageFiles.moveFile("ud.ccd", "lvd.ccd");
        Directory.GetFiles(StorageFiles.folder, "*ud.ccd*").ToList().ForEach(File.Delete);
        game.start("load_user");
        game.until(() => ui.LocalNotExist.isShown);
        Bhv.StateMch!.change(1001);
        Assert.Equal("saved data invalid", ui.InvalidUserObj.BlockedDesc.Label.Text);
        game.tap(ui.InvalidUserObj.LoadFromLVD);
        game.Test.step(40);
        game.tap(Assets.G.ui.system.SystemUIMgr.Inst.yesOrNo.Yes);
        game.until(() => game.Scene == "play");
        Assert.Equal(8, UserDataHolder.user.wallet.getGems());
    }

    /// <summary>The first click asks, the second acts.</summary>
    static void choose(FlowWorld game, Component button)
    {
        game.tap(button);
        game.tap(button);
    }

    static void startNewGame(FlowWorld game)
    {
        choose(game, ui.LocalNotExist.NewStart);
        game.until(() => game.Scene == "play");
    }

    static void closeHelp(FlowWorld game)
    {
        var help = Assets.G.ui.system.SystemUIMgr.Inst.helpConfirm;
        game.until(() => help.isShown);
        game.tap(help.Confirm);
        Assert.True(help.isShown, "A press that was meant for something else has closed the help.");
        game.Test.step(45);
        game.tap(help.Confirm);
        Assert.False(help.isShown);
    }

    static void save(FlowWorld game, int gems)
    {
        var user = UserDataHolder.Inst.createUserData();
        user.startNew();
        user.wallet.addGems(gems);
        Assert.True(user.saveLocal(null));
        UserDataHolder.Inst.releaseUserData();
        game.Test.step();
    }

    static void damageSaves()
    {
        foreach (var file in Directory.GetFiles(StorageFiles.folder, "*ud.ccd*")) File.WriteAllBytes(file, [1, 2, 3]);
    }
}
