namespace Assets.Lib.gameobj.bhv;

/// <summary>Runs an action once after a delay and then ends its object. Switching the object off pauses the delay.</summary>
public sealed class LateJob : Component, IFrame
{
    float delay = 1;
    float elapsed;
    Action? job;

    public LateJob timeSecond(float seconds)
    {
        delay = seconds;
        return this;
    }

    public LateJob toDo(Action? action)
    {
        job = action;
        return this;
    }

    public void run() => Node.Active = true;

    void IFrame.frame(float dt)
    {
        elapsed += dt;
        if (elapsed < delay) return;
        try { job?.Invoke(); }
        finally
        {
            Node.Active = false;
            Node.destroy();
        }
    }
}
