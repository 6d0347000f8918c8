namespace Assets.Lib.sound;

/// <summary>Plays one piece of music at a time and fades from one to the next.</summary>
public sealed class MusicPlayer(VolumeNode parentVolume) : SoundGroup(parentVolume)
{
    BgmBhv? music;

    /// <summary>The object that plays. One that ended with its scene counts as none.</summary>
    public Node? current => music is { IsDestroyed: false } ? music.Node : null;

    /// <summary>Plays the scene object with this name; false when it plays already or doesn't exist.</summary>
    public bool playMusic(string name, float fadeTime, bool destroyOld)
    {
        // Music that was stopped has switched its object off, and must be found again.
        if (World.Current.Scenes.findByName(name) is not { } found || found == current || found.get<BgmBhv>() is not { } next) return false;
        change(next, fadeTime, destroyOld);
        return true;
    }

    /// <summary>Plays a new object, which outlives the scene.</summary>
    public bool playMusicTemplate(Func<Node>? template, float fadeTime, bool destroyOld)
    {
        if (template?.Invoke().get<BgmBhv>() is not { } next) return false;
        World.Current.Scenes.Lasting.addChild<Node>(next);
        change(next, fadeTime, destroyOld);
        return true;
    }

    /// <summary>The music fades out and is forgotten at once, so the next may begin meanwhile.</summary>
    public void stopMusic(float fadeTime, bool destroyOld)
    {
        if (current != null) music!.fadeOut(fadeTime, destroyOld);
        music = null;
    }

    protected override void onVolumeChanged()
    {
        if (current != null) music!.updateInputVolume(this);
    }

    void change(BgmBhv next, float fadeTime, bool destroyOld)
    {
        stopMusic(fadeTime, destroyOld);
        music = next;
        next.fadeIn(fadeTime).play(this);
    }
}
