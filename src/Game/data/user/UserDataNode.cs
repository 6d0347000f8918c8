using Assets.Lib.treedata;
using SavedNode = Assets.Lib.treedata.Node;

namespace Assets.data.user;

/// <summary>
/// A section of the player's saved state: at most one set of values and any number of child sections. Children
/// build, start, load and save in the order in which they were attached.
/// </summary>
public abstract class UserDataNode : UserDataObject
{
    readonly OrderedDictionary<int, UserDataNode> children = [];
    HashSet<int>? legacyKeys;

    public UserDataNode? typedParent => parent as UserDataNode;

    public Data? data { get; private set; }

    public bool hasChild(int key) => children.ContainsKey(key);

    public UserDataNode child(int key) => children[key];

    public bool isLegacyKey(int key) => legacyKeys?.Contains(key) == true;

    /// <summary>Lets files go on holding a child that the game no longer has.</summary>
    public void addLegacyKey(int key)
    {
        if (hasChild(key)) throw new DuplicatedLegacyKeyException(key);
        (legacyKeys ??= []).Add(key);
    }

    /// <summary>Makes the section's values, once, in its constructor.</summary>
    public T createData<T>() where T : Data, new()
    {
        if (data != null) throw new InvalidOperationException($"{GetType().Name} has its values already.");
        var made = new T();
        data = made;
        onDataCreated(made);
        return made;
    }

    /// <summary>Hangs a finished section under this one and returns it. Its constructor never knows its parent.</summary>
    public T own<T>(int key, T section) where T : UserDataNode
    {
        section.attach(key, this);
        return section;
    }

    /// <summary>
    /// Takes the values of a file. Keys that the game has and the file lacks keep their values; a key that the
    /// game no longer has fails before anything changed.
    /// </summary>
    public void merge(SavedNode loaded)
    {
        checkMerge(loaded);
        take(loaded);
    }

    /// <summary>Checks that a new section and all below it hold their default values.</summary>
    public virtual void verifyDefaults()
    {
        onVerify();
        for (var i = 0; i < children.Count; i++) at(i).verifyDefaults();
    }

    protected static void expectEqual(BigInt a, BigInt b) => expect(a == b);
    protected static void expectEqual(int a, int b) => expect(a == b);
    protected static void expectEqual(long a, long b) => expect(a == b);
    protected static void expectFirst<T>(Saved<T> saved) => expect(EqualityComparer<T>.Default.Equals(saved.value, saved.first));

    protected virtual void onDataCreated(Data data) { }

    /// <summary>Compares the section's values with their first ones, by <c>expectFirst</c> or <c>expectEqual</c>.</summary>
    protected virtual void onVerify() { }

    protected override void addChild(UserDataObject child)
    {
        var key = child.getKey();
        if (child.isKeyInvalid()) throw new InvalidChildException(key);
        if (hasChild(key)) throw new DuplicatedKeyException(key);
        if (isLegacyKey(key)) throw new LegacyKeyException(key);
        if (child is not UserDataNode section) throw new UnknownChildException(key);
        children.Add(key, section);
    }

    protected override void removeChild(UserDataObject child) => throw new RemoveChildException(child.getKey());

    protected override void onBuild() { }

    protected override void onBuildChildren()
    {
        for (var i = 0; i < children.Count; i++) at(i).build();
    }

    protected override void onStart() { }

    protected override void onStartChildren()
    {
        for (var i = 0; i < children.Count; i++) at(i).start();
    }

    protected override void onStop()
    {
        for (var i = 0; i < children.Count; i++) at(i).stop();
    }

    protected override void onDestroy()
    {
        for (var i = 0; i < children.Count; i++) at(i).destroy();
        children.Clear();
        legacyKeys = null;
        data = null;
    }

    protected override void onPrepareSave() { }

    protected override void onPrepareSaveChildren()
    {
        for (var i = 0; i < children.Count; i++) at(i).prepareSave();
    }

    protected override void writeBody(BinaryWriter writer)
    {
        if (data != null)
        {
            writer.Write(ChunkTag.data);
            data.write(writer);
        }
        if (children.Count > 0)
        {
            writer.Write(ChunkTag.childs);
            writer.Write(children.Count);
            for (var i = 0; i < children.Count; i++)
            {
                // A child that wrote nothing would make the whole file unreadable.
                if (at(i).saveState != SaveState.prepared)
                    throw new InvalidOperationException($"Section {at(i).GetType().Name} isn't ready to be saved.");
                at(i).write(writer);
            }
        }
        writer.Write(ChunkTag.endOfChunk);
    }

    protected override void onSaved() { }

    protected override void onSavedChildren()
    {
        for (var i = 0; i < children.Count; i++) at(i).finishSave();
    }

    protected override void onPrepareLoad() { }

    protected override void onPrepareLoadChildren()
    {
        for (var i = 0; i < children.Count; i++) at(i).prepareLoad();
    }

    protected override void onLoaded() { }

    protected override void onLoadedChildren()
    {
        for (var i = 0; i < children.Count; i++) at(i).finishLoad();
    }

    protected override void onUpdate() { }

    protected override void onUpdateChildren()
    {
        for (var i = 0; i < children.Count; i++) at(i).update();
    }

    protected override void onTick(float dt) { }

    protected override void onTickChildren(float dt)
    {
        for (var i = 0; i < children.Count; i++) at(i).tick(dt);
    }

    // By index, because a hook may attach another child.
    UserDataNode at(int index) => children.GetAt(index).Value;

    protected void checkMerge(SavedNode loaded)
    {
        if (loaded.getData() is { } values)
        {
            if (data == null) throw new DeletedDataException(loaded.getKey());
            data.checkMerge(values);
        }
        if (loaded.getChildren() is not { } loadedChildren) return;
        foreach (var (key, loadedChild) in loadedChildren)
        {
            if (isLegacyKey(key)) continue;
            if (!hasChild(key)) throw new RemovedKeyException(key);
            child(key).checkMerge(loadedChild);
        }
    }

    void take(SavedNode loaded)
    {
        data?.merge(loaded.getData());
        if (loaded.getChildren() is { } loadedChildren)
            foreach (var (key, loadedChild) in loadedChildren)
                if (!isLegacyKey(key)) child(key).take(loadedChild);
        markMerged();
    }

    static void expect(bool equal)
    {
        if (!equal) throw new CheckFailedException();
    }
}
