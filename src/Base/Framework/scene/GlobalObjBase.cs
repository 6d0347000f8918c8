using Assets.Lib.jobs;
using Assets.Lib.sound;

namespace Assets.Framework.scene;

/// <summary>What lives as long as the program, whatever scene is loaded. It hears of each moment before the scene.</summary>
public abstract class GlobalObjBase
{
    ContextBag? context;
    Worker? ownWorker;

    /// <summary>Values that scenes leave for each other.</summary>
    public ContextBag Context => context ??= new();

    /// <summary>For jobs that go on while scenes change.</summary>
    public Worker worker => ownWorker ??= new();

    internal void create()
    {
        var host = new Node("G");
        World.Current.Scenes.Lasting.addChild(host);
        host.add(new global.Bhv()).obj(this);
        onCreate();
    }

    internal void frame() => onFrame();

    internal void fixedStep(float dt)
    {
        SoundManager.Inst.tick(dt);
        onFixedStep(dt);
        ownWorker?.update(dt);
    }

    internal void lateFrame() => ownWorker?.lateTick();

    internal void sceneCreated() => onSceneCreate();

    internal void sceneReleased() => onSceneRelease();

    internal void pause(bool paused)
    {
        if (paused) onPause();
        else onResume();
    }

    internal void quit() => onQuit();

    protected abstract void onCreate();

    protected abstract void onFrame();

    /// <summary>Every fixed step, in real time.</summary>
    protected abstract void onFixedStep(float dt);

    protected virtual void onSceneCreate() { }

    protected virtual void onSceneRelease() { }

    protected virtual void onPause() { }

    protected virtual void onResume() { }

    protected virtual void onQuit() { }
}
