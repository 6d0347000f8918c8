using System.Runtime.InteropServices;
using Raylib_cs;

namespace Ashbow;

/// <summary>
/// The machine's loudspeakers, fed by a <see cref="Mixer"/>; without any the game goes on in silence. They have a thread of
/// their own, since opening and closing them takes longer than a frame, and for ever where the desktop's sound service has ended.
/// </summary>
sealed unsafe class AudioDevice : IDisposable
{
    /// <summary>A device that doesn't answer for so long is gone.</summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(3);

    readonly Mixer mixer;
    readonly Callback callback;     // the device keeps only its address
    readonly Thread keeper;
    readonly AutoResetEvent change = new(false);
    AudioStream stream;
    volatile bool isWanted = true, hasEnded, isAsking;

    public AudioDevice(World world)
    {
        world.Audio = mixer = new(world.Resources.open);
        callback = fill;
        keeper = new(run) { IsBackground = true, Name = "sound" };
        keeper.Start();
    }

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    delegate void Callback(void* target, uint frames);

    /// <summary>An open device keeps the machine from sleeping, even in silence.</summary>
    public void keep(bool on)
    {
        isWanted = on;
        change.Set();
    }

    public void Dispose()
    {
        mixer.pause(true);
        hasEnded = true;
        change.Set();
        keeper.Join(patience);
    }

    void run()
    {
        var isGone = false;
        while (!hasEnded)
        {
            if (isGone || !isWanted) close();
            if (isWanted) open();
            isAsking = false;
            isGone = !change.WaitOne(untilNextLook(isGone)) && !isAsking;
        }
        close();
        GC.KeepAlive(callback);
    }

    /// <summary>
    /// Windows takes the device away when the machine sleeps, and Raylib doesn't fetch another. Each try keeps a little memory
    /// until the game ends, so a machine without any device sees few of them.
    /// </summary>
    static TimeSpan untilNextLook(bool isGone) =>
        !OperatingSystem.IsWindows() ? Timeout.InfiniteTimeSpan : isGone ? 10 * patience : patience;

    void open()
    {
        if (Raylib.IsAudioDeviceReady()) return;
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady()) return;
        stream = Raylib.LoadAudioStream(Mixer.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, (delegate* unmanaged[Cdecl]<void*, uint, void>)Marshal.GetFunctionPointerForDelegate(callback));
        Raylib.PlayAudioStream(stream);
    }

    void close()
    {
        if (!Raylib.IsAudioDeviceReady()) return;
        // The paused mixer fades out. Cut off in the middle of a wave it would click.
        Raylib.WaitTime(0.1);
        Raylib.StopAudioStream(stream);
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
    }

    void fill(void* target, uint frames)
    {
        isAsking = true;
        var output = new Span<float>(target, (int)frames * 2);
        try
        {
            mixer.read(output);
        }
        catch (Exception e) when (e is InvalidDataException or IOException)
        {
            // Nobody above could catch it: a damaged sound, or a disk that is gone, ends the sounds, not the game.
            output.Clear();
        }
    }
}
