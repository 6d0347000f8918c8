namespace Engine;

// One small interface for each moment of an object's life. A component implements those it wants to hear of;
// what it implements is looked up once a class, so the loops never search.

/// <summary>Once, when the object is first active in the hierarchy.</summary>
public interface IAwake { void awake(); }

/// <summary>Each time the component becomes active, after <see cref="IAwake"/>.</summary>
public interface IEnable { void enable(); }

/// <summary>Each time the component stops being active, also before its end.</summary>
public interface IDisable { void disable(); }

/// <summary>Once, before the first step or frame that the component sees.</summary>
public interface IBegin { void begin(); }

/// <summary>Every fixed step; <c>dt</c> is always <see cref="GameTime.FixedStep"/>.</summary>
public interface IFixedStep { void fixedStep(float dt); }

/// <summary>Every drawn frame; <c>dt</c> is the real time since the last one.</summary>
public interface IFrame { void frame(float dt); }

/// <summary>Every drawn frame, after all <see cref="IFrame"/> calls.</summary>
public interface ILateFrame { void lateFrame(float dt); }

/// <summary>Once, when the object ends. Only for components that were awake.</summary>
public interface IDestroy { void destroyed(); }

/// <summary>The window was minimised (true) or restored (false), with no step in between. Only the latter comes after the machine slept.</summary>
public interface IAppPause { void appPaused(bool paused); }

/// <summary>The program is about to end.</summary>
public interface IAppQuit { void appQuit(); }

/// <summary>
/// The order in which components hear of a step or a frame. Within a phase it is the order in which they
/// became active.
/// </summary>
public enum Phase
{
    /// <summary>Answers of servers come first, so that nobody acts on old news.</summary>
    Web,
    /// <summary>The object that outlives the scenes.</summary>
    Global,
    /// <summary>The one scene object.</summary>
    Scene,
    Stage,
    Ui,
    /// <summary>Animators, sounds and other helpers of the objects above.</summary>
    Widget,
}
