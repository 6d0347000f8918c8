using Assets.game.user;
using Assets.Lib.file;
using Assets.Lib.treedata;
using Tests.S.play.monkey;
using SavedNode = Assets.Lib.treedata.Node;

namespace Tests.game.user;

public class RestartTests
{
    static readonly string folder = Path.Combine(AppContext.BaseDirectory, "game", "user", "releases");

    public static TheoryData<string> Saves => [.. Directory.GetFiles(folder, "*.ccd", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(folder, file))];

    /// <summary>What a purchase forgets to refresh shows up here, because loading computes it anew.</summary>
    [Fact]
    public void A_restart_changes_no_number()
    {
        using var world = new TestWorld();
        world.World.Clock.Local = static () => 639_000_000_000_000_000;
        var user = TestPlayer.createWithGameTables();
        user.startNew();
        user.enrich(isVeteran: true);
        Assert.True(user.saveLocal(null));
        var before = values(user);

        user = UserDataHolder.Inst.createUserData();
        Assert.True(user.loadLocal(null));
        var after = values(user);
        Assert.True(before.Count > 10_000, "The numbers weren't found.");
        Assert.Empty(before.Keys.Union(after.Keys)
            .Where(path => before.GetValueOrDefault(path) != after.GetValueOrDefault(path))
            .Select(path => $"{path} was {before.GetValueOrDefault(path)} and is {after.GetValueOrDefault(path)}"));
    }

    /// <summary>Each release leaves some games beside this test. Players have such files for ever, so none is replaced.</summary>
    [Theory]
    [MemberData(nameof(Saves))]
    public void The_games_of_all_releases_load_with_all_that_they_hold(string save)
    {
        using var world = new TestWorld();
        var user = load(save);
        string[] helpsThatNoLongerCome = ["/20101/10003 is gone", "/20101/60006 is gone", "/20101/990001 is gone"];
        Assert.Empty(SaveComparison.differences(decrypted("ud.ccd"), SaveComparison.write(user)).Except(helpsThatNoLongerCome));
        Assert.All(user.hero.skills.skills, static skill => Assert.InRange(skill.level, 0, skill.maxLevel));
    }

    /// <summary>The stages at which things open move from release to release.</summary>
    [Fact]
    public void What_a_player_had_stays_open_wherever_its_stage_goes()
    {
        using var world = new TestWorld();
        var user = load("1/day-30.ccd");
        var (hero, dungeons, later) = (user.hero, user.stage.dungeonList.dungeons, (int)user.stage.stageProgress.bestStage + 1);
        var companions = user.companions.getCompanions();
        foreach (var skill in hero.skills.skills) skill.unlockCondition.requireStage(later);
        foreach (var spell in hero.spells.spells) spell.unlock.requireStage(later);
        foreach (var archery in hero.archery.skills) archery.unlockCondition.requireStage(later);
        foreach (var dungeon in dungeons) dungeon.unlockCondition.requireStage(later);
        foreach (var companion in companions) companion.unlockCondition.requireStage(later);
        Assert.Equal(["evolve_power", "jump_stage", "town_start"], hero.skills.skills.Where(skill => skill.isLocked).Select(skill => skill.name).Order());
        Assert.Equal([101, 201, 301], companions.Where(companion => !companion.isLocked).Select(companion => companion.getKindId()));
        Assert.DoesNotContain(RefusalCode.Locked, hero.spells.spells.Select(spell => spell.levelUpAvailability)
            .Concat(hero.archery.skills.Select(archery => archery.levelUpCheck)).Concat(dungeons.Select(dungeon => dungeon.entryCheck)));
    }

    /// <summary>Wherever it comes from, one odd number must not cost the whole game.</summary>
    [Theory]
    [InlineData("801/101/201/10101004", 1)]         // a companion's trait
    [InlineData("801/101/201/101", 1)]              // the one that strengthens the bow
    [InlineData("101/1", 101)]                      // the bow's grade
    [InlineData("701/1", 2)]                        // the tutorial's step
    public void A_number_out_of_range_costs_nobody_his_game(string section, int key)
    {
        using var world = new TestWorld();
        StorageFiles.writeAllBytes(File.ReadAllBytes(Directory.GetFiles(folder, "veteran.ccd", SearchOption.AllDirectories)[0]), "ud.ccd");
        var saved = new Root(new(new MemoryStream(decrypted("ud.ccd"))));
        var values = section.Split('/').Aggregate((SavedNode)saved, static (node, child) => node.getChildren()![int.Parse(child)]).getData()!;
        try { values.setInt(key, 1_000_000_000); }
        catch (KeyNotFoundException) { values.setLong(key, long.MaxValue); }
        if (section == "701/1") values.setInt(1, (int)TutorialState.running);
        var user = TestPlayer.createWithGameTables();
        user.prepareLoad();
        user.merge(saved);
        user.finishLoad();
        user.tick(GameTime.FixedStep);
        Assert.InRange(user.hero.bow.getEvolveLevel(), 0, 100);
        Assert.InRange(user.tutorial.tutorials[0].step, 0, user.tutorial.tutorials[0].stepCount);
    }

    static GameUserData load(string save)
    {
        StorageFiles.writeAllBytes(File.ReadAllBytes(Path.Combine(folder, save)), "ud.ccd");
        var user = TestPlayer.createWithGameTables();
        Assert.True(user.loadLocal(null));
        return user;
    }

    static Dictionary<string, string> values(GameUserData user)
    {
        user.attendance.refreshAllRewards();        // as the calendar's window does before it shows them
        return PublicValues.of(user);
    }

    static byte[] decrypted(string name)
    {
        using var file = new CryptoFile();
        var plain = new MemoryStream();
        file.openReader(name)!.BaseStream.CopyTo(plain);
        return plain.ToArray();
    }
}
