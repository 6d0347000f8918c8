using Assets.Framework.res;
using Assets.Lib.sound;
using Assets.S.play.stage.actor.unit.hero;
using Assets.S.play.stage.actor.unit.monster;
using Assets.S.play.stage.fx;

namespace Assets.S.play;

/// <summary>Loads what the stage shows and sounds like, one piece a frame, while the loading screen is up.</summary>
public sealed class PlayPreloader : Singleton<PlayPreloader>
{
    readonly SoundPreload sounds = new("play");

    public PlayPreloader()
    {
        Shadow.registerPreload();
        HeroLogic.registPreloadAssets();
        MonsterObj.registerPreloadAssets();
    }

    public bool isDone => sounds.isDone && PreloadQueue<MapSprDefine>.isDone && PreloadQueue<FxSprDefine>.isDone;

    public int loadedCount => sounds.loadedCount + PreloadQueue<MapSprDefine>.loaded + PreloadQueue<FxSprDefine>.loaded;

    public int totalCount => sounds.totalCount + PreloadQueue<MapSprDefine>.count + PreloadQueue<FxSprDefine>.count;

    /// <summary>0 to 1; 1 when there is nothing to load.</summary>
    public float progress => totalCount == 0 ? 1 : (float)loadedCount / totalCount;

    public void begin()
    {
        sounds.beginLoad();
        PreloadQueue<MapSprDefine>.rewind();
        PreloadQueue<FxSprDefine>.rewind();
    }

    /// <summary>Loads one piece; false when nothing is left.</summary>
    public bool step() => sounds.loadStep() || PreloadQueue<MapSprDefine>.loadNext() || PreloadQueue<FxSprDefine>.loadNext();
}
