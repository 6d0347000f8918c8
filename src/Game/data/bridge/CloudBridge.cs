namespace Assets.data.bridge;

/// <summary>The saved games that the platform keeps, by name. One that is asked for the first time is made.</summary>
public abstract class CloudBridge(AuthBridge auth)
{
    const string addError = "bridge.cloud_data add error: ";

    readonly List<CloudDataObj> files = [];

    public AuthBridge authBridge => auth;

    /// <summary>Asked with what the platform holds and what is to take its place. After a no nothing is saved.</summary>
    public Func<byte[], byte[], bool> mayReplace { get; init; } = static (_, _) => true;

    public bool isAnyLoading => files.Exists(static file => file.isLoading);

    public CloudDataObj? find(string filename) => files.find(filename, static (file, filename) => file.filename == filename);

    /// <summary>None, and a line in the log, when the name is taken or the file can't be set up.</summary>
    public CloudDataObj? add(string filename)
    {
        if (find(filename) != null)
        {
            Log.error(addError + "duplicated filename");
            return null;
        }
        var file = newFile();
        if (!file.init(filename))
        {
            Log.error(addError + "init fail");
            return null;
        }
        files.Add(file);
        return file;
    }

    /// <summary>Any name but an empty one has a file.</summary>
    public CloudDataObj get(string filename) =>
        find(filename) ?? add(filename) ?? throw new ArgumentException($"No saved game can be called '{filename}'.");

    public int checkSave(string filename) => get(filename).checkSave();

    public int checkSave(string filename, byte[]? data) => get(filename).checkSave(data);

    public bool save(string filename, byte[]? data, ResultCallback? callback) => get(filename).save(data, callback);

    public int checkLoad(string filename) => get(filename).checkLoad();

    public bool load(string filename, ResultCallback? callback) => get(filename).load(callback);

    /// <summary>As strict as the check of a load.</summary>
    public int checkDelete(string filename) => get(filename).checkLoad();

    public bool delete(string filename, ResultCallback? callback) => get(filename).delete(callback);

    /// <summary>False when nothing of the file runs.</summary>
    public bool cancelAll(string filename) => find(filename)?.cancelAll() ?? false;

    protected abstract CloudDataObj newFile();
}

/// <summary>The saved games as the game's screens see them.</summary>
public abstract class GameCloudBridge(AuthBridge auth) : CloudBridge(auth);
