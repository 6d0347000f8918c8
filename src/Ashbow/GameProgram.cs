using System.ComponentModel;
using System.Diagnostics;
using Assets.G;
using Assets.game.core;
using Assets.game.local;
using Assets.Lib.core;
using Assets.Lib.file;

namespace Ashbow;

/// <summary>The world with everything that the machine gives to it, and the way in which it is run.</summary>
sealed class GameProgram : IDisposable
{
    readonly Options options;
    readonly EndSignal signal = new();
    readonly World world;
    readonly PackedContent content = PackedContent.beside();
    readonly DesktopNotifications? notifications;

    /// <summary>The game's files ended too early. Without what is missing nothing would go on properly.</summary>
    EndOfStreamException? damage;

    public GameProgram(Options options, string? folder)
    {
        this.options = options;
        world = new World { DataFolder = folder };
        world.Log.Written += writeLine;
        world.Log.Thrown += onThrown;
        world.Resources.Content = content;
        world.Fonts.Source = new Glyphs(world.Resources);
        if (folder != null) StorageFiles.folder = folder;
        _ = Settings.Inst;      // without them neither tables nor saves can be read
        if (runsOnGameTime) driveClock();
        // Pictures and headless runs repeat exactly unless they ask for another seed.
        if (options.Seed is { } seed) this.seed(seed);
        else if (!runsOnGameTime) this.seed((ulong)world.Clock.Utc());
        world.LinkOpener = open;
        if (!runsOnGameTime) NotificationScheduler.system = notifications = DesktopNotifications.create(world.Clock.Local);
        LanguageMgr.deviceLanguage = DeviceLanguage.read();
        if (options.Language is { } language) world.Preferences.setInt("Language", (int)language);
    }

    bool runsOnGameTime => options.Headless || options.Shot != null;

    public void run()
    {
        try
        {
            play();
            if (damage != null) throw new InvalidDataException("The game's files are cut short.", damage);
        }
        catch (Exception e) when (e is not (OptionException or GraphicsException))
        {
            world.terminate();      // saves what was played
            throw;
        }
        world.quit();
    }

    public void Dispose()
    {
        world.Dispose();
        notifications?.Dispose();
        content.Dispose();
        signal.Dispose();
    }

    void play()
    {
        var scene = chooseScene();
        if (options.Headless)
        {
            begin(scene);
            runHeadless();
        }
        else
        {
            using var window = new GameWindow(world, options, signal);
            using var audio = options.Shot == null ? new AudioDevice(world) : null;
            begin(scene);
            if (audio != null) window.run(audio);
            else new ShotRun(world, window, options, signal).run();
        }
    }

    void onThrown(Exception e)
    {
        if (e is not EndOfStreamException end) return;
        damage ??= end;
        world.end();
    }

    string chooseScene()
    {
        if (options.Show is { } path)
        {
            if (world.Resources.template(path) is not { } template) throw new OptionException($"There is no template '{path}'.");
            world.Scenes.register(path, () => Showcase.build(template));
            return path;
        }
        var scene = options.Scene ?? "launch";
        return world.Scenes.knows(scene) ? scene : throw new OptionException($"There is no scene '{scene}'.");
    }

    void begin(string scene)
    {
        _ = GameGlobal.Inst;        // the labels of whatever scene comes first read their words as they wake
        world.Scenes.load(scene);
        world.frame(0);
    }

    void runHeadless()
    {
        while (!world.IsEnding && !(world.Time.Total >= options.Seconds))
        {
            world.stepAndFrame();
            signal.heed(world);
        }
    }

    /// <summary>A page or a folder, in whatever the player uses for it. Not every machine has something.</summary>
    static void open(string place)
    {
        try { Process.Start(new ProcessStartInfo(place) { UseShellExecute = true })?.Dispose(); }
        catch (Win32Exception) { }
    }

    /// <summary>Waits and daily things must go on with the game's time where that isn't the machine's.</summary>
    void driveClock()
    {
        var clock = world.Clock;
        long local = clock.Local(), utc = clock.Utc();
        long passed() => (long)(world.Time.Total * TimeSpan.TicksPerSecond);
        clock.Local = () => local + passed();
        clock.Utc = () => utc + passed();
        clock.Steady = passed;
    }

    void seed(ulong value)
    {
        world.Random.seed(value);
        Rand.seed(value);
    }

    static void writeLine(string text, LogKind kind) => Terminal.write($"{kind.ToString().ToLowerInvariant()}: {text}", kind is not LogKind.Info);
}
