using System.Security.Cryptography;
using Assets.data.user;
using Assets.Lib.treedata;
using SavedNode = Assets.Lib.treedata.Node;

namespace Tests.data.user;

public class UserDataTreeTests : IDisposable
{
    readonly TestWorld world = new();

    public void Dispose() => world.Dispose();

    static byte[] plain(TestUser user)
    {
        var bytes = new MemoryStream();
        user.save(new BinaryWriter(bytes));
        return bytes.ToArray();
    }

    static BinaryReader reader(byte[] bytes) => new(new MemoryStream(bytes));

    /// <summary>The stream of a saved game, byte for byte. It must never change.</summary>
    [Fact]
    public void A_saved_game_keeps_its_bytes()
    {
        var bytes = plain(new());
        var tree = "B90B0000 01000000 FEEF0000 02000000" +
            "02000000 FEEF0000 01000000" +
            "07000000 FFEF0000" +
            "FEDF0000 01000000 01000000 05000000" +
            "FCDF0000 01000000 02000000 02 3273" +
            "FBDF0000 01000000 03000000 06 6E6F626F6479" +
            "FECF0000 01000000 04000000 000000000000000000000000000000000000000000000000" +
            "FFFF0000 FFFF0000" +
            "FFFF0000" +
            "03000000 FFFF0000" +
            "FFFF0000";
        var expected = Convert.FromHexString(tree.Replace(" ", "")).ToList();
        for (var i = 0; i < 32; i++) expected.AddRange(BitConverter.GetBytes(0x7FFFFFFF - i));
        for (var i = 1; i <= 32; i++) expected.AddRange(BitConverter.GetBytes(i));
        expected.AddRange(SHA256.HashData([.. expected]));
        Assert.Equal(expected, bytes);
    }

    [Fact]
    public void Older_files_end_behind_the_checked_block()
    {
        var old = new TestUser();
        old.hero.saved.level.value = 9;
        var bytes = plain(old);
        var user = new TestUser();
        user.load(reader(bytes[..^(32 + 128)]));
        Assert.Equal(9, user.hero.saved.level.value);
    }

    [Fact]
    public void A_damaged_stream_changes_nothing()
    {
        var old = new TestUser();
        old.hero.saved.level.value = 9;
        var bytes = plain(old);
        var user = new TestUser();
        for (var i = 4; i < bytes.Length; i++)
        {
            bytes[i] ^= 16;
            // Only the root's own key may be wrong, which is a warning; the checksum still finds it.
            Assert.ThrowsAny<Exception>(() => user.load(reader(bytes)));
            bytes[i] ^= 16;
        }
        var trailer = bytes.Length - 32 - 256;
        bytes[trailer + 16 * 4]++;
        Assert.Equal("dummy data is wrong", Assert.ThrowsAny<Exception>(() => user.load(reader(bytes))).Message);
        Assert.Equal(5, user.hero.saved.level.value);
        Assert.DoesNotContain("loaded", user.hero.heard);
    }

    [Fact]
    public void A_section_reaches_its_parents_state_at_once()
    {
        var user = new TestUser();
        var late = new Hero();
        late.eventStarted += _ => late.heard.Add("started");
        user.shop.own(1, late);
        Assert.Equal(["build", "start", "started"], late.heard);
        Assert.Same(user.shop, late.typedParent);
        Assert.False(late.attach(2, user.town));

        user.dispose();
        Assert.Equal("stop", late.heard[^1]);
        Assert.Equal(LifeState.destroyed, late.lifeState);
        Assert.True(late.isKeyInvalid());
        Assert.Null(late.parent);
    }

    [Fact]
    public void Only_branches_that_ask_are_ticked()
    {
        var user = new TestUser();
        user.tick(0.015f);
        user.hero.setWantsTick(true);
        Assert.True(user.wantsTick);
        user.tick(0.015f);
        Assert.Equal(["build", "start", "tick"], user.hero.heard);
        user.town.setWantsTick(true);
        user.hero.setWantsTick(false);
        Assert.True(user.wantsTick);
        user.town.setWantsTick(false);
        Assert.False(user.wantsTick);
        Assert.False(user.wantsUpdate);
    }

    [Fact]
    public void A_section_that_fails_stops_no_other_clock()
    {
        using var world = new TestWorld();
        world.expectErrors();
        var user = new TestUser();
        var before = user.own(50, new Failing()).own(1, new Hero());
        var after = user.own(51, new Hero());
        foreach (var section in (UserDataObject[])[user.child(50), before, after]) section.setWantsTick(true);
        user.tick(1);
        Assert.Equal(("tick", "tick", 1), (before.heard[^1], after.heard[^1], world.Errors.Count));
    }

    [Fact]
    public void Keys_of_sections_are_used_once()
    {
        var user = new TestUser();
        Assert.Throws<DuplicatedKeyException>(() => user.own(2, new Section()));
        Assert.Throws<DuplicatedLegacyKeyException>(() => user.addLegacyKey(3));
        user.addLegacyKey(4);
        Assert.Throws<LegacyKeyException>(() => user.own(4, new Section()));
        Assert.Throws<RemoveChildException>(() => user.town.detach());
        Assert.Throws<InvalidOperationException>(() => user.hero.createData<HeroData>());
    }

    [Fact]
    public void A_file_with_a_removed_section_changes_nothing()
    {
        var user = new TestUser();
        var file = new Root();
        var level = new TypedValueMap();
        level.declareInt(1, 9);
        file.addChild(2)!.addChild(7)!.setData(level);
        file.addChild(40);
        Assert.Equal("removed key: 40", Assert.Throws<RemovedKeyException>(() => user.merge(file)).Message);
        Assert.Equal(5, user.hero.saved.level.value);
        user.addLegacyKey(40);
        user.merge(file);
        Assert.Equal(9, user.hero.saved.level.value);

        var surplus = new SavedNode(2);
        surplus.setData(new());
        Assert.Equal("deleted data: 2", Assert.Throws<DeletedDataException>(() => user.town.merge(surplus)).Message);

        var unknown = new TypedValueMap();
        unknown.declareInt(99, 1);
        surplus = new SavedNode(7);
        surplus.setData(unknown);
        Assert.Equal("Framework.user.Data removed key: 99",
            Assert.Throws<RemovedKeyException>(() => user.hero.merge(surplus)).Message);
    }

    [Fact]
    public void New_data_must_hold_its_defaults()
    {
        var user = new TestUser();
        user.verifyDefaults();
        Assert.True(user.isValid);
        user.hero.saved.level.value = 6;
        Assert.Throws<CheckFailedException>(user.verifyDefaults);
        Assert.False(user.isValid);
        user.hero.saved.reset();
        user.verifyDefaults();
    }

    sealed class Failing : UserDataNode
    {
        protected override void onTick(float dt) => throw new InvalidOperationException();
    }
}
