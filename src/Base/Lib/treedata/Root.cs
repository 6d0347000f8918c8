namespace Assets.Lib.treedata;

/// <summary>The whole tree of a file, with the version of its content.</summary>
public sealed class Root : Node
{
    public Root() : base(TreeKey.first) { }

    public Root(BinaryReader reader) : this()
    {
        version = reader.ReadUInt32();
        read(reader);
    }

    public uint version { get; }

    public override void readKey(BinaryReader reader)
    {
        if (reader.ReadInt32() != TreeKey.first) Log.warning("Lib.treedata.Root root key is not " + TreeKey.first);
    }
}
