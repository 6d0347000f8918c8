using Assets.game.user;

namespace Assets.S.play.ui.common.status_bar.highlight_bg;

/// <summary>The ground behind a counter, which flashes when the counter's number grows.</summary>
public abstract class BaseBhv : Component, IAwake, IDestroy
{
    GameUserData? user;

    Animator ani => field ??= get<Animator>()!;

    /// <summary>Restarts the flash. One that nobody sees isn't made up for later.</summary>
    public void highlight()
    {
        if (Node.ActiveInHierarchy) ani.play("highlight");
    }

    void IAwake.awake() => subscribe(user = UserDataHolder.user);

    void IDestroy.destroyed() => unsubscribe(user!);

    protected abstract void subscribe(GameUserData user);

    protected abstract void unsubscribe(GameUserData user);

    protected void highlightGain(BigInt amount)
    {
        if (BigInt.isPositive(amount)) highlight();
    }

    protected void highlightRise(BigInt before, BigInt after)
    {
        if (after > before) highlight();
    }
}

public sealed class GoldBhv : BaseBhv
{
    protected override void subscribe(GameUserData user) => user.wallet.goldGained += highlightGain;

    protected override void unsubscribe(GameUserData user) => user.wallet.goldGained -= highlightGain;
}

public sealed class GemBhv : BaseBhv
{
    protected override void subscribe(GameUserData user) => user.wallet.gemsGained += highlightGain;

    protected override void unsubscribe(GameUserData user) => user.wallet.gemsGained -= highlightGain;
}

public sealed class SoulBhv : BaseBhv
{
    protected override void subscribe(GameUserData user) => user.wallet.soulsGained += highlightGain;

    protected override void unsubscribe(GameUserData user) => user.wallet.soulsGained -= highlightGain;
}

public sealed class BowDamageBhv : BaseBhv
{
    protected override void subscribe(GameUserData user) => user.hero.bow.view.damageChanged += highlightRise;

    protected override void unsubscribe(GameUserData user) => user.hero.bow.view.damageChanged -= highlightRise;
}

public sealed class DpsBhv : BaseBhv
{
    protected override void subscribe(GameUserData user) => user.hero.statsView.eventTotalArrowDamageChanged += highlightRise;

    protected override void unsubscribe(GameUserData user) => user.hero.statsView.eventTotalArrowDamageChanged -= highlightRise;
}
