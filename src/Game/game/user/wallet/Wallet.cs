namespace Assets.game.user.wallet;

public sealed class WalletData : Data
{
    public WalletData()
    {
        gold = declareBigInt(1);
        gems = declareBigInt(2);
        souls = declareBigInt(3);
    }

    public Saved<BigInt> gold { get; }
    public Saved<BigInt> gems { get; }
    public Saved<BigInt> souls { get; }
}

/// <summary>
/// The player's gold, gems and souls. Every reward and every price goes through here, so that the statistics know
/// of it.
/// </summary>
public sealed class Wallet : GameSection
{
    readonly Purse gold, gems, souls;

    public Wallet()
    {
        var record = createData<WalletData>();
        gold = new(this, record.gold, PlayTotal.goldObtained, PlayTotal.goldSpent);
        gems = new(this, record.gems, PlayTotal.gemsObtained, PlayTotal.gemsSpent);
        souls = new(this, record.souls, PlayTotal.soulsObtained, PlayTotal.soulsSpent);
    }

    public event BigIntCallback? goldGained { add => gold.gained += value; remove => gold.gained -= value; }
    public event BigIntCallback? gemsGained { add => gems.gained += value; remove => gems.gained -= value; }
    public event BigIntCallback? soulsGained { add => souls.gained += value; remove => souls.gained -= value; }
    public event BigIntCallback? goldRevoked { add => gold.revoked += value; remove => gold.revoked -= value; }
    public event BigIntCallback? gemsRevoked { add => gems.revoked += value; remove => gems.revoked -= value; }
    public event BigIntCallback? soulsRevoked { add => souls.revoked += value; remove => souls.revoked -= value; }

    public BigInt getGold() => gold.held.value;
    public BigInt getGems() => gems.held.value;
    public BigInt getSouls() => souls.held.value;

    public void addGold(BigInt amount) => gold.add(amount);
    public void addGems(BigInt amount) => gems.add(amount);
    public void addSouls(BigInt amount) => souls.add(amount);

    // False, and nothing happens, when there isn't enough.
    public bool spendGold(BigInt amount) => gold.spend(amount);
    public bool spendGems(BigInt amount) => gems.spend(amount);
    public bool spendSouls(BigInt amount) => souls.spend(amount);

    // Takes back what was given earlier, even if that makes a debt.
    public void revokeGold(BigInt amount) => gold.revoke(amount);
    public void revokeGems(BigInt amount) => gems.revoke(amount);
    public void revokeSouls(BigInt amount) => souls.revoke(amount);

    /// <summary>A new life begins poor; that is no spending.</summary>
    public void clearGold() => gold.held.value = 0;

    protected override void onVerify()
    {
        expectFirst(gold.held);
        expectFirst(gems.held);
        expectFirst(souls.held);
    }

    sealed class Purse(Wallet wallet, Saved<BigInt> held, PlayTotal obtained, PlayTotal spent)
    {
        public event BigIntCallback? gained;
        public event BigIntCallback? revoked;

        public Saved<BigInt> held { get; } = held;

        public void add(BigInt amount)
        {
            if (BigInt.isZeroOrNegative(amount)) return;
            held.value += amount;
            gained?.Invoke(amount);
            wallet.root.statistics.add(obtained, amount);
        }

        public bool spend(BigInt amount)
        {
            if (held.value < amount) return false;
            if (BigInt.isPositive(amount)) held.value -= amount;
            wallet.root.statistics.add(spent, amount);
            return true;
        }

        public void revoke(BigInt amount)
        {
            if (BigInt.isZeroOrNegative(amount)) return;
            held.value -= amount;
            revoked?.Invoke(amount);
            wallet.root.statistics.add(obtained, -amount);
        }
    }
}
