using Assets.Lib.file;

namespace Tests.data.user;

/// <summary>Saves must survive everything that happens to real files.</summary>
public class SaveSafetyTests
{
    const int players = 40;
    const int sessions = 10;

    [Fact]
    public void The_newest_whole_save_always_loads()
    {
        var folder = Path.Combine(Path.GetTempPath(), "ashbow-tests", Guid.NewGuid().ToString("N"));
        var loads = 0;
        for (var player = 1; player <= players; player++)
        {
            Directory.CreateDirectory(folder);
            try { loads += new Player(folder, new((ulong)player)).play(); }
            catch (Exception e) { throw new InvalidOperationException($"Player {player}: {e.Message}", e); }
            finally { Directory.Delete(folder, recursive: true); }
        }
        Assert.InRange(loads, players * sessions / 2, players * sessions);
    }

    /// <summary>Plays and saves while the disk fails, the program is killed and files are damaged.</summary>
    sealed class Player(string folder, RandomSource random)
    {
        /// <summary>Without its last bytes, which only guard the others, a file still loads.</summary>
        const int harmlessEnd = 176;

        readonly Dictionary<string, int> levels = [];       // by the bytes of a whole file
        long now = new DateTime(2026, 3, 1).Ticks;
        int level = 5;

        public int play()
        {
            var loads = 0;
            for (var session = 0; session < sessions; session++)
            {
                using var world = new World();
                world.Clock.Local = () => now;
                StorageFiles.folder = folder;
                var disk = new FailingStore(random);
                StorageFiles.store = disk;

                var user = new TestUser();
                Assert.Equal(newest != null, TestUser.codeOf(user.loadLocal) == 1);
                if (newest == null) user.startNew();
                else
                {
                    Assert.Equal(newest, user.hero.saved.level.value);
                    loads++;
                }
                user.unlockSave();
                for (var saves = random.next(1, 6); saves > 0; saves--) save(user, disk);
                damage();
            }
            return loads;
        }

        void save(TestUser user, FailingStore disk)
        {
            now += random.nextLong(1, 100 * TimeSpan.TicksPerSecond);
            user.hero.saved.level.value = ++level;
            using (var copy = new CryptoFile())
            {
                using (var writer = copy.openWriter()!) user.save(writer);
                levels[Convert.ToBase64String(copy.getBytes()!)] = level;
            }
            if (random.next(3) == 0) disk.failAfter(random.next(12), kill: random.next(2) == 0);
            var before = newest;
            var saved = user.save(level) == 1;
            Assert.True(saved ? newest == level : newest >= before || before == null, $"{before} became {newest}");
        }

        /// <summary>Cuts files, turns one bit of them or empties them, but leaves a whole one.</summary>
        void damage()
        {
            var whole = copies.Prepend(last).Where(file => levelIn(file) != null).ToList();
            for (var hits = random.next(3) == 0 ? random.next(whole.Count) : 0; hits > 0; hits--)
            {
                var target = whole[random.next(whole.Count)];
                whole.Remove(target);
                var bytes = File.ReadAllBytes(target);
                if (random.next(2) == 0) bytes[random.next(bytes.Length)] ^= (byte)(1 << random.next(8));
                else bytes = bytes[..random.next(bytes.Length - harmlessEnd)];
                File.WriteAllBytes(target, bytes);
            }
        }

        /// <summary>What must load next.</summary>
        int? newest => levelIn(last) ?? copies.Max(levelIn);

        string last => Path.Combine(folder, "ud.ccd");

        IEnumerable<string> copies => Enumerable.Range(0, 8).Select(i => $"{last}.b{i}").Append(Path.Combine(folder, "oud.ccd"));

        int? levelIn(string file) =>
            File.Exists(file) && levels.TryGetValue(Convert.ToBase64String(File.ReadAllBytes(file)), out var found) ? found : null;
    }
}
