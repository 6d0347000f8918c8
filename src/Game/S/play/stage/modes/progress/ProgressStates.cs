using Assets.game.core;
using Assets.game.user;
using Assets.Lib.sound;

namespace Assets.S.play.stage.modes.progress;

/// <summary>A new place: the hero walks in.</summary>
public sealed class ProgressReadyState : ReadyState<ProgressMode>
{
    const float seconds = 1;

    protected override void build()
    {
        stage.loadBg(mode.placeName!);
        stage.Screen.fadeIn(0, 1);
        setupStage(0, 100, -20);
        setupCompanions(CompanionPlace.summonPlaced);
        mode.mainPart.toWait();
        mode.mainPart.spawnTable.preloadCandidates();
        SoundManager.Inst.bgm.playMusic("bgm-normal", 0.5f, destroyOld: false);
    }

    protected override void onFixedUpdate(float dt)
    {
        base.onFixedUpdate(dt);
        if (getElapsed() >= seconds) change(ModeStateId.Battle);
    }
}

public sealed class ProgressBattleState : BattleState<ProgressMode>
{
    protected override void onBegin()
    {
        base.onBegin();
        mode.setBattlefieldAroundCamera(0, StageBhv.Width);
        mode.mainPart.toRun();
    }

    protected override void onFixedUpdate(float dt)
    {
        base.onFixedUpdate(dt);
        if (heroObj.isDead) change(ModeStateId.Defeat);
        else if (mode.mainPart.isFinished) change(ModeStateId.Victory);
    }

    protected override void onEnd()
    {
        base.onEnd();
        mode.releaseBattlefield();
    }
}

/// <summary>The clear is recorded and paid.</summary>
public sealed class ProgressVictoryState : ModeState<ProgressMode>
{
    const float seconds = 0.1f;

    protected override void onBegin()
    {
        base.onBegin();
        if (!ProgressMode.record.clearStage(mode.progressIndex)) return;
        if (StoredSettings.victorySound) SoundManager.Inst.playFx(SoundId.VictoryVoice);
        SoundManager.Inst.playFx(SoundId.Victory);
        var user = UserDataHolder.current!;
        var gold = mode.goldReward;
        user.wallet.addGold(gold);
        if (ui != null)
        {
            ui.Center.NormalVictory.showWithAni();
            ui.Center.NormalRewards.gold(gold).population(0).influence(0).showWithAni();
            ui.Top.StatusBar.GainGold.play(gold);
        }
        user.requestSave(SaveReason.StageCleared);
    }

    protected override void onFixedUpdate(float dt)
    {
        base.onFixedUpdate(dt);
        if (getElapsed() >= seconds) change(ModeStateId.Next);
    }
}

/// <summary>The hero lies there in slow motion; then the same stage begins again.</summary>
public sealed class ProgressDefeatState : ModeState<ProgressMode>
{
    const float seconds = 6;

    public ProgressDefeatState() => beginBuild()
        .addTrigger(2.5f, () => ui?.Center.DefeatWithFarmingHelp.showWithAni())
        .addTrigger(5.5f, () => stage.Screen.fadeOut(0, 1))
        .endBuild();

    protected override void onBegin()
    {
        base.onBegin();
        PlayBhv.Inst!.timeScaleJob(0.25f, 2);
        SoundManager.Inst.bgm.stopMusic(0.3f, destroyOld: false);
        UserDataHolder.current!.requestSave(SaveReason.HeroDefeated);
    }

    protected override void onFixedUpdate(float dt)
    {
        base.onFixedUpdate(dt);
        if (getElapsed() < seconds) return;
        if (mode.isFinished) getMachine()!.stop();
        else change(ModeStateId.Ready);
    }
}

/// <summary>The hero walks on: straight into the next fight, or out into the dark when another place follows.</summary>
public sealed class ProgressNextStageState : ModeState<ProgressMode>
{
    const float walk = 1.5f, walkOut = 2.5f;

    public ProgressNextStageState() => beginBuild()
        .addTrigger(walk, () => { if (mode.isPlaceEnding) stage.Screen.fadeOut(0, 1); })
        .endBuild();

    protected override void onBegin()
    {
        base.onBegin();
        heroObj.behaviour.walkForward();
    }

    protected override void onFixedUpdate(float dt)
    {
        base.onFixedUpdate(dt);
        if (mode.isPlaceEnding)
        {
            if (getElapsed() >= walkOut) change(ModeStateId.Ready);
        }
        else if (getElapsed() >= walk) change(ModeStateId.Battle);
    }

    protected override void onEnd()
    {
        base.onEnd();
        mode.finishStage();
        heroObj.behaviour.toIdle();
    }
}
