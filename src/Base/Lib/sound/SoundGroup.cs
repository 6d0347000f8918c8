namespace Assets.Lib.sound;

/// <summary>Sounds that share a volume.</summary>
public abstract class SoundGroup
{
    protected SoundGroup(VolumeNode? parentVolume)
    {
        if (parentVolume != null) volume.addParent(parentVolume);
        volume.changed += onVolumeChanged;
    }

    public VolumeNode volume { get; } = new();

    /// <summary>Hands the new level to what exists of the group.</summary>
    protected abstract void onVolumeChanged();
}
