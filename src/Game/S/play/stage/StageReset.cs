using Assets.Framework.res;

namespace Assets.S.play.stage;

/// <summary>Brings the stage back to an empty field, between modes and between stages.</summary>
public static class StageReset
{
    static StageBhv stage => PlayBhv.StageBhv;

    /// <summary>Forgets how those look who have left.</summary>
    public static void clearAssetCaches()
    {
        NamedResCache<MonsterSprDefine>.releaseAll();
        NamedResCache<BarrierSprDefine>.releaseAll();
        NamedResCache<MercenSprDefine>.releaseAll();
    }

    public static void hideModeUI() => stage.Director.current?.screen?.end();

    public static void finishCoins()
    {
        stage.DropCoinPool.finishAll();
        stage.DropCoinGoldPool.finishAll();
    }

    public static void finishTexts() => stage.finishAllTexts();

    public static void finishEffects()
    {
        stage.SprFx.finishAll();
        stage.ParticleFx.finishAll();
        stage.finishDepartures();
    }

    /// <summary>Everybody leaves, and nothing of the fight stays in the air.</summary>
    public static void resetActors()
    {
        stage.HeroObj.toWait();
        stage.CompanionCtrl.waitAll(CompanionPlace.none);
        stage.MonsterCtrl.clear();
        stage.MercenPool.resetAll();
        stage.EnemyBarrierPool.resetAll();
        stage.PjtMonSpellPools.sendAllToWait();
        finishCoins();
        finishTexts();
        finishEffects();
    }

    public static void resetField()
    {
        stage.BF.release(-1);
        stage.resetGround();
    }

    public static void resetStage()
    {
        stage.AutoDirCam.idle();
        stage.clearBg();
        resetActors();
        resetField();
    }

    public static void resetAll()
    {
        clearAssetCaches();
        resetStage();
        hideModeUI();
        PlayBhv.Current.setActiveMinimap(false);
    }

    /// <summary>Lets go of pictures that nobody shows, while nobody sees the stage.</summary>
    public static void releaseMemory() => DynamicAssetMgr.Inst.sweep();

    /// <summary>A heavy hit.</summary>
    public static void flashShake()
    {
        PlayBhv.Current.vibrateCamera();
        if (stage.Screen.canFlash) stage.Screen.flashFadeOut(Color.White.withAlpha(0.75f), 0.2f);
    }
}
