namespace Engine;

// The loop: fixed steps, frames, and what they need.
public sealed partial class World
{
    /// <summary>A halt this long means that the machine was asleep.</summary>
    const long sleep = TimeSpan.TicksPerMinute;

    readonly List<Node> ending = [];
    Preferences? preferences;
    long lastAwake = long.MaxValue;

    public GameTime Time { get; } = new();

    public Clock Clock { get; } = new();

    public EngineLog Log { get; } = new();

    /// <summary>For effects and other things that rules never read. The game's rules have a source of their own.</summary>
    public RandomSource Random { get; } = new(1);

    public Resources Resources { get; } = new();

    public Input Input { get; } = new();

    /// <summary>What the pointer hovers over, presses and drags.</summary>
    public Touch Touch { get; } = new();

    /// <summary>The loudspeakers, or none.</summary>
    public IAudioOutput? Audio { get; set; }

    /// <summary>Shows a page of the web in the player's browser, or none.</summary>
    public Action<string>? LinkOpener { get; set; }

    /// <summary>Folder for saves and settings; none keeps everything in memory.</summary>
    public string? DataFolder { get; init; }

    public Preferences Preferences => preferences ??= new(DataFolder == null ? null : Path.Combine(DataFolder, "preferences.json"));

    public SceneLoader Scenes { get; private set; } = null!;

    internal Scheduler Scheduler { get; private set; } = null!;

    /// <summary>Called by whoever drives the world, once for each drawn frame: the steps that are due, then the frame.</summary>
    public void advance(double seconds)
    {
        if (Clock.Steady() - lastAwake > sleep) pause(false);       // nobody told when it fell asleep
        lastAwake = Clock.Steady();
        for (var due = Time.advance(seconds); due > 0; due--) step();
        frame((float)seconds);
    }

    /// <summary>One fixed step followed by one frame and late frame: how tests and headless runs move on.</summary>
    public void stepAndFrame()
    {
        step();
        frame(GameTime.FixedStep);
    }

    public void step()
    {
        Time.Step++;
        Scheduler.fixedStep(GameTime.FixedStep);
    }

    public void frame(float seconds)
    {
        Time.Frame++;
        Time.FrameTime = seconds;
        Time.Total += seconds;
        Touch.update(this);
        Scheduler.frame(seconds);
        Scheduler.lateFrame(seconds);
        Input.endFrame();
        endFrame();
    }

    /// <summary>The window was minimised or restored, or the machine woke up.</summary>
    public void pause(bool paused)
    {
        Audio?.pause(paused);
        Scheduler.pause(paused);
        lastAwake = Clock.Steady();
    }

    /// <summary>Tells everybody that the program ends.</summary>
    public void quit() => Scheduler.quit();

    internal void dispose(Node node) => ending.Add(node);

    void start()
    {
        Scheduler = new(this);
        Scenes = new(this);
        Scenes.Lasting.setRoot(true);
    }

    void stop() => Scenes.unloadAll();

    void endFrame()
    {
        releaseEnded();
        Scenes.update();
    }

    /// <summary>Takes the destroyed objects out of the tree.</summary>
    internal void releaseEnded()
    {
        for (var i = 0; i < ending.Count; i++)
        {
            ending[i].release();
            ending[i].setParent(null);
        }
        ending.Clear();
    }
}
