namespace Assets.Lib.sound;

/// <summary>One interface sound, loaded at once and kept.</summary>
public sealed class UiSoundGroup(VolumeNode parentVolume) : SoundGroup(parentVolume)
{
    UiSoundBhv? instance;

    /// <summary>False, and a line in the log, when the path leads to no interface sound.</summary>
    public bool load(string path)
    {
        unload();
        instance = World.Current.Resources.build(path)?.get<UiSoundBhv>();
        if (instance == null)
        {
            Log.error("UI Sound build error - Wrong Path");
            return false;
        }
        World.Current.Scenes.Lasting.addChild<Node>(instance);
        return true;
    }

    public void unload()
    {
        instance?.Node.destroy();
        instance = null;
    }

    public void play() => instance?.play(this);

    protected override void onVolumeChanged() => instance?.updateInputVolume(this);
}
