using Assets.game.user;
using Assets.game.user.buff;

namespace Assets.S.play.ui.popup.bow_win.forge;

/// <summary>How fast the smith works, and the fire that makes her faster.</summary>
public sealed class Bhv : UiBhv
{
    internal Bhv()
    {
        Style.sheet(new(16, 384, 768, 80), new model.Bhv(), Normal = new normal.Bhv(), Legendary = new legendary.Bhv()).add(this);
    }

    public normal.Bhv Normal { get; }

    public legendary.Bhv Legendary { get; }

    public BowWin BowWin => field ??= Node.findAbove<BowWin>()!;

    /// <summary>None when the tables don't have it.</summary>
    internal static Buff? buff => UserDataHolder.user.buffs.findBuff(Buff.Forge);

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
