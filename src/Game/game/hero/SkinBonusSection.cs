using Assets.game.user;
using Assets.Lib.observable;

namespace Assets.game.hero;

/// <summary>All skins that the player owns bring more gold and souls, the more the higher their tier. In thousandths.</summary>
public sealed class SkinBonusSection : GameSection
{
    const int most = 540;

    static readonly int[] tierBonuses = [0, 20, 30, 50, 100, 150];

    readonly MaskedInt total = new();
    readonly ValueModifier<BigInt> modifier = new();

    public SkinBonusSection() => modifier.withMain(value => ModifierOps.addPerMille(value, total.get()));

    public int goldPermille => total.get();

    public int soulPermille => total.get();

    SkinCollectionSection collection => (SkinCollectionSection)parent!;

    /// <summary>What the skin would add if the player owned it.</summary>
    public int goldGain(SkinSection skin) => gain(skin);

    /// <inheritdoc cref="goldGain"/>
    public int soulGain(SkinSection skin) => gain(skin);

    public void recompute()
    {
        var sum = 0;
        foreach (var skin in collection.skins)
            if (skin.isOwned) sum += bonusOf(skin);
        sum = Math.Min(most, sum);
        if (sum == total.get()) return;
        total.set(sum);
        modifier.notify();
    }

    protected override void onStart()
    {
        base.onStart();
        root.hero.statsView.goldGainMultiplier.addModifier(modifier);
        root.hero.statsView.soulGainMultiplier.addModifier(modifier);
        recompute();
    }

    protected override void onLoaded()
    {
        base.onLoaded();
        recompute();
    }

    int gain(SkinSection skin) => skin.isOwned ? 0 : Math.Min(most, total.get() + bonusOf(skin)) - total.get();

    static int bonusOf(SkinSection skin) => tierBonuses.ElementAtOrDefault(skin.tier);
}
