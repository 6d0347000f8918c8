namespace Assets.game.user.wallet;

public sealed class WalletData : Framework.user.Data
{
    public WalletData()
    {
        declareBigInt(1, 0);
        declareBigInt(2, 0);
        declareBigInt(3, 0);
    }

    public BigInt gold { get => getBigInt(1); set => setBigInt(1, value); }

    public BigInt gems { get => getBigInt(2); set => setBigInt(2, value); }

    public BigInt souls { get => getBigInt(3); set => setBigInt(3, value); }

    public override void reset() => gold = gems = souls = 0;
}

/// <summary>
/// The player's gold, gems and souls. Every reward and every price goes through here, so that the statistics know
/// of it.
/// </summary>
public sealed class Wallet : GameSection
{
    readonly WalletData record;

    public Wallet() => record = createData<WalletData>();

    public event BigIntCallback? goldGained;
    public event BigIntCallback? gemsGained;
    public event BigIntCallback? soulsGained;
    public event BigIntCallback? goldRevoked;
    public event BigIntCallback? gemsRevoked;
    public event BigIntCallback? soulsRevoked;

    public BigInt getGold() => record.gold;

    public BigInt getGems() => record.gems;

    public BigInt getSouls() => record.souls;

    public void addGold(BigInt amount)
    {
        if (BigInt.isZeroOrNegative(amount)) return;
        record.gold += amount;
        goldGained?.Invoke(amount);
        root.statistics.add(PlayTotal.goldObtained, amount);
    }

    public void addGems(BigInt amount)
    {
        if (BigInt.isZeroOrNegative(amount)) return;
        record.gems += amount;
        gemsGained?.Invoke(amount);
        root.statistics.add(PlayTotal.gemsObtained, amount);
    }

    public void addSouls(BigInt amount)
    {
        if (BigInt.isZeroOrNegative(amount)) return;
        record.souls += amount;
        soulsGained?.Invoke(amount);
        root.statistics.add(PlayTotal.soulsObtained, amount);
    }

    /// <summary>False, and nothing happens, when there isn't enough.</summary>
    public bool spendGold(BigInt amount)
    {
        if (record.gold < amount) return false;
        if (BigInt.isPositive(amount)) record.gold -= amount;
        root.statistics.add(PlayTotal.goldSpent, amount);
        return true;
    }

    /// <summary>False, and nothing happens, when there aren't enough.</summary>
    public bool spendGems(BigInt amount)
    {
        if (record.gems < amount) return false;
        if (BigInt.isPositive(amount)) record.gems -= amount;
        root.statistics.add(PlayTotal.gemsSpent, amount);
        return true;
    }

    /// <summary>False, and nothing happens, when there aren't enough.</summary>
    public bool spendSouls(BigInt amount)
    {
        if (record.souls < amount) return false;
        if (BigInt.isPositive(amount)) record.souls -= amount;
        root.statistics.add(PlayTotal.soulsSpent, amount);
        return true;
    }

    /// <summary>Takes back what was given earlier, even if that makes a debt.</summary>
    public void revokeGold(BigInt amount)
    {
        if (BigInt.isZeroOrNegative(amount)) return;
        record.gold -= amount;
        goldRevoked?.Invoke(amount);
        root.statistics.add(PlayTotal.goldObtained, -amount);
    }

    /// <inheritdoc cref="revokeGold"/>
    public void revokeGems(BigInt amount)
    {
        if (BigInt.isZeroOrNegative(amount)) return;
        record.gems -= amount;
        gemsRevoked?.Invoke(amount);
        root.statistics.add(PlayTotal.gemsObtained, -amount);
    }

    /// <inheritdoc cref="revokeGold"/>
    public void revokeSouls(BigInt amount)
    {
        if (BigInt.isZeroOrNegative(amount)) return;
        record.souls -= amount;
        soulsRevoked?.Invoke(amount);
        root.statistics.add(PlayTotal.soulsObtained, -amount);
    }

    /// <summary>A new life begins poor; that is no spending.</summary>
    public void clearGold() => record.gold = 0;

    protected override void onVerify()
    {
        expectEqual(record.gold, 0);
        expectEqual(record.gems, 0);
        expectEqual(record.souls, 0);
    }
}
