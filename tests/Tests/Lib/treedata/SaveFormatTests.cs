/*
 * Pins the binary form of saved values and of the node tree around them. A value map is a run of
 * chunks, each a tag, a count and then key and value pairs, closed by an end tag; nodes wrap such
 * maps and their children between tags of their own. Loading goes from bytes into an undeclared
 * map, which is then merged into one that declares the keys. The tests compare whole byte strings,
 * so changing a tag, a width or the order of chunks shows up here.
 */
using Assets.Lib.treedata;
using SavedNode = Assets.Lib.treedata.Node;

namespace Tests.Lib.treedata;

/// <summary>The bytes of saved values: a promise to every file that players have.</summary>
public class SaveFormatTests : IDisposable
{
    readonly TestWorld world = new();

    public void Dispose() => world.Dispose();

    static BinaryReader reader(string hex) => new(new MemoryStream(Convert.FromHexString(hex.Replace(" ", ""))));

    static string hex(TypedValueMap map)
    {
        var bytes = new MemoryStream();
        map.write(new BinaryWriter(bytes));
        return Convert.ToHexString(bytes.ToArray());
    }

    /// <summary>
    /// Numbers are little-endian, so FFDF0000 is 0xDFFF. Big numbers are stored as base 36 text and
    /// texts as UTF-8 with their length in bytes, hence 4 for the three letters of key 5.
    /// </summary>
    const string allKinds =
        "FFDF0000 01000000 01000000 01" +
        "FEDF0000 02000000 07000000 2C010000 02000000 FFFFFFFF" +
        "FDDF0000 01000000 03000000 0807060504030201" +
        "FCDF0000 02000000 04000000 05 2D6C666C73 0E000000 01 30" +
        "FBDF0000 01000000 05000000 04 68C3A921" +
        "FFCF0000 01000000 06000000 0A00000000000000 0B00000000000000" +
        "FECF0000 01000000 08000000 0C00000000000000 0D00000000000000 0E00000000000000" +
        "EEDF0000 01000000 09000000 02000000 05000000 06000000" +
        "FFFF0000";

    /// <summary>
    /// The kinds are declared in the reverse of their order in the file, to show that writing
    /// doesn't depend on it. Within a kind, keys aren't sorted: 7 stays before 2.
    /// </summary>
    static TypedValueMap declareAll()
    {
        var map = new TypedValueMap();
        map.declareIntArray(9, 2, 0);
        map.declareTimeWait(8);
        map.declareTimeRecorder(6);
        map.declareString(5, null);
        map.declareBigInt(4, 0);
        map.declareBigInt(14, 3);
        map.declareLong(3, 0);
        map.declareInt(7, 0);
        map.declareInt(2, 0);
        map.declareBool(1, false);
        return map;
    }

    [Fact]
    public void Every_kind_keeps_its_bytes()
    {
        var loaded = new TypedValueMap();
        loaded.read(reader(allKinds));
        var map = declareAll();
        // Fetched before the merge on purpose, so that the check on duration can tell a filled
        // object from a replaced one.
        var wait = map.getTimeWait(8);
        map.merge(loaded);

        Assert.True(map.getBool(1));
        Assert.Equal(300, map.getInt(7));
        Assert.Equal(0x0102030405060708, map.getLong(3));
        Assert.Equal(-1_000_000, map.getBigInt(4));
        Assert.Equal("hé!", map.getString(5));
        Assert.Equal(10, map.getTimeRecorder(6).localStart);
        Assert.Equal(14, wait.duration);                    // who kept the object sees the loaded wait
        Assert.Equal(6, map.getIntArrayAt(9, 1));
        Assert.Equal(allKinds.Replace(" ", ""), hex(map));
        // The merge takes the values out of the loaded map; only the end tag is left to write.
        Assert.Equal("FFFF0000", hex(loaded));
    }

    /// <summary>
    /// The rows cover repeated chunks, an unknown tag, counts and lengths beyond the data, a
    /// repeated key, a negative array length and a character that is no base 36 digit.
    /// </summary>
    [Theory]
    [InlineData("FEDF0000 00000000 FEDF0000 00000000 FFFF0000", "int32 delimiter 중복")]
    [InlineData("FFDF0000 00000000 FFDF0000 00000000 FFFF0000", "bool delimiter 중복")]
    [InlineData("FFEF0000 FFFF0000", "delimiter가 잘못되었음")]
    [InlineData("FEDF0000 FFFFFF7F 01000000 01000000", null)]                  // two billion values that aren't there
    [InlineData("FEDF0000 02000000 01000000 01000000 01000000 01000000 FFFF0000", null)]
    [InlineData("FBDF0000 01000000 01000000 FFFFFFFF07 41", null)]             // two billion letters that aren't there
    [InlineData("EEDF0000 01000000 01000000 FFFFFF7F 01000000", null)]
    [InlineData("EEDF0000 01000000 01000000 FFFFFFFF", null)]
    [InlineData("FCDF0000 01000000 01000000 01 21 FFFF0000", null)]
    public void Damaged_values_are_refused(string bytes, string? message)
    {
        // A message of null means that any exception will do.
        var error = Assert.ThrowsAny<Exception>(() => new TypedValueMap().read(reader(bytes)));
        if (message != null) Assert.Equal(message, error.Message);
    }

    [Fact]
    public void Nodes_are_read_with_their_children()
    {
        var root = new Root(reader("B90B0000 01000000 FEEF0000 02000000" +
            "07000000 FFEF0000 FEDF0000 01000000 03000000 FA000000 FFFF0000 FFFF0000" +
            "09000000 FEEF0000 00000000 FFFF0000 FFFF0000"));
        Assert.Equal(3001u, root.version);
        Assert.Equal([7, 9], root.getChildren()!.Keys);
        Assert.Equal(250, root.getChildren()![7].getData()!.getInt(3));
        // A node without a children section has null, while one with a section of zero children
        // has an empty collection.
        Assert.Null(root.getChildren()![7].getChildren());
        Assert.Empty(root.getChildren()![9].getChildren()!);

        // Another key of the root is only a warning.
        Assert.Equal(1, new Root(reader("B90B0000 05000000 FFFF0000")).getKey());
    }

    /// <summary>
    /// A value tag in place of a node tag, two children with key 7, and a count with no children
    /// behind it.
    /// </summary>
    [Theory]
    [InlineData("01000000 FFDF0000", "wrong delimiter")]
    [InlineData("01000000 FEEF0000 02000000 07000000 FFFF0000 07000000 FFFF0000 FFFF0000", null)]
    [InlineData("01000000 FEEF0000 FFFFFF7F", null)]
    public void Damaged_nodes_are_refused(string bytes, string? message)
    {
        var error = Assert.ThrowsAny<Exception>(() => new SavedNode().read(reader(bytes)));
        if (message != null) Assert.Equal(message, error.Message);
    }

    [Fact]
    public void Endless_nesting_ends_in_an_error()
    {
        // Each repeat opens one more level: key 1, the children tag and a count of 1.
        var bytes = string.Concat(Enumerable.Repeat("01000000 FEEF0000 01000000", 200_000));
        // The depth has to be limited while reading, because a stack overflow can't be caught in
        // .NET and would end the whole test run.
        Assert.Throws<InvalidDataException>(() => new SavedNode().read(reader(bytes)));
    }
}
