namespace Assets.game.user.attendance;

public enum AttendanceRewardKind { gold = 1, gem = 2, soul = 3, hero_skin = 4 }

/// <summary>The gift of one day.</summary>
public sealed class AttendanceReward
{
    const int noSkin = 1639043408;

    readonly MaskedBigInt amountCell = new(0);

    AttendanceReward(AttendanceRewardKind kind, BigInt amount, int units = 0, int skinId = 0)
    {
        this.kind = kind;
        soulLevel = units;
        this.skinId = skinId;
        amountCell.set(amount);
    }

    public AttendanceRewardKind kind { get; }

    public int skinId { get; }

    /// <summary>Shares of souls, which grow with the best stage; 0 for a fixed amount.</summary>
    public int soulLevel { get; }

    /// <summary>Of gold, gems or souls.</summary>
    public BigInt amount => amountCell.get() ?? 0;

    public static AttendanceReward gold(BigInt amount) => new(AttendanceRewardKind.gold, amount);

    public static AttendanceReward gems(int amount) => new(AttendanceRewardKind.gem, amount);

    /// <summary>A tenth of what the shop gives for as many units.</summary>
    public static AttendanceReward souls(int units) => new(AttendanceRewardKind.soul, 0, units);

    public static AttendanceReward heroSkin(int id) => new(AttendanceRewardKind.hero_skin, 0, skinId: id);

    /// <summary>Souls follow the best stage.</summary>
    internal void refreshAmount(GameUserData user)
    {
        if (soulLevel > 0) amountCell.set(user.rewardScaler.soulsFor(soulLevel) / 10);
    }

    internal bool grant(GameUserData user)
    {
        refreshAmount(user);
        if (kind == AttendanceRewardKind.hero_skin) return grantSkin(user);
        if (!BigInt.isPositive(amount)) return false;
        switch (kind)
        {
            case AttendanceRewardKind.gold: user.wallet.addGold(amount); break;
            case AttendanceRewardKind.gem: user.wallet.addGems(amount); break;
            case AttendanceRewardKind.soul: user.wallet.addSouls(amount); break;
        }
        return true;
    }

    /// <summary>The skin itself knows that it opens with this calendar.</summary>
    bool grantSkin(GameUserData user)
    {
        if (user.hero.skins.findSkin(skinId) is not { } skin)
        {
            Log.error(noSkin, false, 0, skinId);
            return false;
        }
        skin.refreshOwnership();
        return true;
    }
}
