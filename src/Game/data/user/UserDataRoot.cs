using Assets.data.bridge;
using Assets.Lib.file;
using Assets.Lib.treedata;

namespace Assets.data.user;

/// <summary>Where the running game's data came from.</summary>
public enum LoadSource { none = 0, @new = 1, local = 2, cloud = 3, last_valid = 4 }

/// <summary>
/// The top of the player's saved state. It becomes one encrypted stream and back, and has one query for each place
/// that such a stream is kept in. Nothing can be saved before the data was loaded or a new game began, so an
/// empty tree never takes the place of the player's files.
/// </summary>
public abstract class UserDataRoot : UserDataNode
{
    /// <summary>A thousand times what a long game takes.</summary>
    const int mostBytes = 32 << 20;

    readonly LastValidWriteQuery lastValidWriteQuery = new();
    readonly LastValidLoadQuery lastValidLoadQuery = new();
    bool valid = true;

    protected UserDataRoot() => attach(TreeKey.first, null);

    public LocalSaveQuery localSaveQuery { get; } = new();

    public LocalLoadQuery localLoadQuery { get; } = new();

    public AutoQuerySlot<CloudSaveQuery> cloudSaveSlot { get; } = new();

    public AutoQuerySlot<CloudLoadQuery> cloudLoadSlot { get; } = new();

    public AutoQuerySlot<CloudDeleteQuery> cloudDeleteSlot { get; } = new();

    /// <summary>Set once, by the first load or the start of a new game.</summary>
    public LoadSource loadSource { get; internal set; }

    public bool saveLocked { get; private set; } = true;

    /// <summary>Stands at the head of every file.</summary>
    public abstract uint dataVersion { get; }

    /// <summary>The version of the file that was loaded; 0 for a new game.</summary>
    public uint storedVersion { get; private set; }

    /// <summary>A file was read but didn't fit: what came of it may be anything, so the next one needs a new tree.</summary>
    public bool isHalfLoaded => loadState is LoadState.preparing or LoadState.merged;

    /// <summary>False when a new tree didn't hold its default values: such data never reaches the cloud.</summary>
    public virtual bool isValid => valid;

    public virtual bool isLoaded => loadSource != LoadSource.none;

    public bool isNotLoaded => loadSource == LoadSource.none;

    public bool isNewGame => loadSource == LoadSource.@new;

    public bool isLoadedFromFile => loadSource > LoadSource.@new;

    public bool isLoadedFromLocal => loadSource == LoadSource.local;

    /// <summary>Whether the cloud is being asked for anything.</summary>
    public bool hasRunningRequests => cloudSaveSlot.isRunning || cloudLoadSlot.isRunning || cloudDeleteSlot.isRunning;

    public bool saveLocal(ResultCallback? callback) =>
        localSaveQuery.start(this, SaveFiles.Local, SaveFiles.LocalTemp, callback);

    public bool loadLocal(ResultCallback? callback) => localLoadQuery.start(this, SaveFiles.Local, callback);

    public bool writeLastValid(byte[]? bytes, ResultCallback? callback) => lastValidWriteQuery.start(this, bytes, callback);

    public bool writeLastValidFromFile(string name, ResultCallback? callback) =>
        lastValidWriteQuery.startFromFile(this, name, callback);

    public bool loadLastValid(ResultCallback? callback) => lastValidLoadQuery.start(this, callback);

    public bool saveCloud(CloudBridge? bridge, ResultCallback? callback) =>
        cloudSaveSlot.get(false).start(this, bridge, SaveFiles.Cloud, callback);

    public bool loadCloud(CloudBridge? bridge, ResultCallback? callback) =>
        cloudLoadSlot.get(false).start(this, bridge, SaveFiles.Cloud, callback);

    public bool deleteCloud(CloudBridge? bridge, ResultCallback? callback) =>
        cloudDeleteSlot.get(false).start(this, bridge, callback);

    public CloudSaveTask newCloudSaveTask(CloudBridge? bridge) => new(this, bridge);

    /// <summary>Begins a new game; false when there is one already.</summary>
    public bool startNew()
    {
        if (!markNew()) return false;
        unlockSave();
        onNewStarted();
        return true;
    }

    /// <summary>As <see cref="startNew"/>, but nothing can be saved yet.</summary>
    public bool markNew()
    {
        if (!isNotLoaded) return false;
        loadSource = LoadSource.@new;
        return true;
    }

    public void unlockSave() => saveLocked = false;

    /// <summary>Writes the plain stream.</summary>
    public void save(BinaryWriter writer)
    {
        if (lifeState != LifeState.started) throw new InvalidOperationException("Only running user data can be saved.");
        prepareSave();
        SaveFrame.write(writer, dataVersion, write);
        finishSave();
    }

    /// <summary>Reads the plain stream. A damaged one changes nothing.</summary>
    public void load(BinaryReader reader)
    {
        var loaded = readKnown(reader);
        storedVersion = loaded.version;
        prepareLoad();
        merge(loaded);
        finishLoad();
    }

    public override void verifyDefaults()
    {
        try { base.verifyDefaults(); }
        catch (CheckFailedException)
        {
            valid = false;
            throw;
        }
    }

    /// <summary>Ends the whole tree.</summary>
    public void dispose()
    {
        stop();
        destroy();
    }

    public virtual void onQuerySuccess(DataQueryKind kind, int code, string file) { }

    public virtual void onQueryWarning(DataQueryKind kind, int code, string file) { }

    public virtual void onQueryFailure(DataQueryKind kind, int code, string file) { }

    public virtual void onQueryError(DataQueryKind kind, Exception error, int code, string file) { }

    /// <summary>
    /// Loads a file of the storage folder. One that can't be read is kept when its name is needed; a newer game's can,
    /// and is kept as any other whose place is taken.
    /// </summary>
    internal void loadFile(string name)
    {
        try
        {
            if (StorageFiles.fileSize(name) > mostBytes) throw new InvalidDataException("No saved game is so large.");
            using var file = new CryptoFile();
            load(file.openReader(name)!);
            SaveFiles.remember(name, loaded: true);
        }
        catch (Exception e)
        {
            SaveFiles.remember(name, loaded: e is NewerSaveException);
            throw;
        }
    }

    internal void loadBytes(byte[] bytes)
    {
        using var file = new CryptoFile();
        load(file.openReader(bytes)!);
    }

    /// <summary>The tree of a plain stream. Fails when a later version wrote it.</summary>
    internal Root readKnown(BinaryReader reader)
    {
        var loaded = SaveFrame.read(reader, dataVersion);
        // No version forgets a key, so a later one wrote what this one doesn't know.
        try { checkMerge(loaded); }
        catch (KeyException) { throw new NewerSaveException(loaded.version); }
        return loaded;
    }

    protected virtual void onNewStarted() { }
}
