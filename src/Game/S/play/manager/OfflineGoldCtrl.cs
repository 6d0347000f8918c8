using Assets.game.stage;
using Assets.game.user;
using Assets.Lib.jobs;

namespace Assets.S.play.manager;

/// <summary>Offers what was earned while the game was closed, as soon as no other window is open.</summary>
public sealed class OfflineGoldCtrl : Job
{
    OfflineGold gold = null!;

    protected override void onStart()
    {
        base.onStart();
        gold = UserDataHolder.user.stage.stageProgress.offlineGold;
        gold.offlineGoldClaimed += onClaimed;
    }

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        updateWindow();
        endWhenPaid();
    }

    protected override void onLateTick()
    {
        base.onLateTick();
        updateWindow();
    }

    protected override void onEnd()
    {
        base.onEnd();
        gold.offlineGoldClaimed -= onClaimed;
    }

    void updateWindow()
    {
        if (PlayBhv.UIBhv?.Popup is not { } popup) return;
        if (!gold.canClaim(watchAd: false)) closeWindow();
        else if (!popup.isWorking) popup.popupOfflineGold();
    }

    void endWhenPaid()
    {
        if (gold.isComputing || BigInt.isPositive(gold.pendingOfflineGold)) return;
        closeWindow();
        SingleJob<OfflineGoldCtrl>.finish(forget: true);
    }

    void onClaimed(BigInt amount)
    {
        PlayBhv.UIBhv?.Top.StatusBar.GainGold.play(amount);
        endWhenPaid();
    }

    static void closeWindow() => PlayBhv.UIBhv?.Popup.OfflineGoldWin.close();
}
