/*
 * Leads the farming mode through its loop of ready, battle and walk to the next wave. The battle
 * runs the wave part until it is finished; the wave-clear state then goes to battle again at the
 * same place, or through ready when the place changes. A defeat returns to ready without advancing
 * the wave.
 */
using Assets.game.user;

namespace Assets.S.play.stage.modes.farming;

/// <summary>A new place, or another try after a defeat.</summary>
public sealed class FarmingReadyState() : RoadReadyState<FarmingMode, FarmingWavePart>("bgm-farming")
{
    const int farmingHelp = 70001;

    protected override void build()
    {
        base.build();
        PlayBhv.Current.HelpTriggerCtrl.triggerOnStage(farmingHelp);
    }
}

public sealed class FarmingBattleState : BattleState<FarmingMode>
{
    protected override int findNextPhase() => mode.mainPart.isFinished ? FarmingWaveClearState.Id : 0;

    protected override void onBegin()
    {
        base.onBegin();
        mode.setBattlefieldAroundCamera(0, StageBhv.Width);
        mode.mainPart.toRun();
    }

    protected override void onEnd()
    {
        base.onEnd();
        mode.releaseBattlefield();
        // Saving in onEnd covers each way out of the battle, a defeat as well as a cleared wave.
        UserDataHolder.user.requestSave(SaveReason.Farmed);
    }
}

/// <summary>The hero walks on to the next wave, after ten of them into the dark and to another place.</summary>
public sealed class FarmingWaveClearState : ModeState<FarmingMode>
{
    public const int Id = 22;

    const float seconds = 1.5f;

    /// <summary>
    /// The fade starts at 0.5 seconds, which leaves it one second before the state changes at 1.5.
    /// </summary>
    public FarmingWaveClearState() => beginBuild()
        .addTrigger(0.5f, () => { if (mode.isPlaceEnding) stage.Screen.fadeOut(0, 1); })
        .endBuild();

    protected override void onBegin()
    {
        base.onBegin();
        heroObj.behaviour.walkForward();
    }

    protected override void onFixedUpdate(float dt)
    {
        base.onFixedUpdate(dt);
        // Decided before onEnd advances the counter. At waveCount 9, (9 + 1) % 10 is 0 and the way
        // leads to ready; at 8 it leads straight to battle.
        if (getElapsed() >= seconds) change(mode.isPlaceEnding ? ModeStateId.Ready : ModeStateId.Battle);
    }

    protected override void onEnd()
    {
        base.onEnd();
        mode.advanceWave();
        heroObj.behaviour.toIdle();
    }
}

/// <summary>The same wave begins again.</summary>
public sealed class FarmingDefeatState : ModeState<FarmingMode>
{
    const float seconds = 0.5f;

    protected override void onBegin()
    {
        base.onBegin();
        stage.Screen.fadeOut(0, 1);
    }

    protected override void onFixedUpdate(float dt)
    {
        base.onFixedUpdate(dt);
        if (getElapsed() >= seconds) change(ModeStateId.Ready);
    }
}
