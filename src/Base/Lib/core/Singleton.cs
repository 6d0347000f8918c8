namespace Assets.Lib.core;

/// <summary>A service with one instance for each world, made on first use and kept until the world ends.</summary>
public abstract class Singleton<T> where T : Singleton<T>, new()
{
    static readonly WorldValue<T?> instance = new();

    /// <summary>The newest object is the instance, so constructing one directly replaces the last.</summary>
    protected Singleton() => instance.Value = (T)this;

    public static T Inst => instance.Value ?? new T();

    public static bool exists => instance.Value != null;

    public static void create() => _ = Inst;
}
