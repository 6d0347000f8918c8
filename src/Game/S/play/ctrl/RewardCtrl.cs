using Assets.game.user;
using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.ctrl;

/// <summary>Credits what the player earns in fights, and lets it fly to where it is counted.</summary>
public sealed class RewardCtrl
{
    /// <summary>Gold from monsters, after it was credited.</summary>
    public event BigIntCallback? eventGoldGained;

    public event BigIntCallback? eventRouletteGoldGained;

    public event Action<BigInt, SoulKind>? eventSoulGained;

    static GameUserData user => UserDataHolder.current!;

    public void gainMonsterGold(BigInt amount)
    {
        user.wallet.addGold(amount);
        PlayBhv.UIBhv?.playGainGold(amount, alsoInPopup: false);
        eventGoldGained?.Invoke(amount);
    }

    public void gainRouletteGold(BigInt amount)
    {
        user.wallet.addGold(amount);
        PlayBhv.UIBhv?.playGainGold(amount, alsoInPopup: true);
        eventRouletteGoldGained?.Invoke(amount);
    }

    /// <summary>False for a kind that doesn't exist.</summary>
    public bool gainSoul(BigInt amount, SoulKind kind)
    {
        switch (kind)
        {
            case SoulKind.reincarnation: user.reincarnation.addPendingSouls(amount); break;
            case SoulKind.wallet: user.wallet.addSouls(amount); break;
            default: return false;
        }
        PlayBhv.UIBhv?.playGainSoul(amount, kind);
        eventSoulGained?.Invoke(amount, kind);
        return true;
    }
}
