using Assets.game.user;
using Assets.game.user.buff;

namespace Assets.game.hero;

/// <summary>The workshop that improves the bow by itself, one attempt after another.</summary>
public sealed class BowForgeSection : GameSection
{
    const int noBuff = 1086360030;

    readonly MaskedInt fastInterval = new(1000);
    readonly MaskedInt normalInterval = new(3000);
    Buff? forgeSpeedBuff;

    public BowSection? bow => parent as BowSection;

    /// <summary>The buff that the legendary method needs.</summary>
    public bool isForgeBuffActive => forgeSpeedBuff is { isRunning: true };

    /// <summary>Between two attempts while the buff runs.</summary>
    public int fastIntervalMs => fastInterval.get();

    /// <summary>Between two attempts.</summary>
    public int forgeIntervalMs => (isForgeBuffActive ? fastInterval : normalInterval).get();

    public float forgeIntervalSeconds => forgeIntervalMs * 0.001f;

    protected override void onStart()
    {
        base.onStart();
        forgeSpeedBuff = root.buffs.findBuff(Buff.Forge);
        if (forgeSpeedBuff == null) Log.error(noBuff, false, 0);
    }
}
