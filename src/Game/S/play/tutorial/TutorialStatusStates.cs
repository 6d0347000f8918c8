using Assets.game.user;
using Assets.Lib.sound;
using Assets.Lib.statemch;

namespace Assets.S.play.tutorial;

/// <summary>A part of a tutorial's life.</summary>
public abstract class TutorialStatusState : State
{
    protected TutorialRunner runner => liveOwnerAs<TutorialRunner>();

    protected Tutorial record => runner.record;

    protected void changeStatus(TutorialRunStatus status) => change((int)status);
}

/// <summary>Waits until the tutorial may run.</summary>
public sealed class WaitStatusState : TutorialStatusState
{
    protected override void onFixedUpdate(float dt) => checkRecord();

    protected override void onUpdate() => checkRecord();

    void checkRecord()
    {
        if (record.isClosed) changeStatus(TutorialRunStatus.done);
        else if (record.isDropped) changeStatus(TutorialRunStatus.skip);
        // The game was closed before the player took the reward.
        else if (record.isFinished && TutorialRunner.isSceneReady) changeStatus(TutorialRunStatus.finish);
    }
}

/// <summary>Goes from step to step.</summary>
public sealed class RunStatusState : TutorialStatusState
{
    StateMachine steps => runner.stepMch;

    protected override void onBegin()
    {
        runner.onRunBegin();
        drive();
    }

    protected override void onFixedUpdate(float dt)
    {
        steps.fixedUpdate(dt);
        drive();
    }

    protected override void onUpdate() => steps.update();

    protected override void onEnd()
    {
        steps.stop();
        runner.destroyTutorialUi();
        runner.onRunEnd();
    }

    /// <summary>Steps whose goal is reached already are passed at once.</summary>
    void drive()
    {
        if (steps.getStateCount() == 0)
        {
            changeStatus(TutorialRunStatus.done);
            return;
        }
        while (record.isRunning)
        {
            if (!steps.isCurrent(record.step)) steps.change(record.step);
            if (steps.getCurrent() is not TutorialStep { isComplete: true }) return;
            record.advanceTutorial();
        }
        changeStatus(record.isDropped ? TutorialRunStatus.skip : TutorialRunStatus.finish);
    }
}

/// <summary>Hands over the reward, which the player has to take.</summary>
public sealed class FinishStatusState : TutorialStatusState
{
    protected override void onBegin()
    {
        record.completeTutorial();
        checkFinish();
    }

    protected override void onUpdate() => checkFinish();

    protected override void onEnd() => runner.destroyTutorialUi();

    void checkFinish()
    {
        if (record.isClosed || record.isRewarded) changeStatus(TutorialRunStatus.done);
        else if (!record.isCompleted) changeStatus(TutorialRunStatus.error);
        else if (!record.row.boundRow.showCompleteWindow) grantReward();
        else if (!PlayBhv.LiveUI.Popup.isWorking) showWindow();
    }

    void showWindow()
    {
        var (window, popup, row) = (runner.confirmWinUi, PlayBhv.LiveUI.Popup, record.row.boundRow);
        window.reset();
        if (row.completeTextId > 0) window.desc(row.completeTextId);
        if (row.rewardGems > 0) window.rewardGem(row.rewardGems);
        if (row.rewardGold > 0) window.rewardGold(row.rewardGold);
        popup.reset(true);
        window.onConfirmClicked(grantReward).arrange();
        window.onClose(() => popup.reset(true));
        popup.popUpWindow(window);
        window.updateUI();
        SoundManager.Inst.playFx(SoundId.TutorialReward);
    }

    void grantReward()
    {
        if (!record.claimTutorialReward())
        {
            changeStatus(TutorialRunStatus.error);
            return;
        }
        var (counters, row) = (PlayBhv.LiveUI.Top.StatusBar, record.row.boundRow);
        if (row.rewardGems > 0) counters.GainGem.play(row.rewardGems);
        if (row.rewardGold > 0) counters.GainGold.play(row.rewardGold);
    }
}

/// <summary>The end.</summary>
public sealed class DoneStatusState : TutorialStatusState
{
    protected override void onBegin()
    {
        record.closeTutorial();
        if (!record.isClosed) changeStatus(TutorialRunStatus.error);
    }
}

/// <summary>The player didn't want to be led.</summary>
public sealed class SkipStatusState : TutorialStatusState
{
    protected override void onBegin()
    {
        record.dropTutorial();
        if (!record.isDropped) changeStatus(TutorialRunStatus.error);
    }
}

/// <summary>The record says what can't be. It stays as it is, and so does the tutorial.</summary>
public sealed class ErrorStatusState : TutorialStatusState
{
    const int problem = 1564769984;

    protected override void onBegin() => Log.error(problem, false);
}
