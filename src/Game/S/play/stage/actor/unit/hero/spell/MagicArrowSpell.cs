using Assets.game.hero;
using Assets.S.play.stage.actor.projectile;

namespace Assets.S.play.stage.actor.unit.hero.spell;

/// <summary>One strong arrow after the other. It recharges faster while the hero hits.</summary>
public sealed class MagicArrowSpell(HeroSpellCaster caster, ArrowSpell model) : ProjectileHeroSpell(caster, model)
{
    const int energyWave = 2;

    /// <summary>Arrows in quick succession scatter by so many units up and down.</summary>
    const int scatter = 35;

    float untilCalm;

    protected override Color tint => new(0.45f, 0.9f, 1);

    new ArrowSpell model => (ArrowSpell)base.model;

    public override void attach()
    {
        hero.bow.onArrowHit += onArrowHit;
        if (liveOwner.findById(energyWave) is { } wave) wave.onSpellProjectile += onWaveHit;
    }

    public override void detach()
    {
        hero.bow.onArrowHit -= onArrowHit;
        if (liveOwner.findById(energyWave) is { } wave) wave.onSpellProjectile -= onWaveHit;
    }

    protected override bool performCast(ref int activeMs)
    {
        var height = LaunchHeight;
        if (untilCalm > 0) height = Rand.next((int)(LaunchHeight - scatter * untilCalm), (int)(LaunchHeight + scatter * untilCalm));
        launch(height, 3);
        untilCalm = 1;
        return true;
    }

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        untilCalm = MathF.Max(0, untilCalm - dt);
    }

    void onArrowHit(ArrowShooter slot, ArrowLogic arrow, UnitObj target, Vector3 position, BigInt damage) =>
        model.creditRecharge(model.rechargeCreditMs);

    void onWaveHit(HeroSpellPjtLogic wave, UnitObj target, Vector3 position, BigInt damage) =>
        model.creditRecharge(model.rechargeCreditAltMs);
}

/// <summary>A wave that goes through everything.</summary>
public sealed class EnergyWaveSpell(HeroSpellCaster caster, HeroStrikeSpell model) : ProjectileHeroSpell(caster, model)
{
    protected override bool performCast(ref int activeMs) => launch(LaunchHeight, 15);
}
