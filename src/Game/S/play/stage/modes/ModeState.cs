using Assets.Lib.sound;
using Assets.Lib.statemch;
using Assets.S.play.stage.actor.unit.hero;

namespace Assets.S.play.stage.modes;

/// <summary>The phases that modes share by number; higher numbers are a mode's own.</summary>
public static class ModeStateId
{
    public const int Ready = 1, Battle = 2, Victory = 11, Defeat = 12, Next = 21, Closing = 31;
}

/// <summary>A phase of a mode. The panels are refreshed whenever one begins or ends.</summary>
public abstract class ModeState<TMode> : State where TMode : StageMode
{
    protected static StageBhv stage => PlayBhv.StageBhv;

    protected static HeroLogic heroObj => stage.HeroObj;

    protected TMode mode => liveOwnerAs<TMode>();

    protected override void onBegin() => mode.refreshUI();

    protected override void onEnd() => mode.refreshUI();
}

/// <summary>Clears the stage and builds it anew.</summary>
public abstract class ReadyState<TMode> : ModeState<TMode> where TMode : StageMode
{
    /// <summary>Until the fight begins.</summary>
    protected virtual float seconds => 1;

    protected abstract void build();

    protected override void onBegin()
    {
        base.onBegin();
        PlayBhv.refreshUserCaches();
        StageReset.clearAssetCaches();
        StageReset.resetStage();
        build();
        StageReset.releaseMemory();
    }

    protected override void onFixedUpdate(float dt)
    {
        base.onFixedUpdate(dt);
        if (getElapsed() >= seconds) change(ModeStateId.Battle);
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

    /// <summary>A field longer than the view, with a map of it.</summary>
    protected static void setLongField(StageMode mode)
    {
        mode.setBattlefield(0, 1200);
        PlayBhv.Current.setActiveMinimap(true);
    }

    /// <summary>The hero comes in from outside the view.</summary>
    protected static void letHeroWalkIn()
    {
        placeHero(-500, 0);
        heroObj.behaviour.moveTo(100);
    }

    /// <summary>Brings those whom somebody wants here, in formation before the hero.</summary>
    protected static void setupCompanions(CompanionPlace place)
    {
        stage.CompanionCtrl.enterAll(place);
        stage.CompanionCtrl.arrange();
        stage.CompanionCtrl.placeAtHero(snap: true);
    }

    static void placeHero(float localX, float lane)
    {
        heroObj.toRun();
        heroObj.setLocalX(localX);
        heroObj.lane = lane;
        heroObj.bow.clearCooldowns();
    }
}

/// <summary>A place on the road, into which the hero walks.</summary>
public abstract class RoadReadyState<TMode, TPart>(string music) : ReadyState<TMode> where TMode : SingleWaveMode<TPart> where TPart : ModePart, new()
{
    protected override void build()
    {
        stage.loadBg(mode.placeName, mode.journey);
        stage.Screen.fadeIn(0, 1);
        setupStage(0, 100, -20);
        setupCompanions(CompanionPlace.summonPlaced);
        mode.mainPart.toWait();
        mode.mainPart.spawnTable.preloadCandidates();
        SoundManager.Inst.bgm.playMusic(music, 0.5f, destroyOld: false);
    }
}

/// <summary>The hero fights.</summary>
public abstract class BattleState<TMode> : ModeState<TMode> where TMode : StageMode
{
    const int companionCall = 10001;

    HeroSpell? companionSpell;

    /// <summary>Answers the phase that follows a victory, or 0 while the fight goes on.</summary>
    protected abstract int findNextPhase();

    protected override void onBegin()
    {
        base.onBegin();
        heroObj.behaviour.toBattle();
        companionSpell = heroObj.spells.findById(companionCall);
    }

    protected override void onFixedUpdate(float dt)
    {
        base.onFixedUpdate(dt);
        if (companionSpell is { isActive: true }) enterSummoned();
        if (heroObj.isDead) change(ModeStateId.Defeat);
        else if (findNextPhase() is > 0 and var next)
        {
            stage.cheer(monsters: false);
            change(next);
        }
    }

    protected override void onEnd()
    {
        base.onEnd();
        companionSpell = null;
        if (heroObj.isRunning) heroObj.behaviour.toIdle();
        stage.dropArrows();
        heroObj.bow.reset();
    }

    /// <summary>On long fields the camera goes where the fight is, or the player drags it.</summary>
    protected static void applyAutoCamera(bool isOn)
    {
        var camera = stage.AutoDirCam;
        if (isOn && camera.isIdle) camera.chaseClosestMonster(-400, 1200);
        else if (!isOn) camera.idle();
        stage.DirCamera.setDragEnabled(!isOn);
    }

    /// <summary>Those whom the spell has called come once.</summary>
    static void enterSummoned()
    {
        var hasEntered = false;
        foreach (var companion in stage.CompanionCtrl.companions)
            if (companion.placeFlags.HasFlag(CompanionPlace.summonPlaced) && companion is { enterCount: < 1, runCount: < 1, isWait: true })
                hasEntered |= companion.toEnter();
        if (hasEntered) stage.CompanionCtrl.arrange();
    }
}

/// <summary>The hero lies there in slow motion; then the road has him back.</summary>
public abstract class DefeatState<TMode> : ModeState<TMode> where TMode : StageMode
{
    const float seconds = 6;

    protected DefeatState() => beginBuild()
        .addTrigger(1.2f, () => stage.cheer(monsters: true))
        .addTrigger(2.5f, () => mode.screen?.lost())
        .addTrigger(5.5f, () => stage.Screen.fadeOut(0, 1))
        .endBuild();

    protected virtual void goOn()
    {
        mode.returnToProgressMode();
        liveMachine.stop();
    }

    protected override void onBegin()
    {
        base.onBegin();
        PlayBhv.Current.timeScaleJob(0.25f, 2);
        SoundManager.Inst.bgm.stopMusic(0.3f, destroyOld: false);
    }

    protected override void onFixedUpdate(float dt)
    {
        base.onFixedUpdate(dt);
        if (getElapsed() >= seconds) goOn();
    }
}
