namespace Assets.game.user.companion;

// Levels and the experience that leads to them.
public abstract partial class Companion
{
    const long highestLevel = 60;

    public bool isMaxLevel => getLevel() >= getMaxLevel();

    public long getLevel() => record.level.value;

    public long getMaxLevel() => highestLevel;

    public long getNextLevel() => Math.Min(getMaxLevel(), getLevel() + 1);

    /// <summary>Towards the next level.</summary>
    public long getExp() => record.exp.value;

    public long getRequiredExp() => Math.Max(1, stats.requiredExp.secondary);

    /// <summary>By nature, before anything changes it.</summary>
    public long getRequiredExpOfLevel(long level) => CompanionExpCurve.requiredExp(level);

    /// <summary>0 to 1.</summary>
    public float getExpRatio() => isMaxLevel ? 1 : RateMath.mulCapped(getExp(), 1000) / getRequiredExp() * 0.001f;

    /// <summary>False at the highest level, which needs no more.</summary>
    public bool addExp(long amount)
    {
        if (amount <= 0 || isMaxLevel) return false;
        record.exp.value = RateMath.addCapped(getExp(), amount);
        spendExp();
        return true;
    }

    /// <summary>False when there are no such levels.</summary>
    public bool levelUp(long count)
    {
        if (count <= 0 || isMaxLevel) return false;
        if (!setLevel(getLevel() + count, false))
        {
            Log.error($"Companion {getKindId()} can't rise from level {getLevel()} by {count}.");
            return false;
        }
        levelledUp?.Invoke(this, count);
        root.statistics.add(PlayCount.companionLevels, count);
        return true;
    }

    /// <summary>False when nothing changes or there is no such level.</summary>
    public bool setLevel(long level, bool clampToMax)
    {
        if (!canChange(ref level, getLevel(), getMaxLevel(), clampToMax, lowest: 1)) return false;
        record.level.value = level;
        stats.refresh();
        refreshStatTexts();
        skills.onCompanionLevelChanged();
        return true;
    }

    public void resetExp() => record.exp.value = 0;

    /// <summary>Turns experience into levels; also when a level needs less than before.</summary>
    internal void spendExp()
    {
        if (isMaxLevel) return;
        var gained = 0L;
        var required = getRequiredExp();
        while (record.exp.value >= required)
        {
            record.exp.value -= required;
            gained++;
            if (getLevel() + gained >= getMaxLevel())
            {
                record.exp.value = required;
                break;
            }
            required = Math.Max(1, stats.requiredExp.applySecondary(getRequiredExpOfLevel(getLevel() + gained)));
        }
        if (gained > 0) levelUp(gained);
    }
}

/// <summary>Experience that each level takes. From 30 on it grows faster every ten levels.</summary>
public static class CompanionExpCurve
{
    public static long requiredExp(long level)
    {
        var exp = RateMath.mulCapped(Math.Max(0, level - 1) * 25 + 10, 25 * level + 225);
        ReadOnlySpan<(int From, int Offset)> steps = [(30, 28), (40, 38), (50, 48), (55, 53)];
        foreach (var (from, offset) in steps)
            if (level >= from) exp = RateMath.mulCapped(exp, level - offset);
        return exp;
    }
}
