namespace Assets.S.play.stage.actor.unit.monster;

// What a monster pays, and the coins that fly out of it.
public abstract partial class MonsterAi
{
    const int noSouls = 1380926817;
    const float coinHeight = 50;

    // Of one count, before the hero's bonuses.

    public abstract BigInt goldBase { get; }

    public virtual int goldCoinsPerCount => 1;

    public abstract BigInt soulBase { get; }

    public virtual int soulCoinsPerCount => 1;

    /// <summary>Experience for the companions.</summary>
    public abstract long cxpBase { get; }

    /// <summary>Only the player's side earns; a monster that ends otherwise pays nothing.</summary>
    public virtual void onKilledBy(UnitObj? killer)
    {
        if (killer?.Kind is ActorKind.hero or ActorKind.companion or ActorKind.mercen) giveKillRewards(true);
    }

    /// <summary>With luck, if it is rolled for, the gold and souls of several kills.</summary>
    public void giveKillRewards(bool rolled)
    {
        var stats = MonsterObj.heroStats;
        var count = rolled && RateMath.PerMille.rollChance(stats.rewardMultiplyChance.secondary) ? stats.rewardMultiplier.secondary : 1;
        giveGold(goldDropCount(count), goldCoinsPerCount, 0);
        if (monster.hasSoulDrop) giveSouls(soulDropCount(count), soulCoinsPerCount, monster.soulDropKind);
        if (PlayBhv.StageBhv.CompanionCtrl.hasActive) giveCxp(cxpCount(1));
        onRewarded();
    }

    /// <summary>Answers the amount. More coins spread wider and fly higher.</summary>
    public BigInt giveGold(int count, int coinsPerCount, int spread)
    {
        if (count < 1) return 0;
        var stats = MonsterObj.heroStats;
        var amount = stats.applyKillGoldGain(goldBase, false) * count;
        var coins = count * coinsPerCount;
        if (monster.daze.active && stats.castInterruptGoldBonus.secondary is > 0 and var bonus)
        {
            amount += RateMath.mulPerMille(amount, bonus);
            coins++;
        }
        if (BigInt.isZeroOrNegative(amount)) return amount;
        PlayBhv.Current.RewardCtrl.gainMonsterGold(amount);
        var reach = spread + coins - 1;
        for (var i = 0; i < coins; i++)
            PlayBhv.StageBhv.pushDropGoldCoin(coinPlace, new(Rand.next(25 - 25 * reach, 25 * reach + 50), Rand.next(300, 10 * reach + 400), 0));
        return amount;
    }

    public BigInt giveSouls(int count, int coinsPerCount, SoulKind kind)
    {
        if (count < 1) return 0;
        if (!PlayBhv.StageBhv.Director.currentPaysSoulDrops)
        {
            Log.error(noSouls, false, 0);
            return 0;
        }
        var amount = MonsterObj.heroStats.applyKillSoulGain(soulBase, false) * count;
        if (BigInt.isZeroOrNegative(amount)) return amount;
        if (!PlayBhv.Current.RewardCtrl.gainSoul(amount, kind)) return 0;
        var coins = count * coinsPerCount;
        var (slowest, fastest) = coins == 1 ? (25, 50) : (-50, 150);
        for (var i = 0; i < coins; i++)
            PlayBhv.StageBhv.pushDropSoulCoin(coinPlace, new(Rand.next(slowest, fastest), Rand.next(300, 400), 0));
        return amount;
    }

    /// <summary>Answers the amount, 0 when no companion learned anything.</summary>
    public long giveCxp(int count)
    {
        var amount = MonsterObj.heroStats.applyCxpGain(cxpBase, false) * count;
        if (amount <= 0 || !PlayBhv.Current.RewardCtrl.gainCxp(amount)) return 0;
        PlayBhv.StageBhv.pushTextCXP(monster.CenterPos, amount);
        return amount;
    }

    protected virtual int goldDropCount(int count) => count;

    protected virtual int soulDropCount(int count) => count;

    protected virtual int cxpCount(int count) => count;

    protected virtual void onRewarded() { }

    /// <summary>What bonus monsters drop.</summary>
    protected static BigInt applyBonusGoldFactor(BigInt gold) =>
        MonsterObj.heroStats.specialRewardMultiplier.secondary is var factor && factor > 1000 ? RateMath.mulPerMille(gold, factor) : gold;

    Vector3 coinPlace => monster.position + new Vector3(0, coinHeight, 0);
}
