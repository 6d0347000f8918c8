using Assets.Framework.query;

namespace Assets.data.bridge;

/// <summary>Saved games that a platform keeps for the player, by file name. Each answer comes as a query's result.</summary>
public interface ICloudBridge
{
    /// <summary>1 when a save may begin.</summary>
    int checkSave(string filename);

    /// <summary>1 when a load may begin.</summary>
    int checkLoad(string filename);

    /// <summary>1 when a delete may begin.</summary>
    int checkDelete(string filename);

    bool save(string filename, byte[] data, ResultCallback callback);

    /// <summary>A successful result carries the bytes under "data"; they may be missing or empty.</summary>
    bool load(string filename, ResultCallback callback);

    bool delete(string filename, ResultCallback callback);

    void cancelSave(string filename);

    void cancelLoad(string filename);

    void cancelDelete(string filename);
}
