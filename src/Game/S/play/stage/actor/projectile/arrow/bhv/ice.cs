using Assets.game.arrow;
using Assets.S.play.stage.actor.unit;
using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.stage.actor.projectile.arrow.bhv;

/// <summary>Slows a monster down, or freezes it.</summary>
public sealed class ice : ArrowBhv
{
    protected override void onHurt(MonsterObj monster)
    {
        var iceModel = (IceArrowStats)stats;
        ChillEffect? chill;
        if (RateMath.PerMille.rollChance(iceModel.freezeChancePerMille.secondary))
        {
            chill = monster.statusEffects.applyOnce<FrozenEffect>();
            playFx(SoundId.Freeze);
        }
        else
        {
            var slow = monster.statusEffects.applyOnce<SlowEffect>();
            slow?.setSpeedFactor(1 - iceModel.slowPerMille.secondary * 0.001f);
            chill = slow;
        }
        if (chill == null) return;
        chill.duration = iceModel.effectDurationMs.secondary * 0.001f;
        chill.restartTimer();
    }
}

/// <summary>The monster is cold and looks so.</summary>
public abstract class ChillEffect : StatusEffect
{
    /// <summary>Of the colours that it gives the monster.</summary>
    internal const int Priority = 500;

    static readonly Color chillColor = new(0.5f, 0.5f, 0.5f), chillAddColor = new(0, 0, 0.75f, 0);

    int colorHandle, addColorHandle;

    protected MonsterObj monster => (MonsterObj)owner!;

    protected override void onStart()
    {
        base.onStart();
        addColorHandle = monster.liveBhv.LayeredAddColor.add(Priority, chillAddColor);
        colorHandle = monster.liveBhv.LayeredColor.add(Priority, chillColor);
    }

    protected override void onEnd()
    {
        base.onEnd();
        if (monster.Bhv is not { } view) return;
        view.LayeredAddColor.remove(Priority, addColorHandle);
        view.LayeredColor.remove(Priority, colorHandle);
    }
}

public sealed class SlowEffect : ChillEffect
{
    int speedHandle;
    float speedFactor = 1;

    public SlowEffect() => name = "slow";

    public void setSpeedFactor(float factor)
    {
        speedFactor = factor;
        if (isStarted) monster.slow.factors.addOrSet(ref speedHandle, factor);
    }

    protected override void onStart()
    {
        base.onStart();
        monster.slow.factors.addOrSet(ref speedHandle, speedFactor);
    }

    protected override void onEnd()
    {
        base.onEnd();
        monster.slow.factors.remove(ref speedHandle);
    }
}

public sealed class FrozenEffect : ChillEffect
{
    int holdHandle;
    ConditionFx ice;

    public FrozenEffect() => name = "frozen";

    protected override void onStart()
    {
        base.onStart();
        holdHandle = monster.freeze.flags.hold();
        ice.show(monster, "status_effect/frozen", 1.2f, 0.6f);
    }

    protected override void onEnd()
    {
        base.onEnd();
        monster.freeze.flags.release(ref holdHandle);
        ice.shatter("hit/ice");
    }
}
