namespace Assets.Lib.sound;

/// <summary>Loads the effect sounds with all of some tags, one a step, for a loading screen.</summary>
public sealed class SoundPreload(string tagsText)
{
    readonly string[] tags = tagsText.Split(',');

    public int totalCount { get; private set; }

    public int loadedCount { get; private set; }

    public bool isLoading => loadedCount < totalCount;

    public bool isDone => !isLoading;

    public void beginLoad()
    {
        loadedCount = 0;
        totalCount = SoundManager.Inst.countFxByTags(tags);
    }

    /// <summary>False when all is done. Sounds that were loaded before take a step as well.</summary>
    public bool loadStep()
    {
        if (isDone) return false;
        SoundManager.Inst.loadFxByTags(tags, 1);
        loadedCount++;
        return true;
    }
}
