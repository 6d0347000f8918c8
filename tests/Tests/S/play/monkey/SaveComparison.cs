using Assets.game.user;
using Assets.Lib.treedata;
using SavedNode = Assets.Lib.treedata.Node;

namespace Tests.S.play.monkey;

/// <summary>Finds what a saved game holds and a later save of the same player lacks or has otherwise.</summary>
static class SaveComparison
{
    /// <summary>Loading notes the moment in this section, and what the time away has earned.</summary>
    const string stageProgress = "/201/1";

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
        if (a.getData() is { } before && b.getData() is { } after)
        {
            if (path == stageProgress)
            {
                before.getTimeRecorder(101).copyFrom(after.getTimeRecorder(101));
                before.setBigInt(102, after.getBigInt(102));
            }
            var (was, now) = (text(before), text(after));
            // Later releases may add keys, so the old values are laid over the new ones.
            after.merge(before);
            if (text(after) != now) found.Add($"{path} was {was} and is {now}");
        }
        else if (a.getData() != null) found.Add($"{path} has lost its values");
        if (a.getChildren() is not { } children) return;
        foreach (var (key, child) in children)
            if (b.getChildren()?.GetValueOrDefault(key) is { } kept) compare(child, kept, $"{path}/{key}", found);
            else found.Add($"{path}/{key} is gone");
    }

    static string text(TypedValueMap values)
    {
        var stream = new MemoryStream();
        values.write(new(stream));
        return Convert.ToHexString(stream.ToArray());
    }
}
