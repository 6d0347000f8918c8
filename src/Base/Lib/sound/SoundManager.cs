using Assets.Lib.jobs;

namespace Assets.Lib.sound;

/// <summary>All that is heard: effects by their ids in the sound table, interface sounds by theirs, and the music.</summary>
public sealed class SoundManager : Singleton<SoundManager>
{
    /// <summary>So many sounds a second of what happens to many are heard in full; more share their loudness.</summary>
    const float calmRate = 5;

    /// <summary>Seconds over which they are counted.</summary>
    const float memory = 0.5f;

    float crowd;
    readonly OrderedDictionary<int, FxSoundGroup> fxGroups = [];
    readonly Dictionary<int, UiSoundGroup> uiById = [];

    public SoundManager() => bgm = new(musicVolume);

    /// <summary>How loud everything that happens to many is, 0 to 1.</summary>
    public float crowdLevel { get; set; } = 1;

    public MusicPlayer bgm { get; }

    /// <summary>For jobs with sounds, in the time of the fixed step.</summary>
    public Worker worker { get; } = new();

    public VolumeNode fxVolume { get; } = new();

    public VolumeNode musicVolume { get; } = new();

    public VolumeNode uiVolume { get; } = new();

    /// <summary>None when there is no path or the id is taken.</summary>
    public FxSoundGroup? addFxGroup(int id, string path)
    {
        if (string.IsNullOrEmpty(path) || fxGroups.ContainsKey(id)) return null;
        return fxGroups[id] = new(fxVolume, path);
    }

    /// <summary>False when the id is taken or the path leads nowhere.</summary>
    public bool addUiGroup(int id, string path)
    {
        if (uiById.ContainsKey(id)) return false;
        var group = new UiSoundGroup(uiVolume);
        if (!group.load(path)) return false;
        uiById[id] = group;
        return true;
    }

    /// <summary>False when nothing is heard: an unknown id, or one that was played a moment ago.</summary>
    public bool playFx(int id) => fxGroups.TryGetValue(id, out var group) && group.play();

    /// <summary>Breaks a sound off that belongs to something which has ended early.</summary>
    public void stopFx(int id) => fxGroups.GetValueOrDefault(id)?.stop();

    /// <summary>False for an id that isn't registered.</summary>
    public bool playUi(int id)
    {
        if (!uiById.TryGetValue(id, out var group)) return false;
        group.play();
        return true;
    }

    /// <summary>How many effects carry all these tags, loaded or not.</summary>
    public int countFxByTags(params ReadOnlySpan<string> tags)
    {
        var count = 0;
        foreach (var group in fxGroups.Values)
            if (group.hasAllTags(tags)) count++;
        return count;
    }

    /// <summary>Loads at most so many effects that carry all these tags; false when none was left.</summary>
    public bool loadFxByTags(ReadOnlySpan<string> tags, int count)
    {
        if (count < 1 || tags.IsEmpty) return false;
        var loaded = false;
        foreach (var group in fxGroups.Values)
        {
            if (!group.hasAllTags(tags) || !group.load()) continue;
            loaded = true;
            if (--count == 0) break;
        }
        return loaded;
    }

    /// <summary>One more begins: how loud it may be, so that all together neither drown the music nor a warning.</summary>
    internal float joinCrowd()
    {
        crowd++;
        return crowdLevel * MathF.Min(1, MathF.Sqrt(calmRate * memory / crowd));
    }

    public void tick(float dt)
    {
        worker.update(dt);
        crowd *= MathF.Exp(-dt / memory);
        foreach (var group in fxGroups.Values) group.tick(dt);
    }
}
