using Assets.game.local;
using Assets.game.tables;
using Assets.Lib.time;

namespace Assets.game.user.companion;

/// <summary>The piece with which a companion practises alone, also while the game is closed.</summary>
public sealed class CompanionEquipment501() : CompanionEquipment(501)
{
    readonly MaskedLong period = new(TimeSpan.TicksPerHour * 4);

    public bool isWaitingServer => autoLevel.isWaitingServer;

    CompanionAutoLevel autoLevel => getCompanion().autoLevel;

    /// <summary>Ticks for <see cref="getLevelsPerPeriod"/>.</summary>
    public long getPeriod() => period.get();

    public long getLevelsPerPeriod() => 1;

    /// <summary>Further levels come in battle only.</summary>
    public long getMaxLevel() => 30;

    public long getElapsed() => Math.Max(0, autoLevel.getElapsed());

    public long getRemaining() => Math.Max(0, getPeriod() - getElapsed());

    public long getRemainingMs() => TimeUnits.ticksToMs(getRemaining());

    /// <summary>0 to 1.</summary>
    public float getProgress() => Math.Clamp(getElapsed() / (getPeriod() / 1000) * 0.001f, 0, 1);

    protected override void onBought() => autoLevel.update();

    protected override void fillArgs(LevelText text)
    {
        text.set("0", TimeUnits.ticksToMs(getPeriod()), null, static ms => LocalDurationFormat.formatHms(ms.clampToInt64()));
        text.number("1", getLevelsPerPeriod());
        text.number("2", getMaxLevel());
    }
}

/// <summary>Counts the time that a companion practises alone and gives the levels for it.</summary>
public sealed class CompanionAutoLevel(Companion companion, TimeWait timer)
{
    /// <summary>With the number of levels.</summary>
    public event Action<Companion, long>? levelsGained;

    public bool isActive => companion.isHired && piece is { isBought: true };

    public bool isAtMaxLevel => companion.getLevel() >= getMaxLevel();

    public bool isWaitingServer => timer.isWaitingServer;

    CompanionEquipment501? piece => companion.equipment.hourglass;

    public long getMaxLevel() => piece?.getMaxLevel() ?? 0;

    public long getRemainingLevels() => Math.Max(0, getMaxLevel() - companion.getLevel());

    /// <summary>Ticks on the device clock.</summary>
    public long getElapsed() => timer.isStarted ? timer.localElapsedTicks : 0;

    /// <summary>Ticks until the last of these levels.</summary>
    public long getTimeToMax() =>
        isActive ? Math.Max(0, getRemainingLevels() / piece!.getLevelsPerPeriod() * piece.getPeriod() - getElapsed()) : 0;

    /// <summary>When the last of these levels comes, on the device clock; 0 when none will.</summary>
    public long getMaxLevelTime() => !isActive || timer.startValue <= 0 || isAtMaxLevel ? 0 : TimeUnits.nowTicks + getTimeToMax();

    public int getNotificationId() => companion.info.boundRow.notificationId;

    /// <summary>Starts, checks or ends the wait.</summary>
    public void update()
    {
        if (!isActive || isAtMaxLevel)
        {
            if (timer.duration > 0) timer.reset();
            return;
        }
        if (!timer.isStarted && !timer.isWaitingServer) timer.startWait(piece!.getPeriod(), resetFirst: true);
        timer.check();
    }

    /// <summary>Gives the levels of all periods that are over. What is left of the time counts on.</summary>
    public void collect()
    {
        if (!isActive || isAtMaxLevel || !timer.isStarted) return;
        var period = piece!.getPeriod();
        var elapsed = timer.elapsedTicks;
        if (elapsed < 0)
        {
            timer.startWait(period, resetFirst: true);
            return;
        }
        var periods = Math.Min(getRemainingLevels(), piece.getLevelsPerPeriod() * (elapsed / period));
        if (periods > 0 && companion.levelUp(periods))
        {
            timer.shiftStart(period * periods);
            levelsGained?.Invoke(companion, periods);
        }
        if (isAtMaxLevel) timer.reset();
    }
}
