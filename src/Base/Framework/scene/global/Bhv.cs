namespace Assets.Framework.scene.global;

/// <summary>Passes the engine's calls on to the global object.</summary>
public sealed class Bhv : Component, IFixedStep, IFrame, ILateFrame, IAppPause, IAppQuit
{
    GlobalObjBase? target;

    public override Phase Phase => Phase.Global;

    public Bhv obj(GlobalObjBase globalObj)
    {
        target = globalObj;
        return this;
    }

    public void fixedStep(float dt) => target?.fixedStep(dt);

    public void frame(float dt) => target?.frame();

    public void lateFrame(float dt) => target?.lateFrame();

    public void appPaused(bool paused) => target?.pause(paused);

    public void appQuit() => target?.quit();
}
