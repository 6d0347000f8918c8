using Assets.Lib.observable;

namespace Assets.game.user.companion;

// The companion's own numbers, in words.
public abstract partial class Companion
{
    public string hpText { get; private set; } = "";

    public string dpText { get; private set; } = "";

    public string moveSpeedText { get; private set; } = "";

    public string weightText { get; private set; } = "";

    internal void refreshStatTexts()
    {
        var next = getNextLevel();
        hpText = describe(stats.hp, calculator.hpAt(next));
        dpText = describe(stats.dp, calculator.dpAt(next));
        moveSpeedText = describe(stats.moveSpeed, calculator.moveSpeedAt(next));
        weightText = describe(stats.weight, calculator.weightAt(next));
    }

    /// <summary>The number, what passing effects change and what the next level brings.</summary>
    string describe(ReactValue<int> stat, int nextBase)
    {
        var (plain, now, next) = (stat.primary / 1000, stat.secondary / 1000, stat.applySecondary(nextBase) / 1000);
        var passing = plain != now && showsStatGains ? withSign(now - plain) : "";
        var gain = now != next && showsStatGains ? $"[00FFFF] ({withSign(next - now)})[-]" : "";
        return $"[FFFF00]{plain}{passing}[-]{gain}";
    }

    static string withSign(int value) => value > 0 ? $"+{value}" : value.ToString();
}
