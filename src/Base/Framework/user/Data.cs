using System.Runtime.CompilerServices;
using Assets.Lib.time;
using Assets.Lib.treedata;

namespace Assets.Framework.user;

/// <summary>
/// The saved values of one section. The constructor of a subclass declares each with its key and its first value;
/// keys are a promise to every file, so they never change, and files hold them in the order of their declaration.
/// </summary>
public abstract class Data
{
    readonly TypedValueMap values = new();

    /// <summary>Puts all values back to their first ones, those of a new record.</summary>
    public void reset() => values.merge(((Data)Activator.CreateInstance(GetType())!).values);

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

    protected Saved<bool> declareBool(int key, bool first = false) => declare(key, first, values.declareBool, getBool, setBool);
    protected Saved<int> declareInt(int key, int first = 0) => declare(key, first, values.declareInt, getInt, setInt);
    protected Saved<long> declareLong(int key, long first = 0) => declare(key, first, values.declareLong, getLong, setLong);
    protected Saved<BigInt> declareBigInt(int key, BigInt first = default) => declare(key, first, values.declareBigInt, getBigInt, setBigInt);
    protected Saved<string> declareString(int key, string? first = null) => declare(key, first ?? "", values.declareString, getString, setString);

    /// <summary>A yes or no that files hold as a number.</summary>
    protected Saved<bool> declareFlag(int key)
    {
        values.declareInt(key, 0);
        return new(key, false, key => getInt(key) > 0, (key, value) => setInt(key, value ? 1 : 0));
    }

    /// <summary>One of some names, which files hold as its number. The first is the one with 0.</summary>
    protected Saved<T> declareEnum<T>(int key) where T : struct, Enum
    {
        values.declareInt(key, 0);
        return new(key, default, key => Unsafe.BitCast<int, T>(getInt(key)), (key, value) => setInt(key, Unsafe.BitCast<T, int>(value)));
    }

    /// <summary>The live object: change it in place.</summary>
    protected TimeRecorder declareTimeRecorder(int key)
    {
        values.declareTimeRecorder(key);
        return getTimeRecorder(key);
    }

    /// <summary>The live object: change it in place.</summary>
    protected TimeWait declareTimeWait(int key)
    {
        values.declareTimeWait(key);
        return getTimeWait(key);
    }

    protected SavedInts declareIntArray(int key, int length, int first = 0)
    {
        values.declareIntArray(key, length, first);
        return new(this, key);
    }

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

    static Saved<T> declare<T>(int key, T first, Action<int, T> declare, Func<int, T> read, Action<int, T> write)
    {
        declare(key, first);
        return new(key, first, read, write);
    }
}
