using Assets.data.user;
using Assets.Lib.file;

namespace Tests.data.user;

public class SaveFilesTests : IDisposable
{
    readonly TestWorld world = new();
    long now = new DateTime(2026, 3, 1).Ticks;

    public SaveFilesTests() => world.World.Clock.Steady = world.World.Clock.Local = () => now;

    public void Dispose() => world.Dispose();

    static TestUser newPlayer()
    {
        var user = new TestUser();
        Assert.True(user.startNew());
        return user;
    }

    static string[] files() => [.. Directory.GetFiles(StorageFiles.folder).Select(f => Path.GetFileName(f)).Order(StringComparer.Ordinal)];

    static void deleteBackups()
    {
        foreach (var file in Directory.GetFiles(StorageFiles.folder, "ud.ccd.b*")) File.Delete(file);
    }

    static int load(TestUser user) => TestUser.codeOf(user.loadLocal);

    [Fact]
    public void Backups_are_made_three_at_a_time()
    {
        var user = newPlayer();
        Assert.Equal(1, user.save(1));
        Assert.Equal(["ud.ccd", "ud.ccd.b0", "ud.ccd.b1", "ud.ccd.b2"], files());
        now += 5 * TimeSpan.TicksPerSecond;
        Assert.Equal(1, user.save(2));
        Assert.Equal(["oud.ccd", "ud.ccd", "ud.ccd.b0", "ud.ccd.b1", "ud.ccd.b2", "ud.ccd.b3", "ud.ccd.b4", "ud.ccd.b5"], files());
        Assert.Equal(2, user.localSaveQuery.successCount);
    }

    /// <summary>Slot 7 is for copies that go back 47 minutes of play. A night in between doesn't make them older.</summary>
    [Theory]
    [InlineData(0, "")]
    [InlineData(2900, "6 7")]
    [InlineData(-1, "0 1 2")]           // the clock was set back
    [InlineData(0, "5 6 7", 600)]       // seven are due
    public void Backups_are_renewed_when_they_are_old_enough_the_oldest_first(int secondsBeforeTheLastSave, string renewed, int apart = 0)
    {
        newPlayer().save(1);
        var evening = new DateTime(2026, 2, 1);
        File.SetLastWriteTimeUtc(StorageFiles.storagePath("ud.ccd"), evening);
        for (var slot = 0; slot < 8; slot++)
        {
            var file = StorageFiles.storagePath($"ud.ccd.b{slot}");
            File.WriteAllText(file, "old");
            File.SetLastWriteTimeUtc(file, evening.AddSeconds((slot >= 6 || secondsBeforeTheLastSave < 0 ? -secondsBeforeTheLastSave : 0) - apart * slot));
        }
        newPlayer().save(2);
        Assert.Equal(renewed, string.Join(' ', Enumerable.Range(0, 8).Where(slot => StorageFiles.fileSize($"ud.ccd.b{slot}") > 3)));
    }

    [Fact]
    public void A_backup_goes_only_when_the_next_one_is_whole()
    {
        var user = newPlayer();
        user.save(1);
        var before = StorageFiles.readAllBytes("ud.ccd.b0");
        now += TimeSpan.TicksPerHour;
        StorageFiles.store = new FullDisk("sving.tmp", filler: "oud.ccd");      // has room for the save and for no copy of it
        Assert.Equal(1, user.save(2));
        Assert.Equal(before, StorageFiles.readAllBytes("ud.ccd.b0"));
    }

    [Fact]
    public void On_a_full_disk_the_youngest_backup_makes_room_for_the_save()
    {
        var user = newPlayer();
        user.save(1);
        StorageFiles.store = new FullDisk("sving.tmp", filler: "ud.ccd.b0");
        Assert.Equal(1, user.save(2));
        StorageFiles.store = new FullDisk("sving.tmp");
        Assert.Equal(312, user.save(3));
        Assert.Equal(["oud.ccd", "ud.ccd", "ud.ccd.b2", "ud.ccd.b3", "ud.ccd.b4", "ud.ccd.b5"], files());
        user = new();
        load(user);
        Assert.Equal(2, user.hero.saved.level.value);
    }

    [Theory]
    [InlineData(3002, false)]
    [InlineData(3001, true)]
    public void A_save_of_a_newer_version_stays_untouched(uint version, bool hasMore)
    {
        var newer = new TestUser { version = version };
        if (hasMore) newer.own(9, new Section());
        newer.startNew();
        newer.save(1);
        newer.save(2);
        var user = new TestUser();
        Assert.Equal(316, load(user));
        Assert.Equal((5, false), (user.hero.saved.level.value, user.isLoaded));
        Assert.Equal(["local_load 316 ud.ccd"], user.reports);
    }

