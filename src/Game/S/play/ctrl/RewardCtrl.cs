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

    /// <summary>Experience that the fighting companions took.</summary>
    public event Action<long>? eventCxpGained;

    static GameUserData user => UserDataHolder.user;

    public void gainMonsterGold(BigInt amount)
    {
        user.wallet.addGold(amount);
        PlayBhv.UIBhv?.Top.StatusBar.GainGold.play(amount);
        eventGoldGained?.Invoke(amount);
    }

    public void gainRouletteGold(BigInt amount)
    {
        user.wallet.addGold(amount);
        if (PlayBhv.UIBhv is { } ui)
        {
            if (ui.Center.ResourceRoulette is { Board: var board }) board.tellGain(amount, show);
            else show();

            void show()
            {
                ui.Top.StatusBar.GainGold.play(amount);
                if (ui.Popup is { isWorking: true, StatusBar.isShown: true }) ui.Popup.StatusBar.GainGold.play(amount);
            }
        }
        eventRouletteGoldGained?.Invoke(amount);
    }

    /// <summary>False for a kind that doesn't exist.</summary>
    public bool gainSoul(BigInt amount, SoulKind kind)
    {
        var ui = PlayBhv.UIBhv;
        switch (kind)
        {
            case SoulKind.reincarnation:
                user.reincarnation.addPendingSouls(amount);
                ui?.Bottom.Reincar.GainSoul.play(amount);
                break;
            case SoulKind.wallet:
                user.wallet.addSouls(amount);
                ui?.Top.StatusBar.GainSoul.play(amount);
                break;
            default: return false;
        }
        eventSoulGained?.Invoke(amount, kind);
        return true;
    }

    /// <summary>False when no companion learned from it.</summary>
    public bool gainCxp(long amount)
    {
        if (!PlayBhv.StageBhv.CompanionCtrl.giveExp(amount)) return false;
        eventCxpGained?.Invoke(amount);
        return true;
    }
}
