namespace Assets.data.bridge;

/// <summary>A saved game that the platform keeps for the player. One query of it runs at a time.</summary>
public abstract class CloudDataObj : OwnedObj<CloudBridge>
{
    protected CloudDataObj(CloudBridge owner) : base(owner)
    {
        saveSlot = new(newSaveQuery);
        loadSlot = new(newLoadQuery);
        deleteSlot = new(newDeleteQuery);
    }

    public bool isInitialized { get; private set; }

    public string filename { get; private set; } = "";

    /// <summary>When the platform's copy was written; the smallest date while that isn't known.</summary>
    public DateTime lastModified { get; protected internal set; }

    public QuerySlot<CloudDataSaveQuery> saveSlot { get; }

    public QuerySlot<CloudDataLoadQuery> loadSlot { get; }

    public QuerySlot<CloudDataDeleteQuery> deleteSlot { get; }

    public bool isSaving => saveSlot.isRunning;

    public bool isLoading => loadSlot.isRunning;

    public bool isDeleting => deleteSlot.isRunning;

    public bool isBusy => isInitialized && (isSaving || isLoading || isDeleting);

    public bool isIdle => isInitialized && !isBusy;

    public bool init(string name)
    {
        if (name == "") return false;
        filename = name;
        return isInitialized = onInit();
    }

    /// <summary>1 when a save may begin.</summary>
    public int checkSave() => CloudDataQuery.check(this);

    public int checkSave(byte[]? data) => CloudDataSaveQuery.check(this, data);

    /// <summary>1 when a load may begin.</summary>
    public int checkLoad() => CloudDataLoadQuery.check(this);

    public bool save(byte[]? data, ResultCallback? callback) => saveSlot.get(false).query(this, data, callback);

    /// <summary>A successful result carries the bytes under <see cref="CloudDataLoadQuery.DataKey"/>; they may be missing or empty.</summary>
    public bool load(ResultCallback? callback) => loadSlot.get(false).query(this, callback);

    public bool delete(ResultCallback? callback) => deleteSlot.get(false).query(this, callback);

    public bool cancelSave() => saveSlot.cancel();

    public bool cancelLoad() => loadSlot.cancel();

    public bool cancelDelete() => deleteSlot.cancel();

    public bool cancelAll()
    {
        if (!isBusy) return false;
        cancelSave();
        cancelLoad();
        cancelDelete();
        return true;
    }

    protected abstract bool onInit();

    protected abstract CloudDataSaveQuery newSaveQuery();

    protected abstract CloudDataLoadQuery newLoadQuery();

    protected abstract CloudDataDeleteQuery newDeleteQuery();
}
