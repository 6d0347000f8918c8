using Assets.game.user;
using Assets.Lib.treedata;
using SavedNode = Assets.Lib.treedata.Node;

namespace Tests.S.play.monkey;

/// <summary>Finds the sections in which two saved games differ.</summary>
static class SaveComparison
{
    /// <summary>Loading notes the moment in this section.</summary>
    const string lastSeen = "/201/1";

    public static byte[] write(GameUserData player)
    {
        var stream = new MemoryStream();
        player.save(new(stream));
        return stream.ToArray();
    }

    /// <summary>Each with its path of keys and both contents.</summary>
    public static List<string> differences(byte[] saved, byte[] again)
    {
        var found = new List<string>();
        compare(tree(saved), tree(again), "", found);
        return found;
    }

    static SavedNode tree(byte[] saved) => new Root(new(new MemoryStream(saved)));

    static void compare(SavedNode a, SavedNode b, string path, List<string> found)
    {
        var (before, after) = (values(a), values(b));
        if (before != after && path != lastSeen) found.Add($"{path} was {before} and is {after}");
        if (a.getChildren() is not { } children) return;
        foreach (var (key, child) in children) compare(child, b.getChildren()![key], $"{path}/{key}", found);
    }

    static string values(SavedNode node)
    {
        var stream = new MemoryStream();
        node.getData()?.write(new(stream));
        return Convert.ToHexString(stream.ToArray());
    }
}
