namespace Assets.game.user;

/// <summary>What is counted, up to the largest int64. The numbers are keys of the saved file.</summary>
public enum PlayCount
{
    playTimeMs = 101,
    bowImprovements = 104,

    /// <summary>By the hero's side.</summary>
    kills = 201,

    /// <summary>Of monsters of grade 101.</summary>
    specialKills = 202,
    spellCasts = 204,
    stageAdvances = 205,
    townDefenseVictories = 403,
    companionLevels = 501,
}

/// <summary>What is summed up without a limit. The numbers are keys of the saved file.</summary>
public enum PlayTotal
{
    arrowLevels = 103,
    goldObtained = 301,
    soulsObtained = 302,
    gemsObtained = 303,
    taxGold = 401,
    townSouls = 402,
    populationGained = 404,
    goldSpent = 10301,
    soulsSpent = 10302,
    gemsSpent = 10303,
}

public sealed class StatisticsRecord : Data
{
    public StatisticsRecord()
    {
        foreach (var count in Enum.GetValues<PlayCount>()) declareLong((int)count);
        foreach (var total in Enum.GetValues<PlayTotal>()) declareBigInt((int)total);
        declareLong(203);       // unused, but in every file
    }
}

/// <summary>The player's lifetime totals. Whoever does something that counts reports it here.</summary>
public sealed class StatisticsSection : GameSection
{
    const uint firstVersion = 1;
    const int soulsEstimated = 1179547407;

    readonly StatisticsRecord record;

    public StatisticsSection()
    {
        record = createData<StatisticsRecord>();
        setWantsTick(true);
    }

    public long get(PlayCount count) => record.getLong((int)count);

    public BigInt get(PlayTotal total) => record.getBigInt((int)total);

    public void add(PlayCount count, long amount = 1) => record.setLong((int)count, RateMath.addCapped(get(count), amount));

    /// <summary>A negative amount takes back; the total may become negative.</summary>
    public void add(PlayTotal total, BigInt amount) => record.setBigInt((int)total, get(total) + amount);

    protected override void onTick(float dt)
    {
        base.onTick(dt);
        add(PlayCount.playTimeMs, (long)(dt * 1000f));
    }

    protected override void onLoaded()
    {
        base.onLoaded();
        migrateVersion1();
    }

    protected override void onVerify()
    {
        expectEqual(get(PlayTotal.goldObtained), 0);
        expectEqual(get(PlayTotal.soulsObtained), 0);
        expectEqual(get(PlayTotal.gemsObtained), 0);
        expectEqual(get(PlayTotal.goldSpent), get(PlayTotal.goldObtained));
        expectEqual(get(PlayTotal.soulsSpent), get(PlayTotal.soulsObtained));
        expectEqual(get(PlayTotal.gemsSpent), get(PlayTotal.gemsObtained));
    }

    /// <summary>The first version counted neither gems nor souls.</summary>
    void migrateVersion1()
    {
        if (root.storedVersion != firstVersion) return;
        record.setBigInt((int)PlayTotal.gemsObtained, root.wallet.getGems());
        record.setBigInt((int)PlayTotal.soulsSpent, LegacySoulCostEstimator.estimate(root));
        Log.desc(soulsEstimated, false, 63871, root.storedVersion);
    }
}
