using Assets.game.user;
using Assets.game.user.buff;

namespace Assets.S.play.ui.popup.bow_win.forge;

/// <summary>How fast the smith works, and the fire that makes her faster.</summary>
public sealed class Bhv : UiBhv
{
    public required normal.Bhv Normal { get; init; }

    public required legendary.Bhv Legendary { get; init; }

    public BowWin BowWin => field ??= Node.findAbove<BowWin>()!;

    /// <summary>None when the tables don't have it.</summary>
    internal static Buff? buff => UserDataHolder.current!.buffs.findBuff(Buff.Forge);

    internal static Bhv layout()
    {
        normal.Bhv normal;
        legendary.Bhv legendary;
        var sheet = Style.sheet(new(16, 384, 768, 80),
            model.Bhv.layout(), normal = forge.normal.Bhv.layout(), legendary = forge.legendary.Bhv.layout());
        return sheet.add(new Bhv { Normal = normal, Legendary = legendary });
    }

    /// <summary>Durations of the fire count the second that is running.</summary>
    internal static long wholeSeconds(long ms) => (ms + 999) / 1000 * 1000;

    public override void updateUI()
    {
        var isLegendary = buff is { isRunning: true };
        Normal.visible(!isLegendary);
        Legendary.visible(isLegendary);
    }

    protected override void onCreate()
    {
        if (buff is not { } fire) return;
        fire.started += updateUI;
        fire.finished += updateUI;
    }

    protected override void onRelease()
    {
        if (UserDataHolder.current == null || buff is not { } fire) return;
        fire.started -= updateUI;
        fire.finished -= updateUI;
    }
}
