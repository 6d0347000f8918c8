using Assets.G;
using Assets.game.core;
using Assets.Lib.sound;

namespace Tests.game.core;

public class OptionsTests : IDisposable
{
    readonly TestWorld test = new();

    public OptionsTests() => new TestTables().load();

    public void Dispose() => test.Dispose();

    [Fact]
    public void A_fresh_install_has_everything_on_and_no_language()
    {
        Assert.True(StoredSettings.hitFx && StoredSettings.victorySound && StoredSettings.gemConfirmInShop);
        Assert.Equal((NoticePosition.bottom_left, 0), (StoredSettings.noticePosition, StoredSettings.language));
    }

    [Fact]
    public void Stored_values_reach_the_running_game_once()
    {
        test.World.Preferences.setInt("EnableHitFx", 2);
        test.World.Preferences.setInt("NotificationUIPosition", 5);
        test.World.Preferences.setInt("EnableMusic", 0);

        Assert.True(StoredSettings.applyStoredSettings());
        Assert.False(GameOptions.Inst.hitFx);
        Assert.Equal((0, 1), (SoundManager.Inst.musicVolume.level, SoundManager.Inst.fxVolume.level));
        Assert.Equal(NoticePosition.top_right, GameOptions.Inst.noticePosition);
        Assert.Equal(NoticePosition.bottom_left, GameOptions.Inst.nextNoticePosition);

        test.World.Preferences.setInt("EnableHitFx", 1);
        Assert.False(StoredSettings.applyStoredSettings());
        Assert.False(GameOptions.Inst.hitFx);
    }

    /// <summary>Whoever adds a setting forgets no place that must know it.</summary>
    [Fact]
    public void Each_choice_holds_in_the_next_game()
    {
        var options = typeof(GameOptions).GetProperties().Where(option => option.PropertyType == typeof(bool)).ToList();
        foreach (var option in options)
        {
            typeof(StoredSettings).GetProperty(option.Name)!.SetValue(null, false);
            option.SetValue(GameOptions.Inst, true);
        }
        StoredSettings.applyStoredSettings();
        Assert.Empty(options.Where(option => (bool)option.GetValue(GameOptions.Inst)!).Select(option => option.Name));
    }

    [Fact]
    public void What_changed_without_a_save_is_stored_when_the_program_ends()
    {
        var folder = Directory.CreateTempSubdirectory("ashbow-tests").FullName;
        using (new World { DataFolder = folder })
        {
            new TestTables().load();
            StoredSettings.confirmedTermsKo = 20210513;
            AppExit.quitApplication();
        }
        using (new World { DataFolder = folder }) Assert.Equal(20210513, StoredSettings.confirmedTermsKo);
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Listeners_hear_of_changes_only()
    {
        var heard = new List<bool>();
        GameOptions.Inst.hitFxChanged += heard.Add;
        StoredSettings.hitFx = true;
        StoredSettings.hitFx = false;
        Assert.Equal([false], heard);
        Assert.False(StoredSettings.hitFx);
    }

    [Theory]
    [InlineData(1920, 1080, 800, 450)]
    [InlineData(1600, 1200, 640, 480)]
    [InlineData(2400, 1440, 800, 480)]
    public void Phones_draw_480_high_or_800_wide(int width, int height, int designWidth, int designHeight) =>
        Assert.Equal((designWidth, designHeight), PhoneDisplay.designSize(width, height));
}
