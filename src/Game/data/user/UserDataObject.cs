namespace Assets.data.user;

public enum LifeState { none = 0, built = 1, started = 2, stopped = 3, destroyed = 4 }

public enum LoadState { none = 0, preparing = 1, merged = 2, loaded = 3 }

public enum SaveState { none = 0, prepared = 1, written = 2, saved = 3 }

/// <summary>
/// An object of the player's saved state: its life, its part in saving and loading, and its two passes. Each
/// step runs the object's own hook first and its children next; both are announced by an event.
/// </summary>
public abstract class UserDataObject : Lib.treedata.Object
{
    readonly CountedFlag updateFlag = new(false);
    readonly CountedFlag tickFlag = new(false);

    protected UserDataObject()
    {
        updateFlag.setOnChanged(on => parent?.updateFlag.applyChild(on));
        tickFlag.setOnChanged(on => parent?.tickFlag.applyChild(on));
    }

    public event Action<UserDataObject>? eventStopped;
    public event Action<UserDataObject>? eventDestroyed;
    public event Action<UserDataObject>? eventBuilt;
    public event Action<UserDataObject>? eventChildrenBuilt;
    public event Action<UserDataObject>? eventStarted;
    public event Action<UserDataObject>? eventChildrenStarted;
    public event Action<UserDataObject>? eventLoadPrepared;
    public event Action<UserDataObject>? eventChildrenLoadPrepared;
    public event Action<UserDataObject>? eventMerged;
    public event Action<UserDataObject>? eventLoaded;
    public event Action<UserDataObject>? eventChildrenLoaded;
    public event Action<UserDataObject>? eventSavePrepared;
    public event Action<UserDataObject>? eventChildrenSavePrepared;
    public event Action<UserDataObject>? eventWritten;
    public event Action<UserDataObject>? eventSaved;
    public event Action<UserDataObject>? eventChildrenSaved;

    public UserDataObject? parent { get; private set; }

    public LifeState lifeState { get; private set; }

    public LoadState loadState { get; private set; }

    public SaveState saveState { get; private set; }

    /// <summary>Not built yet.</summary>
    public bool isNew => lifeState == LifeState.none;

    /// <summary>Whether this object or one below it wants <see cref="update"/>.</summary>
    public bool wantsUpdate => updateFlag.isOn;

    /// <summary>Whether this object or one below it wants <see cref="tick"/>.</summary>
    public bool wantsTick => tickFlag.isOn;

    public void setWantsUpdate(bool wants) => updateFlag.setOwn(wants);

    public void setWantsTick(bool wants) => tickFlag.setOwn(wants);

    /// <summary>Sets the key and hangs the object under a parent, whose state it reaches at once.</summary>
    public bool attach(int key, UserDataObject? parent)
    {
        if (!isNew) return false;
        setKey(key);
        if (isKeyInvalid()) return false;
        if (parent != null)
        {
            setParent(parent);
            if (parent.lifeState is LifeState.built or LifeState.started) build();
            if (parent.lifeState == LifeState.started) start();
        }
        onAttached();
        return true;
    }

    public void setParent(UserDataObject? next)
    {
        if (next == parent) return;
        parent?.removeChild(this);
        next?.addChild(this);
        countInto(parent, false);
        parent = next;
        countInto(parent, true);
    }

    public void detach() => setParent(null);

    public void build()
    {
        if (lifeState != LifeState.none) return;
        onBuild();
        eventBuilt?.Invoke(this);
        onBuildChildren();
        eventChildrenBuilt?.Invoke(this);
        lifeState = LifeState.built;
    }

    public void start()
    {
        if (lifeState != LifeState.built) return;
        onStart();
        eventStarted?.Invoke(this);
        onStartChildren();
        eventChildrenStarted?.Invoke(this);
        lifeState = LifeState.started;
    }

    public void stop()
    {
        if (lifeState != LifeState.started) return;
        onStop();
        eventStopped?.Invoke(this);
        lifeState = LifeState.stopped;
    }

    public void destroy()
    {
        stop();
        if (lifeState != LifeState.stopped) return;
        onDestroy();
        parent = null;
        base.resetKey();
        eventDestroyed?.Invoke(this);
        lifeState = LifeState.destroyed;
    }

    /// <summary>A section without a key is no longer part of the data.</summary>
    public sealed override void resetKey() => destroy();

    public void prepareSave()
    {
        if (lifeState != LifeState.started) return;
        onPrepareSave();
        eventSavePrepared?.Invoke(this);
        onPrepareSaveChildren();
        eventChildrenSavePrepared?.Invoke(this);
        saveState = SaveState.prepared;
    }

    public void write(BinaryWriter writer)
    {
        if (saveState != SaveState.prepared) return;
        writer.Write(getKey());
        writeBody(writer);
        eventWritten?.Invoke(this);
        saveState = SaveState.written;
    }

    public void finishSave()
    {
        if (saveState != SaveState.written) return;
        onSaved();
        eventSaved?.Invoke(this);
        onSavedChildren();
        eventChildrenSaved?.Invoke(this);
        saveState = SaveState.saved;
    }

    public void prepareLoad()
    {
        if (lifeState != LifeState.started) return;
        onPrepareLoad();
        eventLoadPrepared?.Invoke(this);
        onPrepareLoadChildren();
        eventChildrenLoadPrepared?.Invoke(this);
        loadState = LoadState.preparing;
    }

    public void markMerged()
    {
        eventMerged?.Invoke(this);
        loadState = LoadState.merged;
    }

    public void finishLoad()
    {
        if (loadState != LoadState.merged) return;
        onLoaded();
        eventLoaded?.Invoke(this);
        onLoadedChildren();
        eventChildrenLoaded?.Invoke(this);
        loadState = LoadState.loaded;
    }

    /// <summary>Once for each drawn frame. As in <see cref="tick"/>, an exception in one object is logged and stops no other.</summary>
    public void update()
    {
        if (!wantsUpdate) return;
        try { onUpdate(); }
        catch (Exception e) { World.Current.Log.exception(e); }
        onUpdateChildren();
    }

    /// <summary>Once for each step; whatever counts seconds does it here.</summary>
    public void tick(float dt)
    {
        if (!wantsTick) return;
        try { onTick(dt); }
        catch (Exception e) { World.Current.Log.exception(e); }
        onTickChildren(dt);
    }

    protected virtual void onAttached() { }

    protected abstract void addChild(UserDataObject child);
    protected abstract void removeChild(UserDataObject child);
    protected abstract void onStop();
    protected abstract void onDestroy();
    protected abstract void onBuild();
    protected abstract void onBuildChildren();
    protected abstract void onStart();
    protected abstract void onStartChildren();
    protected abstract void onPrepareSave();
    protected abstract void onPrepareSaveChildren();
    protected abstract void writeBody(BinaryWriter writer);
    protected abstract void onSaved();
    protected abstract void onSavedChildren();
    protected abstract void onPrepareLoad();
    protected abstract void onPrepareLoadChildren();
    protected abstract void onLoaded();
    protected abstract void onLoadedChildren();
    protected abstract void onUpdate();
    protected abstract void onUpdateChildren();
    protected abstract void onTick(float dt);
    protected abstract void onTickChildren(float dt);

    void countInto(UserDataObject? target, bool on)
    {
        if (target == null) return;
        if (wantsUpdate) target.updateFlag.applyChild(on);
        if (wantsTick) target.tickFlag.applyChild(on);
    }
}
