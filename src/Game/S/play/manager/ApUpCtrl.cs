using Assets.game.hero;
using Assets.game.user;
using Assets.Lib.jobs;

namespace Assets.S.play.manager;

/// <summary>Lets a number rise from the counters when the bow or the hero's damage per second has grown.</summary>
public sealed class ApUpCtrl : Job
{
    readonly ValueWatcher bowGrowth = new(), dpsGrowth = new();
    BowView bow = null!;
    HeroStats hero = null!;

    protected override void onStart()
    {
        base.onStart();
        var user = UserDataHolder.user;
        (bow, hero) = (user.hero.bow.view, user.hero.statsView);
        bow.damageChanged += onBowApChanged;
        hero.eventTotalArrowDamageChanged += onDpsChanged;
        bowGrowth.Current = bow.attackPower.secondary;
        dpsGrowth.Current = hero.totalArrowDamage;
    }

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        if (bowGrowth.step() is { } power) play(power, static bar => bar.BowApUp, static bar => bar.BowApUp);
        if (dpsGrowth.step() is { } dps) play(dps, static bar => bar.DpsUp, static bar => bar.DpsUp);
    }

    protected override void onEnd()
    {
        base.onEnd();
        bow.damageChanged -= onBowApChanged;
        hero.eventTotalArrowDamageChanged -= onDpsChanged;
    }

    static void play(BigInt gain, Func<TopStatusBar, ApUp> onTop, Func<PopupStatusBar, ApUp> onPopup)
    {
        if (PlayBhv.UIBhv is not { } ui) return;
        if (ui.Popup is { isWorking: true, StatusBar: { isShown: true } counters }) onPopup(counters).play(gain);
        onTop(ui.Top.StatusBar).play(gain);
    }

    void onBowApChanged(BigInt old, BigInt now) => bowGrowth.Current = now;

    void onDpsChanged(BigInt old, BigInt now) => dpsGrowth.Current = now;

    /// <summary>What a value has gained since the last step. The first value is no gain.</summary>
    sealed class ValueWatcher
    {
        BigInt? last;

        public BigInt Current { get; set; }

        public BigInt? step()
        {
            var before = last;
            last = Current;
            return before is { } value && Current > value ? Current - value : null;
        }
    }
}
