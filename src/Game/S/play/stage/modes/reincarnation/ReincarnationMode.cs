using Assets.game.user;
using Assets.Lib.sound;

namespace Assets.S.play.stage.modes.reincarnation;

/// <summary>The stage goes dark for a moment, in which the hero's life ends and the next one begins.</summary>
public sealed class ReincarnationMode(Director director) : StageMode(ModeId.Reincarnation, director)
{
    /// <summary>
    /// Real seconds until the new life has begun, and until its first stage is built: by then the curtain before it opens,
    /// and one sees the light go up and the hero come.
    /// </summary>
    const float darkSeconds = 0.3f, hiddenSeconds = 1.5f;

    float runTimer;
    bool isReborn;

    public override int canStart => base.canStart is not ResultCode.Success and var code ? code
        : section.reincarnateCheck is not ResultCode.Success and var refusal ? refusal
        : liveOwner.isOnNormalStage ? ResultCode.Success
        : ModeCode.NotFromHere;

    public override bool isInBattleState => false;

    static ReincarnationSection section => UserDataHolder.user.reincarnation;

    protected override void onBeginRun()
    {
        base.onBeginRun();
        runTimer = 0;
        isReborn = false;
        PlayBhv.StageBhv.Screen.turnOff(0, 1);
        SoundManager.Inst.bgm.stopMusic(0, destroyOld: false);
        SoundManager.Inst.playFx(SoundId.Reincarnation);
    }

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        if (!isRunning || dt <= 0) return;
        runTimer += GameTime.FixedStep;
        if (!isReborn && runTimer >= darkSeconds)
        {
            isReborn = true;
            executeReincarnation();
            UserDataHolder.user.requestSave(SaveReason.Reincarnated);
        }
        if (runTimer >= hiddenSeconds) toFinish();
    }

    protected override void onBeginFinish()
    {
        base.onBeginFinish();
        liveOwner.startProgressMode();
        PlayBhv.Current.HelpTriggerCtrl.explainNewLife();
    }

    void executeReincarnation()
    {
        // Afterwards they are in the wallet.
        var souls = section.pendingSouls;
        section.reincarnate(result =>
        {
            if (result.isSuccess) screen?.won(new(souls: souls));
        });
    }
}
