using Assets.Lib.jobs;

namespace Assets.Lib.sound;

/// <summary>
/// A sound on the audio source of its object: the group's volume on top of the source's own, and the object is
/// switched off while it is silent.
/// </summary>
public abstract class Bhv : Component, IFrame, ILateFrame, IDestroy
{
    AudioSource? source;
    Worker? ownWorker;
    float sourceVolume = 1, inputVolume = 1, fadeFactor = 1;

    public override Phase Phase => Phase.Widget;

    /// <summary>Off for a sound whose object must stay on.</summary>
    public bool AutoInactiveNotPlaying { get; init; } = true;

    public AudioSource AudioSrc => source ?? findSource();

    /// <summary>The volume that the source had at first.</summary>
    public float SrcVolume
    {
        get
        {
            _ = AudioSrc;
            return sourceVolume;
        }
    }

    /// <summary>For jobs in the time of this sound; none when the object has ended.</summary>
    public Worker? Worker => IsDestroyed ? null : ownWorker ??= new();

    public virtual void play()
    {
        if (AutoInactiveNotPlaying) Node.Active = true;
        AudioSrc.play();
    }

    public virtual void stop()
    {
        if (AutoInactiveNotPlaying) Node.Active = false;
        AudioSrc.stop();
    }

    /// <summary>Plays with the group's volume.</summary>
    public void play(SoundGroup group)
    {
        if (AutoInactiveNotPlaying) Node.Active = true;
        updateInputVolume(group);
        play();
    }

    public void updateInputVolume(SoundGroup group)
    {
        inputVolume = group.volume.level * SrcVolume;
        AudioSrc.Volume = inputVolume * fadeFactor;
    }

    public void setFadeFactor(float factor)
    {
        if (factor == fadeFactor) return;
        fadeFactor = factor;
        AudioSrc.Volume = inputVolume * factor;
    }

    public virtual void frame(float dt)
    {
        ownWorker?.update(dt);
        if (AutoInactiveNotPlaying && !AudioSrc.IsPlaying) Node.Active = false;
    }

    public void lateFrame(float dt) => ownWorker?.lateTick();

    public void destroyed()
    {
        ownWorker?.clear();
        ownWorker = null;
    }

    /// <summary>Runs once, when the source has been found.</summary>
    protected virtual void onSourceReady() { }

    AudioSource findSource()
    {
        source = get<AudioSource>() ?? throw new InvalidOperationException($"'{Node.Name}' has no audio source.");
        inputVolume = sourceVolume = source.Volume;
        onSourceReady();
        return source;
    }
}
