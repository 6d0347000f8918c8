using Assets.game.local;
using Assets.game.tables;
using Assets.Lib.observable;
using Assets.Lib.text;

namespace Assets.game.arrow;

// What the arrow does, in words, now and after the next level.
public abstract partial class ArrowSection
{
    readonly TextFormatter descriptionTemplate;

    public string description { get; private set; }

    /// <summary>The same with what the next purchase of levels adds.</summary>
    public string nextLevelDescription { get; private set; }

    public void refreshDescription()
    {
        fillDescription();
        description = nextLevelDescription = descriptionTemplate.build();
        if (isMaxLevel) return;
        fillNextLevelDescription();
        nextLevelDescription = descriptionTemplate.build();
    }

    protected abstract void fillDescription();

    protected abstract void fillNextLevelDescription();

    protected void setDescriptionValue(string key, string text) => descriptionTemplate.setFree(key, LevelText.highlight(text));

    protected void setDescriptionValueWithIncrease(string key, string text, string increase) =>
        descriptionTemplate.setFree(key, LevelText.highlight(text) + LevelText.gain(increase));

    /// <summary>Writes a rate in percent, and what it gains when its raw value becomes that of the next level.</summary>
    protected void percentWithIncrease(string key, ReactValue<BigInt> stat, BigInt nextRaw)
    {
        var gain = stat.applyPrimary(nextRaw) - stat.primary;
        if (gain.isZero) setDescriptionValue(key, percent(stat.primary));
        else setDescriptionValueWithIncrease(key, percent(stat.primary), percent(gain));
    }

    protected void attackWithIncrease() =>
        percentWithIncrease("0", stats.attackPercent, levelCurve.attackPercentAt(levelUpPlan.targetLevelValue));

    protected static string percent(BigInt permille) => ShortNumberFormat.formatShort(permille / 10) + "%";

    protected static string percent(int permille) => PercentFormat.perMille(permille);

    protected static string seconds(int ms) => LocalDurationFormat.formatSeconds(ms);
}
