namespace Assets.Lib.treedata;

/// <summary>Something in saved data that is found by its key, which is set once.</summary>
public abstract class Object
{
    int key;

    public virtual bool isBuilt() => !TreeKey.isInvalid(key);

    public virtual void resetKey() => key = TreeKey.none;

    public int getKey() => key;

    public void setKey(int key)
    {
        if (!TreeKey.isInvalid(this.key)) Log.error("Lib.treedata.Object setKey failed. already built");
        else if (TreeKey.isInvalid(key)) Log.error("Lib.treedata.Object setKey failed. invalid input key");
        else this.key = key;
    }

    public bool isKeyInvalid() => TreeKey.isInvalid(key);
}
