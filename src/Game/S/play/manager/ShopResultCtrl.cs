using Assets.game.user;
using Assets.game.user.shop;
using Assets.Lib.jobs;
using Assets.Lib.sound;

namespace Assets.S.play.manager;

/// <summary>Tells what the shop has delivered, and shows it on the counters.</summary>
public sealed class ShopResultCtrl : Job
{
    const int arrivedText = 30103;

    ShopSection shop = null!;

    protected override void onStart()
    {
        base.onStart();
        shop = UserDataHolder.user.shop;
        shop.goldGranted += onGold;
        shop.gemsGranted += onGems;
        shop.soulsGranted += onSouls;
        shop.purchaseEnded += onPurchaseEnded;
    }

    /// <summary>One message tells of all that has come by then.</summary>
    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        if (shop.deliveryNotices[0].isEmpty || PlayBhv.Notices is not { isWorking: false } notices) return;
        if (PlayBhv.UIBhv is not { Top.StatusBar.isAwaken: true }) return;
        notices.showMsg(arrivedText);
        shop.clearDeliveryNotices();
    }

    protected override void onEnd()
    {
        base.onEnd();
        shop.goldGranted -= onGold;
        shop.gemsGranted -= onGems;
        shop.soulsGranted -= onSouls;
        shop.purchaseEnded -= onPurchaseEnded;
    }

    static void onGold(BigInt amount)
    {
        if (PlayBhv.UIBhv is { } ui) (ui.Popup.StatusBar.isShown ? ui.Popup.StatusBar.GainGold : ui.Top.StatusBar.GainGold).play(amount);
    }

    static void onGems(BigInt amount)
    {
        if (PlayBhv.UIBhv is { } ui) (ui.Popup.StatusBar.isShown ? ui.Popup.StatusBar.GainGem : ui.Top.StatusBar.GainGem).play(amount);
    }

    static void onSouls(BigInt amount)
    {
        if (PlayBhv.UIBhv is { } ui) (ui.Popup.StatusBar.isShown ? ui.Popup.StatusBar.GainSoul : ui.Top.StatusBar.GainSoul).play(amount);
        SoundManager.Inst.playFx(SoundId.SoulsDelivered);
    }

    static void onPurchaseEnded(ShopProduct product, int reason)
    {
        if (reason == PurchaseEnd.GemsShort) PlayBhv.Notices?.showNotEnoughGem();
    }
}
