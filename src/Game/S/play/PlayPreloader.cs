using Assets.Framework.res;

namespace Assets.S.play;

/// <summary>Loads what the stage shows, one piece a frame, while the loading screen is up.</summary>
public sealed class PlayPreloader : Singleton<PlayPreloader>
{
    public bool isDone => PreloadQueue<MonsterSprDefine>.isDone && PreloadQueue<FxSprDefine>.isDone;

    public int loadedCount => PreloadQueue<MonsterSprDefine>.loaded + PreloadQueue<FxSprDefine>.loaded;

    public int totalCount => PreloadQueue<MonsterSprDefine>.count + PreloadQueue<FxSprDefine>.count;

    /// <summary>0 to 1; 1 when there is nothing to load.</summary>
    public float progress => totalCount == 0 ? 1 : (float)loadedCount / totalCount;

    public void begin()
    {
        PreloadQueue<MonsterSprDefine>.rewind();
        PreloadQueue<FxSprDefine>.rewind();
    }

    /// <summary>Loads one piece; false when nothing is left.</summary>
    public bool step() => PreloadQueue<MonsterSprDefine>.loadNext() || PreloadQueue<FxSprDefine>.loadNext();
}
