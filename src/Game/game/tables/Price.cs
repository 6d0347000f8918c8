using Assets.game.user;
using Assets.game.user.wallet;

namespace Assets.game.tables;

/// <summary>What a section asks for something, in gold, gems and souls, and how it is paid.</summary>
public sealed class Price(GameSection section)
{
    readonly MaskedBigInt goldPart = new(0), gemPart = new(0), soulPart = new(0);
    readonly PayRequest payRequest = new();

    public BigInt gold => goldPart.get() ?? 0;

    public BigInt gems => gemPart.get() ?? 0;

    public BigInt souls => soulPart.get() ?? 0;

    public bool isFree => gold.isZero && gems.isZero && souls.isZero;

    internal Wallet wallet => section.root.wallet;

    public Price reset()
    {
        goldPart.set(0);
        gemPart.set(0);
        soulPart.set(0);
        return this;
    }

    public Price setGems(BigInt amount)
    {
        gemPart.set(amount);
        return this;
    }

    /// <summary>1 when the player can pay.</summary>
    public int payCheck() =>
        gold.isNegative || gems.isNegative || souls.isNegative ? RefusalCode.NegativePrice
        : gold > wallet.getGold() && BigInt.isPositive(gold) ? RefusalCode.GoldShort
        : gems > wallet.getGems() && BigInt.isPositive(gems) ? RefusalCode.GemsShort
        : souls > wallet.getSouls() && BigInt.isPositive(souls) ? RefusalCode.SoulsShort
        : ResultCode.Success;

    public bool pay(ResultCallback? callback) => payRequest.pay(this, callback);
}

public sealed class PayRequest : CheckedQuery
{
    /// <summary>All or nothing: the check has compared every part with the wallet.</summary>
    public bool pay(Price price, ResultCallback? callback)
    {
        if (!start(callback, price.payCheck())) return false;
        var wallet = price.wallet;
        if (BigInt.isPositive(price.gold) && !wallet.spendGold(price.gold)) return fault(10000011);
        if (BigInt.isPositive(price.souls) && !wallet.spendSouls(price.souls)) return fault(10000012);
        if (BigInt.isPositive(price.gems) && !wallet.spendGems(price.gems)) return fault(10000013);
        return succeed();
    }
}
