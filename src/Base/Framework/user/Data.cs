using Assets.Lib.time;
using Assets.Lib.treedata;

namespace Assets.Framework.user;

/// <summary>
/// The saved values of one section. A subclass declares each key with its default value in its constructor;
/// keys are a promise to every file, so they never change.
/// </summary>
public abstract class Data
{
    readonly TypedValueMap values = new();

    /// <summary>Puts all values back to their defaults.</summary>
    public abstract void reset();

    public void write(BinaryWriter writer) => values.write(writer);

    /// <summary>Takes the values of a file; a key that was removed from the game changes nothing and fails.</summary>
    public void merge(TypedValueMap? loaded)
    {
        if (loaded == null) return;
        checkMerge(loaded);
        values.merge(loaded);
    }

    /// <summary>Fails as <see cref="merge"/> would, and changes nothing.</summary>
    public void checkMerge(TypedValueMap loaded)
    {
        try { values.checkMerge(loaded); }
        catch (RemovedKeyException e) { throw new RemovedKeyException("Framework.user.Data removed key: " + e.key); }
    }

    protected void declareBool(int key, bool value) => values.declareBool(key, value);
    protected void declareInt(int key, int value) => values.declareInt(key, value);
    protected void declareLong(int key, long value) => values.declareLong(key, value);
    protected void declareBigInt(int key, BigInt value) => values.declareBigInt(key, value);
    protected void declareString(int key, string? value) => values.declareString(key, value);
    protected void declareTimeRecorder(int key) => values.declareTimeRecorder(key);
    protected void declareTimeWait(int key) => values.declareTimeWait(key);
    protected void declareIntArray(int key, int length, int value) => values.declareIntArray(key, length, value);

    /// <summary>Lets files go on holding a key that the game no longer has.</summary>
    protected void declareLegacy(int key) => values.declareLegacy(key);

    public bool getBool(int key) => values.getBool(key);
    public int getInt(int key) => values.getInt(key);
    public long getLong(int key) => values.getLong(key);
    public BigInt getBigInt(int key) => values.getBigInt(key);
    public string getString(int key) => values.getString(key);

    /// <summary>The live object: change it in place.</summary>
    public TimeRecorder getTimeRecorder(int key) => values.getTimeRecorder(key);

    /// <summary>The live object: change it in place.</summary>
    public TimeWait getTimeWait(int key) => values.getTimeWait(key);

    public int getIntArrayLength(int key) => values.getIntArrayLength(key);
    public int getIntArrayAt(int key, int index) => values.getIntArrayAt(key, index);

    public void setBool(int key, bool value) => values.setBool(key, value);
    public void setInt(int key, int value) => values.setInt(key, value);
    public void setLong(int key, long value) => values.setLong(key, value);
    public void setBigInt(int key, BigInt value) => values.setBigInt(key, value);
    public void setString(int key, string? value) => values.setString(key, value);
    public void setIntArrayAt(int key, int index, int value) => values.setIntArrayAt(key, index, value);
}
