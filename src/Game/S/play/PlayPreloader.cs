using Assets.Framework.res;
using Assets.Lib.sound;

namespace Assets.S.play;

/// <summary>Loads what the stage shows and sounds like, one piece a frame, while the loading screen is up.</summary>
public sealed class PlayPreloader : Singleton<PlayPreloader>
{
    readonly SoundPreload sounds = new("play");

    public bool isDone => sounds.isDone && PreloadQueue<MonsterSprDefine>.isDone && PreloadQueue<FxSprDefine>.isDone;

    public int loadedCount => sounds.loadedCount + PreloadQueue<MonsterSprDefine>.loaded + PreloadQueue<FxSprDefine>.loaded;

    public int totalCount => sounds.totalCount + PreloadQueue<MonsterSprDefine>.count + PreloadQueue<FxSprDefine>.count;

    /// <summary>0 to 1; 1 when there is nothing to load.</summary>
    public float progress => totalCount == 0 ? 1 : (float)loadedCount / totalCount;

    public void begin()
    {
        sounds.beginLoad();
        PreloadQueue<MonsterSprDefine>.rewind();
        PreloadQueue<FxSprDefine>.rewind();
    }

    /// <summary>Loads one piece; false when nothing is left.</summary>
    public bool step() => sounds.loadStep() || PreloadQueue<MonsterSprDefine>.loadNext() || PreloadQueue<FxSprDefine>.loadNext();
}