    [Theory]
    [InlineData("ud.ccd")]
    [InlineData("sving.tmp")]
    public void A_folder_in_the_place_of_the_save_is_moved_away(string name)
    {
        Directory.CreateDirectory(StorageFiles.storagePath(name));
        Assert.Equal(1, newPlayer().save(3));
        var user = new TestUser();
        Assert.Equal(1, load(user));
        Assert.Equal(3, user.hero.saved.level.value);
    }

    [Fact]
    public void Nothing_is_saved_before_there_is_a_game()
    {
        var user = new TestUser();
        Assert.Equal(10011, user.save(1));
        Assert.False(Directory.Exists(StorageFiles.folder));
        Assert.Equal(401, load(user));
        Assert.True(user.markNew());
        Assert.Equal(10011, user.save(1));
        Assert.False(user.startNew());
        user.unlockSave();
        Assert.Equal(1, user.save(1));
        Assert.Equal(10011, load(user));

        user = new();
        Assert.Equal(1, load(user));
        Assert.Equal(302, load(user));
        Assert.True(user is { isLoadedFromLocal: true, saveLocked: true });
    }

    [Fact]
    public void An_unreadable_file_is_passed_over_and_kept()
    {
        var user = newPlayer();
        user.save(1);
        user.save(2);
        var damaged = StorageFiles.readAllBytes("ud.ccd")[..^16];
        damaged[40] ^= 1;
        StorageFiles.writeAllBytes(damaged, "ud.ccd");
        deleteBackups();

        user = new();
        Assert.Equal(1, load(user));
        Assert.Equal(1, user.hero.saved.level.value);
        Assert.Equal(["local_load 313 ud.ccd", "local_load 1 oud.ccd"], user.reports);
        user.unlockSave();
        user.save(3);
        Assert.Equal(damaged, StorageFiles.readAllBytes("ud.ccd.damaged0"));

        // The file that had loaded is still the one before the last.
        StorageFiles.deleteFile("ud.ccd");
        deleteBackups();
        user = new();
        load(user);
        Assert.Equal(1, user.hero.saved.level.value);
    }

    /// <summary>The last save may be missing, and the clock may have been wrong when it was made.</summary>
    [Theory]
    [InlineData(null, "ud.ccd.b1 oud.ccd ud.ccd.b0")]
    [InlineData(null, "oud.ccd ud.ccd.b1 ud.ccd.b0", 23)]
    [InlineData(25, "ud.ccd.b0 ud.ccd.b1 oud.ccd")]
    [InlineData(-2, "oud.ccd ud.ccd.b0 ud.ccd.b1")]
    public void The_newest_copy_is_tried_first_and_one_from_after_the_last_save_last(int? lastSave, string order, int saveBefore = -2)
    {
        foreach (var (file, hours) in new[] { ("ud.ccd", lastSave), ("oud.ccd", saveBefore), ("ud.ccd.b0", 24), ("ud.ccd.b1", -1) })
        {
            if (hours == null) continue;
            StorageFiles.writeAllBytes([1], file);
            File.SetLastWriteTimeUtc(StorageFiles.storagePath(file), new DateTime(world.World.Clock.Utc()).AddHours(hours.Value));
        }
        Assert.Equal(order, string.Join(' ', SaveFiles.copiesOf("ud.ccd", backups: 2)));
    }

    [Fact]
    public void Without_a_readable_file_the_worst_trouble_is_told()
    {
        StorageFiles.writeAllBytes([], "ud.ccd");
        Assert.Equal(304, load(new()));
        StorageFiles.writeAllBytes(new byte[17], "oud.ccd");
        Assert.Equal(313, load(new()));
    }

    [Fact]
    public void The_copy_of_the_last_valid_data_opens_when_nothing_else_does()
    {
        Assert.False(LastValidLoadQuery.lastValidFile.Exists);
        Assert.Equal(401, TestUser.codeOf(new TestUser().loadLastValid));
        var user = newPlayer();
        user.save(4);
        Assert.Equal(303, TestUser.codeOf(done => user.writeLastValid([], done)));
        Assert.Equal(303, TestUser.codeOf(done => user.writeLastValidFromFile("missing", done)));
        Assert.Equal(1, TestUser.codeOf(done => user.writeLastValidFromFile("ud.ccd", done)));
        Assert.Equal(1, TestUser.codeOf(done => user.writeLastValid(StorageFiles.readAllBytes("ud.ccd"), done)));

        user = new();
        Assert.Equal(1, TestUser.codeOf(user.loadLastValid));
        Assert.Equal((4, LoadSource.last_valid), (user.hero.saved.level.value, user.loadSource));
    }
}
