using Assets.game.hero;

namespace Assets.S.play.stage.actor.unit.hero.spell;

/// <summary>Calls a companion of the player's choice onto the stage.</summary>
public sealed class CompanionCallSpell(HeroSpellCaster caster, IBattleSpell saved) : HeroSpell(caster, saved)
{
    /// <summary>Nobody can be chosen yet.</summary>
    public override bool castable => false;

    protected override bool performCast(ref int activeMs) => false;
}
