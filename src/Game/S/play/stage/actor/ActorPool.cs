namespace Assets.S.play.stage.actor;

/// <summary>
/// Owns all actors of one kind that it ever made and hands out free ones. Taking one changes nothing: it is free until
/// its taker has moved it on to another state.
/// </summary>
public sealed class ActorPool<T> : ActorList<T> where T : ActorObj, new()
{
    Action<T>? onCreated;

    public event Action<T>? eventCreated;

    /// <summary>Completes each new actor, before the listeners hear of it.</summary>
    public ActorPool<T> setOnCreated(Action<T>? callback)
    {
        onCreated = callback;
        return this;
    }

    /// <summary>Makes actors until there are that many.</summary>
    public void preallocate(int count)
    {
        while (items.Count < count) create();
    }

    /// <summary>A free actor of a recyclable kind; without one a new one or none.</summary>
    public T? takeEmpty(bool createIfNone) => take(ActorLifecycle.empty, createIfNone);

    /// <summary>A free actor of a kind that rests in waiting, such as projectiles; without one a new one or none.</summary>
    public T? takeWaiting(bool createIfNone) => take(ActorLifecycle.wait, createIfNone);

    public void resetAll()
    {
        for (var i = 0; i < items.Count; i++) items[i].toEmpty();
    }

    public void sendAllToWait()
    {
        for (var i = 0; i < items.Count; i++)
            if (items[i] is { isEmpty: false, isWait: false, isDestroyed: false } actor) actor.toWait();
    }

    public void destroyAll()
    {
        for (var i = 0; i < items.Count; i++) items[i].toDestroy();
    }

    /// <summary>Also drops the actors that have ended.</summary>
    public override void update(float dt)
    {
        base.update(dt);
        removeWhere(static actor => actor.isDestroyed);
    }

    T? take(ActorLifecycle state, bool createIfNone)
    {
        for (var i = 0; i < items.Count; i++)
            if (items[i].lifecycle == state) return items[i];
        return createIfNone ? create() : null;
    }

    T create()
    {
        var actor = new T();
        actor.toEmpty();
        add(actor);
        onCreated?.Invoke(actor);
        eventCreated?.Invoke(actor);
        return actor;
    }
}
