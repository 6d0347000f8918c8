using System.Runtime.InteropServices;
using Raylib_cs;

namespace Ashbow;

/// <summary>The machine's loudspeakers, fed by a <see cref="Mixer"/> from the device's own thread.</summary>
sealed unsafe class AudioDevice : IDisposable
{
    readonly Mixer mixer;
    readonly Callback callback;     // the device keeps only its address
    readonly AudioStream stream;

    AudioDevice(Mixer mixer)
    {
        this.mixer = mixer;
        callback = fill;
        stream = Raylib.LoadAudioStream(Mixer.Rate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, (delegate* unmanaged[Cdecl]<void*, uint, void>)Marshal.GetFunctionPointerForDelegate(callback));
        Raylib.PlayAudioStream(stream);
    }

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    delegate void Callback(void* target, uint frames);

    /// <summary>Gives the world a voice; none when the machine has no device, and the game goes on in silence.</summary>
    public static AudioDevice? open(World world)
    {
        Raylib.InitAudioDevice();
        if (!Raylib.IsAudioDeviceReady()) return null;
        var mixer = new Mixer(world.Resources.open);
        world.Audio = mixer;
        return new(mixer);
    }

    public void Dispose()
    {
        // Cut off in the middle of a wave it would click.
        mixer.pause(true);
        Raylib.WaitTime(0.1);
        Raylib.StopAudioStream(stream);
        Raylib.UnloadAudioStream(stream);
        Raylib.CloseAudioDevice();
        GC.KeepAlive(callback);
    }

    void fill(void* target, uint frames)
    {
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
