using Assets.game.user;
using Assets.game.user.shop;
using Assets.Lib.jobs;
using Assets.Lib.sound;

namespace Assets.S.play.manager;

/// <summary>Shows on the counters what the shop has delivered.</summary>
public sealed class ShopResultCtrl : Job
{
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
