using Assets.game.arrow;
using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.stage.actor.projectile.arrow.bhv;

/// <summary>Poisons a monster, worse with every hit.</summary>
public sealed class poison : ArrowBhv
{
    protected override void onHurt(MonsterObj monster)
    {
        var poisonModel = (PoisonArrowStats)stats;
        var effect = monster.statusEffects.apply<PoisonEffect>(made =>
        {
            made.bindSlot(ArrowObj.ownerSlot);
            made.raiseHealCut(poisonModel.weakenPerMille.secondary);
            made.setMaxStacks(poisonModel.maxPoisonStacks.secondary);
        });
        if (effect == null) return;
        effect.raiseHealCut(poisonModel.weakenPerMille.secondary);
        effect.duration = poisonModel.effectDurationMs.secondary * 0.001f;
        effect.restartTimer();
    }
}

/// <summary>Hurts with each stack and lets the monster heal less. All stacks end together.</summary>
public sealed class PoisonEffect : TickingArrowEffect
{
    /// <summary>Of the colours that it gives the monster.</summary>
    internal const int Priority = 499;

    static readonly Color poisonColor = new(0.5f, 0.5f, 0.5f), poisonAddColor = new(0.2f, 0.3f, 0, 0);

    int colorHandle, addColorHandle, healCutHandle;
    int healCut;

    public PoisonEffect() => name = "poison";

    protected override BigInt damagePerSecond => ((PoisonArrowStats)slot.arrow.stats).poisonDamagePerSecond.secondary * stacks;

    /// <summary>The strongest one counts.</summary>
    public void raiseHealCut(int permille)
    {
        if (permille <= healCut) return;
        healCut = permille;
        if (isStarted) monster.healTakenMods.set(healCutHandle, healCut);
    }

    protected override void begin()
    {
        addColorHandle = monster.liveBhv.LayeredAddColor.add(Priority, poisonAddColor);
        colorHandle = monster.liveBhv.LayeredColor.add(Priority, poisonColor);
        healCutHandle = monster.healTakenMods.add(healCut);
    }

    protected override void onEnd()
    {
        base.onEnd();
        monster.healTakenMods.remove(ref healCutHandle);
        if (monster.Bhv is not { } view) return;
        view.LayeredAddColor.remove(Priority, addColorHandle);
        view.LayeredColor.remove(Priority, colorHandle);
    }
}
