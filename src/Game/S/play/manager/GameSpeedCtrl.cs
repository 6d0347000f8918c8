using Assets.game.user;
using Assets.game.user.buff;
using Assets.Lib.jobs;

namespace Assets.S.play.manager;

/// <summary>Lets the scene run faster while the buff for it runs and the player wants it.</summary>
public sealed class GameSpeedCtrl : Job
{
    GameSpeedBuff? buff;
    int selection = 1;
    int factor;

    protected override void onStart()
    {
        base.onStart();
        buff = UserDataHolder.user.buffs.findBuff(Buff.GameSpeed) as GameSpeedBuff;
        if (buff == null) return;
        buff.started += onStarted;
        // When the last of them comes, the buff no longer counts.
        buff.expired += apply;
        buff.stopped += apply;
        buff.finished += apply;
        onStarted();
    }

    protected override void onEnd()
    {
        base.onEnd();
        PlayBhv.UIBhv?.Bottom.GameSpeed.Button.onClick(null);
        if (buff == null) return;
        buff.started -= onStarted;
        buff.expired -= apply;
        buff.stopped -= apply;
        buff.finished -= apply;
    }

    void onStarted()
    {
        selection = buff!.getMultiplier();
        apply();
    }

    void onClicked()
    {
        selection = selection == 1 ? buff!.getMultiplier() : 1;
        apply();
    }

    void apply()
    {
        if (PlayBhv.Inst is not { } scene) return;
        var speed = Math.Min(selection, buff!.getCurrentMultiplier());
        if (speed > 1) scene.timeScale.addOrSet(ref factor, speed);
        else scene.timeScale.remove(ref factor);
        updateButton();
    }

    void updateButton()
    {
        if (PlayBhv.UIBhv?.Bottom.GameSpeed is not { } button) return;
        button.Button.onClick(onClicked);
        button.visible(buff!.isRunning);
        if (!buff.isRunning) return;
        button.valueText = selection;
        button.updateUI();
    }
}
