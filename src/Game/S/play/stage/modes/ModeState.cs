using Assets.Lib.statemch;
using Assets.S.play.stage.actor.unit.hero;

namespace Assets.S.play.stage.modes;

/// <summary>The phases that modes share by number; higher numbers are a mode's own.</summary>
public static class ModeStateId
{
    public const int Ready = 1, Battle = 2, Victory = 11, Defeat = 12, Next = 21;
}

/// <summary>A phase of a mode. The panels are refreshed whenever one begins or ends.</summary>
public abstract class ModeState<TMode> : State where TMode : StageMode
{
    protected static PlayUi? ui => PlayBhv.UIBhv;

    protected static StageBhv stage => PlayBhv.StageBhv;

    protected static HeroLogic heroObj => stage.HeroObj;

    protected TMode mode => getMachine()!.getOwnerAs<TMode>()!;

    protected override void onBegin() => mode.refreshUI();

    protected override void onEnd() => mode.refreshUI();
}

/// <summary>Clears the stage and builds it anew.</summary>
public abstract class ReadyState<TMode> : ModeState<TMode> where TMode : StageMode
{
    protected abstract void build();

    protected override void onBegin()
    {
        base.onBegin();
        PlayBhv.refreshUserCaches();
        StageReset.clearAssetCaches();
        StageReset.resetStage();
        build();
    }

    protected override void onEnd()
    {
        base.onEnd();
        if (heroObj.isRunning) heroObj.behaviour.toIdle();
    }

    /// <summary>Puts camera and hero at their places; he walks in while the camera follows him.</summary>
    protected static void setupStage(float cameraX, float heroLocalX, float heroLane)
    {
        stage.DirCamera.reset(cameraX);
        placeHero(heroLocalX, heroLane);
        stage.AutoDirCam.chaseHero(-heroObj.localX, 0);
        heroObj.behaviour.walkForward();
    }

    static void placeHero(float localX, float lane)
    {
        heroObj.toRun();
        heroObj.setLocalX(localX);
        heroObj.lane = lane;
        heroObj.bow.clearCooldowns();
    }
}

/// <summary>The hero fights.</summary>
public abstract class BattleState<TMode> : ModeState<TMode> where TMode : StageMode
{
    protected override void onBegin()
    {
        base.onBegin();
        heroObj.behaviour.toBattle();
    }

    protected override void onEnd()
    {
        base.onEnd();
        if (heroObj.isRunning) heroObj.behaviour.toIdle();
        heroObj.bow.reset();
    }
}
