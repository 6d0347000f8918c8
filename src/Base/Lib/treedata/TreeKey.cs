namespace Assets.Lib.treedata;

/// <summary>Keys of saved nodes: 1 and up. The root's is 1.</summary>
public static class TreeKey
{
    public const int none = 0;
    public const int first = 1;

    public static bool isInvalid(int key) => key < first;

    public static bool isNone(int key) => key == none;
}
