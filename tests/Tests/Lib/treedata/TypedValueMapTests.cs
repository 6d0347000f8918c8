/*
 * Checks the rules for keys in saved data: how they are declared, merged, retired and given to
 * nodes. Code declares each key with a default, and merge then lays loaded values over those
 * defaults. A loaded key that is unknown stops the merge unless it was declared as legacy. The
 * last tests cover the text form of big numbers, the keys of nodes and the registry of chunk tags.
 */
using Assets.Lib.console;
using Assets.Lib.treedata;
using SavedNode = Assets.Lib.treedata.Node;

namespace Tests.Lib.treedata;

public class TypedValueMapTests : IDisposable
{
    readonly TestWorld world = new();
    readonly TypedValueMap map = new();

    public void Dispose() => world.Dispose();

    /// <summary>
    /// Stands in for a map read from a file: the defaults given to the declare calls play the part
    /// of stored values.
    /// </summary>
    static TypedValueMap loaded(Action<TypedValueMap> declare)
    {
        var map = new TypedValueMap();
        declare(map);
        return map;
    }

    [Fact]
    public void A_key_is_declared_once_in_all_kinds()
    {
        map.declareInt(5, 0);
        // All kinds share one key space, so an int and a string can't both use 5.
        var error = Assert.Throws<DuplicatedKeyException>(() => map.declareString(5, ""));
        Assert.Equal((5, "duplicated key: 5"), (error.key, error.Message));
        // The rule holds in both directions: a key in use can't become legacy, and a legacy key
        // can't be declared again.
        Assert.Throws<LegacyKeyException>(() => map.declareLegacy(5));
        map.declareLegacy(9);
        Assert.Equal("legacy key: 9", Assert.Throws<LegacyKeyException>(() => map.declareLong(9, 0)).Message);
        Assert.Equal(-1, new RemovedKeyException("text").key);
    }

    [Fact]
    public void A_removed_key_leaves_everything_as_it_was()
    {
        map.declareInt(1, 10);
        map.declareLong(2, 20);
        var file = loaded(m => { m.declareInt(1, 11); m.declareLong(2, 21); m.declareString(12, "x"); });
        // Key 12 isn't declared in the target. The merge must find that out before it changes
        // anything, or keys 1 and 2 would be left half loaded.
        Assert.Equal(12, Assert.Throws<RemovedKeyException>(() => map.merge(file)).key);
        Assert.Equal((10, 20), (map.getInt(1), map.getLong(2)));

        map.declareLegacy(12);
        // The refused merge also left the file's map intact, so the same map can be merged once 12
        // is legacy, and its value is dropped.
        map.merge(file);
        Assert.Equal((11, 21), (map.getInt(1), map.getLong(2)));
    }

    [Theory]
    [InlineData(3, new[] { 7, 7, 7, 1, 1 })]
    [InlineData(5, new[] { 7, 7, 7, 7, 7 })]
    [InlineData(7, new[] { 7, 7, 7, 7, 7 })]
    public void An_array_keeps_its_declared_length(int storedLength, int[] expected)
    {
        map.declareIntArray(1, 5, 1);
        map.merge(loaded(m => m.declareIntArray(1, storedLength, 7)));
        // Three stored values fill the front and the default 1 fills the rest; of seven, the last
        // two are cut off.
        Assert.Equal(expected, Enumerable.Range(0, map.getIntArrayLength(1)).Select(i => map.getIntArrayAt(1, i)));
    }

    [Fact]
    public void Only_declared_texts_can_be_set()
    {
        map.declareString(1, "a");
        map.setString(1, null);
        // A null text is kept as an empty one.
        Assert.Equal("", map.getString(1));
        Assert.Throws<KeyNotFoundException>(() => map.setString(2, "b"));
        // Key 1 exists, but as a string, so asking for an int fails like a missing key.
        Assert.Throws<KeyNotFoundException>(() => map.getInt(1));
    }

    [Fact]
    public void Big_numbers_have_a_text_of_their_own()
    {
        // Base 36 with digits 0 to 9 and a to z: 35 is z and 36 is 10. Writing gives lower case,
        // reading takes either.
        foreach (var (number, text) in new[] { (-1_000_000, "-lfls"), (0, "0"), (35, "z"), (36, "10") })
        {
            Assert.Equal(text, TypedValueMap.bigIntToText(number));
            Assert.Equal(number, TypedValueMap.bigIntFromText(text.ToUpperInvariant()));
        }
        // Text without digits gives null instead of an exception.
        Assert.Null(TypedValueMap.bigIntFromText("-"));
        Assert.Null(TypedValueMap.bigIntFromText(""));
        Assert.Null(TypedValueMap.bigIntToText(null));
    }

    [Fact]
    public void A_node_gets_its_key_once()
    {
        // The new console is kept at hand because setKey reports a refusal only as a line there.
        var lines = Ctrl.Inst.console = new(9, 999);
        var node = new SavedNode();
        node.setKey(0);
        Assert.Equal("Lib.treedata.Object setKey failed. invalid input key", lines.newest!.text);
        Assert.True(node.isKeyInvalid());
        node.setKey(4);
        node.setKey(7);
        Assert.Equal("Lib.treedata.Object setKey failed. already built", lines.newest!.text);
        Assert.Equal(4, node.getKey());
        // A key that is set can be replaced only after a reset.
        node.resetKey();
        node.setKey(7);
        Assert.Equal(7, node.getKey());
        Assert.NotNull(node.addChild(3));
        // A child key that is taken gives null, not the existing child.
        Assert.Null(node.addChild(3));
    }

    [Fact]
    public void Tags_are_registered_once()
    {
        Assert.Equal(0xDFEE, ChunkTag.code("INT32_ARRAY"));
        // Both the number and the name must be new: here the number is taken, in the next line the
        // name.
        Assert.False(ChunkTag.register("NEW", ChunkTag.data));
        Assert.False(ChunkTag.register("DATA", 1));
    }
}
