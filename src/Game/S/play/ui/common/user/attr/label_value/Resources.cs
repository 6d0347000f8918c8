using Assets.game.user;
using Assets.game.user.wallet;
using Assets.S.play.ui.common.basic.label_value;

namespace Assets.S.play.ui.common.user.attr.label_value;

/// <summary>What the player has in the purse, on a counter.</summary>
public abstract class Resource : AbsNumber
{
    protected static Wallet wallet => UserDataHolder.user.wallet;
}

public sealed class Gold : Resource
{
    /// <summary>Without what a turning wheel has still to tell, of which the forge may spend some already.</summary>
    protected override BigInt numberValue
    {
        get
        {
            var told = wallet.getGold() - (PlayBhv.UIBhv?.Center.ResourceRoulette?.Board.UntoldGold ?? 0);
            return told.isNegative ? 0 : told;
        }
    }
}

public sealed class Gem : Resource
{
    protected override BigInt numberValue => wallet.getGems();
}

public sealed class Soul : Resource
{
    protected override BigInt numberValue => wallet.getSouls();
}
