using Assets.game.hero;
using Assets.game.user.companion;

namespace Assets.S.play.stage.actor.unit.hero.spell;

/// <summary>Calls a companion of the player's choice, who fights until the spell's time is over.</summary>
public sealed class CompanionCallSpell(HeroSpellCaster caster, TimedSpell saved) : HeroSpell(caster, saved)
{
    const int nobodyHired = 100301, tooLate = 110001, nobodyChosen = 5;

    /// <summary>The player has to choose who comes; <see cref="call"/> takes the answer.</summary>
    public event Action? choiceWanted;

    /// <summary>Nobody comes. A row of the notices' texts says why.</summary>
    public event Action<int>? refused;

    public override bool castable => model.canCast && !isActive && !hero.spellLock.isLocked;

    protected override bool showsCastEffect => false;

    CompanionSection companions => hero.user.companions;

    internal void call(int[] chosen)
    {
        if (!castable) refused?.Invoke(tooLate);
        else if (chosen.Length == 0) refused?.Invoke(nobodyChosen);
        else
        {
            companions.setParty(chosen);
            cast();
        }
    }

    /// <summary>Asks who shall come; the answer casts the spell.</summary>
    protected override bool preCast()
    {
        if (companions.countHired() < 1) refused?.Invoke(nobodyHired);
        else choiceWanted?.Invoke();
        return false;
    }

    protected override bool performCast(ref int activeMs) => companions.countPartyCompanions() > 0;

    protected override void onActivated()
    {
        for (var i = 0; i < companions.getPartySlotCount(); i++)
            if (companions.getPartySlot(i) is > 0 and var id && PlayBhv.StageBhv.CompanionCtrl.add(id, CompanionPlace.summonPlaced) is { } called)
                called.formation.slot = i;
    }

    protected override void onDeactivated()
    {
        PlayBhv.StageBhv.CompanionCtrl.clearFlags(CompanionPlace.summonPlaced);
        companions.setParty(null);
    }
}
