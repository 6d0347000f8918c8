using Assets.game.tables;
using Assets.game.hero;
using Assets.game.local;
using Assets.Lib.observable;
using Assets.Lib.text;

namespace Assets.game.user.buff;

/// <summary>Raises a number of the hero while it runs. The amount is in thousandths.</summary>
public sealed class StatBuff<T> : Buff
{
    readonly MaskedInt amount;
    readonly Func<HeroStats, ReactValue<T>> stat;
    readonly ValueModifier<T> modifier;

    public StatBuff(int id, int amount, Func<HeroStats, ReactValue<T>> stat, Func<T, int, T> change) : base(id)
    {
        this.amount = new(amount);
        this.stat = stat;
        modifier = new ValueModifier<T>().withMain(value => change(value, this.amount.get()));
    }

    protected override void fillDescriptionArgs(TextFormatter formatter)
    {
        base.fillDescriptionArgs(formatter);
        formatter.setFree("0", LevelText.highlight(PercentFormat.perMille(amount.get())));
    }

    protected override void onStarted()
    {
        base.onStarted();
        stat(root.hero.statsView).addModifier(modifier);
    }

    protected override void onFinished()
    {
        base.onFinished();
        stat(root.hero.statsView).removeModifier(modifier);
    }

    protected override void onLoaded()
    {
        base.onLoaded();
        if (isRunning) stat(root.hero.statsView).addModifier(modifier);
        else stat(root.hero.statsView).removeModifier(modifier);
    }
}

/// <summary>Lets the bow's forge work faster and without end. The forge looks at it.</summary>
public sealed class ForgeBuff(int id) : Buff(id)
{
    protected override void fillDescriptionArgs(TextFormatter formatter)
    {
        base.fillDescriptionArgs(formatter);
        formatter.setFree("0", LevelText.highlight(LocalDurationFormat.formatHms(root.hero.bow.forge.fastIntervalMs)));
    }
}

/// <summary>Makes every waiting buff ready and charges every spell.</summary>
public sealed class RefillBuff(int id) : Buff(id)
{
    public override int canPurchase(bool allowWhileRunning) =>
        isAnyWaiting() || !root.hero.spells.allOpenFull ? base.canPurchase(allowWhileRunning) : RefusalCode.NothingToRefill;

    protected override void onStarted()
    {
        base.onStarted();
        foreach (var other in getOwnerList().getBuffs())
            if (other != this) other.skipWaiting();
        root.hero.spells.refillAll();
    }

    bool isAnyWaiting()
    {
        var all = getOwnerList().getBuffs();
        for (var i = 0; i < all.Count; i++)
            if (all[i] != this && all[i].isWaiting && all[i].getWaitingDuration() > 0) return true;
        return false;
    }
}

/// <summary>Lets the player choose a faster game.</summary>
public sealed class GameSpeedBuff(int id) : Buff(id)
{
    readonly MaskedInt multiplier = new(2);

    public int getMultiplier() => multiplier.get();

    /// <summary>1 while it doesn't run.</summary>
    public int getCurrentMultiplier() => isRunning ? getMultiplier() : 1;

    protected override void fillNameArgs(TextFormatter formatter)
    {
        base.fillNameArgs(formatter);
        formatter.setFree("v", getMultiplier().ToString());
    }

    protected override void fillDescriptionArgs(TextFormatter formatter)
    {
        base.fillDescriptionArgs(formatter);
        formatter.setFree("0", LevelText.highlight(LocalNumberFormat.formatCount(getMultiplier())));
    }
}
