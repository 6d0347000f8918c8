using Assets.game.arrow;
using Assets.game.user;
using Assets.Lib.jobs;
using Assets.Lib.sound;

namespace Assets.S.play.manager;

/// <summary>Gives arrows their new enchantment when the wait is over, and shows it.</summary>
public sealed class ArrowEnchantResultCtrl : Job
{
    const float seconds = 3;

    ArrowEnchantingSection enchanting = null!;

    protected override void onStart()
    {
        base.onStart();
        enchanting = UserDataHolder.user.hero.arrows.enchanting;
        enchanting.enchantCompleted += onCompleted;
    }

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        if (enchanting.isBusy) enchanting.checkCompletion();
    }

    protected override void onEnd()
    {
        base.onEnd();
        enchanting.enchantCompleted -= onCompleted;
    }

    static void onCompleted(EnchantSlot slot)
    {
        if (slot.currentEnchant is not { } enchant) return;
        var arrow = enchant.ownerArrow;
        if (PlayBhv.Notices is { } notices)
            notices.noticeCon().showArrowEnchantComplete(seconds, arrow.info.textRow?.name ?? "", enchant.info.textRow?.name ?? "", enchant.increaseString);
        SoundManager.Inst.playFx(SoundId.Enchanted);
        if (PlayBhv.UIBhv?.Popup.ArrowWin is { isShown: true } window && window.SelectedArrowObj == arrow) window.playLevelUpAni();
    }
}
