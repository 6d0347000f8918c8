using Assets.game.core;
using Raylib_cs;

namespace Ashbow;

/// <summary>The window: shows the world, hands over what the player does, and keeps time.</summary>
sealed class GameWindow : IDisposable
{
    /// <summary>Frames a second where the player only glances at it, and where the screen doesn't tell its rate.</summary>
    const int calmRate = 30, usualRate = 60;

    static readonly (int Width, int Height) usualSize = (1280, 768);

    /// <summary>A longer frame than this slows the game down; the window was dragged or the machine slept.</summary>
    const double longestFrame = 0.25;

    /// <summary>
    /// The same for one that follows a long one. Some desktops let a program draw only once a second behind other windows,
    /// and behind a locked screen, where the window may still count as the one in front.
    /// </summary>
    const double longestHiddenFrame = 2;

    readonly World world;
    readonly Options options;
    readonly EndSignal signal;
    readonly WindowInput input;
    readonly Renderer renderer;
    readonly WatchedScreen screen = new();
    readonly MemoryWatch memory;

    public GameWindow(World world, Options options, EndSignal signal)
    {
        this.world = world;
        this.options = options;
        this.signal = signal;
        var (width, height) = options.Size ?? usualSize;
        DriverLog.listen();
        DriverMemory.giveBack();
        // On other systems a window is measured in pixels anyway, and there Raylib misplaces the pointer with this flag.
        var sharp = OperatingSystem.IsMacOS() ? ConfigFlags.HighDpiWindow : 0;
        var hidden = options.Shot != null ? ConfigFlags.HiddenWindow : 0;
        // Without "always run" Raylib itself would stop a minimised game, which could neither pause nor be closed.
        Raylib.SetConfigFlags(ConfigFlags.VSyncHint | ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow | sharp | hidden);
        Raylib.InitWindow(width, height, "Ashbow");
        if (OperatingSystem.IsWindows()) WindowMessages.listen();
        Raylib.SetWindowMinSize(400, 240);
        if (options.Size == null && !OperatingSystem.IsMacOS()) fitToDensity();
        Raylib.SetExitKey(KeyboardKey.Null);    // Escape belongs to the game
        if (world.Resources.bytes("program/icon") is { } icon) showIcon(icon);
        input = new(world.Input);
        renderer = new(world);
        memory = new(world);
    }

    public void run(AudioDevice audio)
    {
        var last = Raylib.GetTime();
        bool? wasInFront = null;
        var wasLong = false;
        world.Resources.PicturesAreReady = renderer.isReady;
        world.Resources.PictureIsReady = renderer.isReady;
        while (!world.IsEnding && !(world.Time.Total >= options.Seconds))
        {
            if (Raylib.WindowShouldClose()) world.close();
            signal.heed(world);
            if (Raylib.IsWindowMinimized())
            {
                waitMinimized(audio);
                input.forgetPresses();
                last = Raylib.GetTime();
                wasInFront = null;
            }
            bool inFront = Raylib.IsWindowFocused();
            if (inFront != wasInFront)
            {
                setPace(inFront);
                screen.keep(inFront);
                if (inFront) NotificationScheduler.Inst.resume();
                else NotificationScheduler.Inst.lookAway();
            }
            wasInFront = inFront;
            var now = Raylib.GetTime();
            memory.look(now);
            input.read();
            advance(Math.Min(now - last, wasLong ? longestHiddenFrame : longestFrame) * options.Speed);
            wasLong = now - last > longestFrame;
            last = now;
            drawFrame();
        }
    }

    /// <summary>Draws the world as it is now into a picture of its own and writes the file.</summary>
    public void save(string file)
    {
        var (width, height) = options.Size ?? usualSize;
        var target = Raylib.LoadRenderTexture(width, height);
        Raylib.BeginTextureMode(target);
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        renderer.draw(width, height, complete: true);
        Raylib.EndTextureMode();
        var image = Raylib.LoadImageFromTexture(target.Texture);
        Raylib.ImageFlipVertical(ref image);
        var written = makeFolderOf(file) && Raylib.ExportImage(image, file);
        Raylib.UnloadImage(image);
        Raylib.UnloadRenderTexture(target);
        if (!written) throw new OptionException($"{file} can't be written.");
    }

    public void Dispose()
    {
        renderer.Dispose();
        input.Dispose();
        Raylib.CloseWindow();
    }

    static bool makeFolderOf(string file)
    {
        try { return Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!).Exists; }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return false; }
    }

    static void showIcon(byte[] png)
    {
        var image = Raylib.LoadImageFromMemory(".png", png);
        Raylib.SetWindowIcon(image);
        Raylib.UnloadImage(image);
    }

    /// <summary>A screen with small pixels gets a window with more of them, as far as it has room.</summary>
    static void fitToDensity()
    {
        var monitor = Raylib.GetCurrentMonitor();
        Vector2 room = new(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        Vector2 usual = new(usualSize.Width, usualSize.Height);
        var most = 0.85f * room / usual;    // the rest is for the title and for a taskbar, which grow with the density
        var scale = Math.Min(Raylib.GetWindowScaleDPI().X, Math.Min(most.X, most.Y));
        if (!(scale > 0) || scale == 1) return;
        var size = usual * scale;
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        var corner = Raylib.GetMonitorPosition(monitor) + (room - size) / 2;
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
    }

    /// <summary>In front as fast as the screen: a little more leaves the exact moment to vertical sync, where there is one.</summary>
    static void setPace(bool inFront)
    {
        var rate = Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor());
        // Windows calls a rate that it doesn't know 0 or 1.
        Raylib.SetTargetFPS(inFront ? (rate > 1 ? rate : usualRate) * 11 / 10 : calmRate);
    }

    /// <summary>The world makes up for a limited time in one frame, so a high speed takes several.</summary>
    void advance(double seconds)
    {
        const double most = GameTime.MostStepsPerFrame * GameTime.FixedStep;
        for (; seconds > most; seconds -= most) world.advance(most);
        world.advance(seconds);
    }

    void drawFrame()
    {
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        renderer.draw(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        Raylib.EndDrawing();
    }

    /// <summary>Neither steps nor frames until the player wants to see the game again.</summary>
    void waitMinimized(AudioDevice audio)
    {
        const int asleep = 100;
        world.pause(true);
        screen.keep(false);
        audio.keep(false);
        while (Raylib.IsWindowMinimized() && !world.IsEnding)
        {
#pragma warning disable RS0030  // Raylib's own wait keeps the processor busy to end on the dot, which matters to nobody here.
            Thread.Sleep(asleep);
#pragma warning restore RS0030
            Raylib.PollInputEvents();
            // Nobody would see the screens around an ordinary end.
            if (Raylib.WindowShouldClose()) world.terminate();
            signal.heed(world);
        }
        audio.keep(!world.IsEnding);
        world.pause(false);
    }
}
