namespace Assets.S.play.stage.actor;

/// <summary>Pools of one actor class, one for each variant.</summary>
public sealed class ActorPoolRegistry<T> where T : ActorObj, new()
{
    readonly List<ActorPool<T>> pools = [];
    readonly Dictionary<string, ActorPool<T>> poolsByKey = [];

    /// <summary>A second pool under a key takes its place; the first one goes on until its actors have ended.</summary>
    public ActorPool<T> register(string key, int preallocateCount, Action<T>? onCreated)
    {
        var pool = new ActorPool<T>().setOnCreated(onCreated);
        pools.Add(pool);
        pool.preallocate(preallocateCount);
        return poolsByKey[key] = pool;
    }

    /// <summary>None for an unknown key.</summary>
    public ActorPool<T>? findPool(string key) => poolsByKey.GetValueOrDefault(key);

    public ActorPool<T> poolFor(string key) => poolsByKey[key];

    public void update(float dt)
    {
        for (var i = 0; i < pools.Count; i++) pools[i].update(dt);
    }

    public void sendAllToWait()
    {
        for (var i = 0; i < pools.Count; i++) pools[i].sendAllToWait();
    }

    public void destroyAll()
    {
        for (var i = 0; i < pools.Count; i++) pools[i].destroyAll();
    }
}
