using Assets.S.play.stage.actor.unit;
using Assets.S.play.stage.actor.unit.monster;
using Assets.S.play.stage.fx;
using Assets.game.arrow;

namespace Assets.S.play.stage.actor.projectile.arrow.bhv;

/// <summary>Plants a seed with each hit. A ripe one holds the monster by its roots, or bursts into a flower.</summary>
public sealed class seed : ArrowBhv
{
    public const string Flower = "hit/flower";

    /// <summary>Points that a flower takes from a shield.</summary>
    const int flowerStrength = 5;

    SeedArrowStats seedModel => (SeedArrowStats)stats;

    protected override void onHurt(MonsterObj monster) => monster.statusEffects.create<SeedEffect>(planted =>
    {
        planted.duration = seedModel.seedDelayMs.secondary * 0.001f;
        planted.finished += _ => ripen(monster);
    });

    /// <summary>The arrow itself may have gone, or fly again.</summary>
    void ripen(MonsterObj monster)
    {
        if (!monster.isRunningAlive) return;
        if (RateMath.PerMille.rollChance(seedModel.rootChancePerMille.secondary))
        {
            monster.statusEffects.create<RootEffect>(root =>
            {
                root.bindSlot(ArrowObj.ownerSlot);
                root.duration = seedModel.rootDurationMs.secondary * 0.001f;
            });
            playFx(SoundId.Root);
            return;
        }
        strikeUnit(monster, ArrowObj.makeDamageInfo().setBaseDamage(seedModel.burstDamage.secondary).setShieldDamage(flowerStrength));
        playFx(SoundId.Flower);
        if (hitFxEnabled && monster.Bhv is { } view) takeEffect(Flower).follow(monster).setOffset(0, view.Size.Y / 2, 0).show();
    }
}

public sealed class SeedEffect : StatusEffect
{
    public SeedEffect() => name = "seed";
}

/// <summary>The monster stands still, casts nothing and is hurt. It moves again when all its roots are gone.</summary>
public sealed class RootEffect : TickingArrowEffect
{
    int speedHandle;
    ConditionFx roots;

    public RootEffect() => name = "root";

    protected override BigInt damagePerSecond => ((SeedArrowStats)slot.arrow.stats).rootDamagePerSecond.secondary;

    protected override void begin()
    {
        monster.statusEffects.create<SilenceEffect>(silence => silence.duration = duration);
        roots.show(monster, "status_effect/root", 1);
        monster.speed.speedFactors.addOrSet(ref speedHandle, 0);
    }

    protected override void onEnd()
    {
        base.onEnd();
        roots.hide();
        monster.speed.speedFactors.remove(ref speedHandle);
    }
}
