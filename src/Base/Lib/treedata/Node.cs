namespace Assets.Lib.treedata;

/// <summary>
/// A node as it stands in a file: values and children, free of the live game. Its content comes from outside
/// and may be damaged, so nothing is allocated by a count and the depth is limited.
/// </summary>
public class Node : Object
{
    /// <summary>The game's own tree is less than ten deep.</summary>
    const int mostDepth = 64;

    TypedValueMap? data;
    OrderedDictionary<int, Node>? children;

    public Node() { }

    public Node(int key) => setKey(key);

    public TypedValueMap? getData() => data;

    public void setData(TypedValueMap? data) => this.data = data;

    /// <summary>None when the file has no list of children here.</summary>
    public IReadOnlyDictionary<int, Node>? getChildren() => children;

    /// <summary>The new child, or none when the key is taken.</summary>
    public Node? addChild(int key)
    {
        children ??= [];
        if (children.ContainsKey(key))
        {
            Log.error("Lib.treedata.Node duplicated key");
            return null;
        }
        var child = new Node(key);
        children.Add(key, child);
        return child;
    }

    public void read(BinaryReader reader) => read(reader, 1);

    public virtual void readKey(BinaryReader reader) => setKey(reader.ReadInt32());

    void read(BinaryReader reader, int depth)
    {
        if (depth > mostDepth) throw new InvalidDataException("Nodes are nested too deep.");
        readKey(reader);
        while (true)
            switch (reader.ReadInt32())
            {
                case ChunkTag.endOfChunk: return;
                case ChunkTag.data:
                    data = new();
                    data.read(reader);
                    break;
                case ChunkTag.childs:
                    children = [];
                    var count = reader.ReadInt32();
                    for (var i = 0; i < count; i++)
                    {
                        var child = new Node();
                        child.read(reader, depth + 1);
                        children.Add(child.getKey(), child);
                    }
                    break;
                default: throw new InvalidDataException("wrong delimiter");
            }
    }
}
