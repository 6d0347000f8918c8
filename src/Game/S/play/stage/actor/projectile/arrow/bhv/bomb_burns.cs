using Assets.game.arrow;
using Assets.S.play.stage.fx;

namespace Assets.S.play.stage.actor.projectile.arrow.bhv;

/// <summary>Fire on the ground. Who stands in it burns; it hits nobody by itself.</summary>
public sealed class bomb_burns : ArrowBhv
{
    public const string Template = nameof(bomb_burns);

    const float width = 250;

    readonly Action<GroundBurnEffect> bind;
    SpriteEffect? groundEffect;

    public bomb_burns() => bind = effect => effect.bindSlot(ArrowObj.ownerSlot);

    public override bool doShoot(Vector3 direction)
    {
        ArrowObj.endReaction.setLifeTime(1);
        CollisionSize = width;
        groundEffect = PlayBhv.StageBhv.SprFx.grow("status_effect/burns").setFinishOnAniEnd(false).follow(ArrowObj).setOffset(0, 0, -5).setScale(width, width);
        groundEffect.setSortingLayer(SortingLayer.StageUnit);
        groundEffect.show();
        return true;
    }

    public override void onHit(ActorObj target, Vector3 position) { }

    public override void fixedStep(float dt)
    {
        base.fixedStep(dt);
        if (Entity == null || !ArrowObj.isRunning) return;
        var running = PlayBhv.StageBhv.MonsterCtrl.running.items;
        for (var i = 0; i < running.Count; i++)
        {
            var monster = running[i];
            if (!monster.isRunningAlive) continue;
            if (ArrowObj.overlapX(monster)) monster.statusEffects.applyOnce<GroundBurnEffect>(bind)?.addPatch(this);
            else monster.statusEffects.find<GroundBurnEffect>()?.removePatch(this);
        }
    }

    public override void onActorBeginWait()
    {
        base.onActorBeginWait();
        putOut();
    }

    public override void onActorBeginFinish()
    {
        base.onActorBeginFinish();
        putOut();
    }

    void putOut() => EffectEntity.release(ref groundEffect, ArrowObj)?.wither();
}

/// <summary>The monster stands in one or more fires. It takes more damage from all hits.</summary>
public sealed class GroundBurnEffect : ArrowStatusEffect
{
    const float flashSeconds = 0.5f;

    readonly List<bomb_burns> patches = [];
    int amplifyHandle;
    float untilTick;
    float untilFlash;

    protected override BigInt damagePerSecond => bomb.burnDamagePerSecond.secondary;

    BombArrowStats bomb => (BombArrowStats)slot.arrow.stats;

    public void addPatch(bomb_burns patch)
    {
        if (!patches.Contains(patch)) patches.Add(patch);
    }

    public void removePatch(bomb_burns patch)
    {
        if (patches.Remove(patch)) endIfNoPatch();
    }

    protected override void onStart()
    {
        base.onStart();
        untilTick = untilFlash = 0;
        amplifyHandle = monster.damageTakenMods.add(bomb.burnVulnerability.secondary);
    }

    /// <summary>One tick a step at most, however long the step is.</summary>
    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        untilTick -= dt;
        if (untilTick <= 0)
        {
            dealTick();
            untilTick += TickSeconds;
        }
        untilFlash -= dt;
        if (untilFlash <= 0)
        {
            monster.Bhv?.playDamagedColor();
            untilFlash += flashSeconds;
        }
        if (patches.RemoveAll(static patch => patch.Entity == null || !patch.ArrowObj.isRunning) > 0) endIfNoPatch();
    }

    protected override void onEnd()
    {
        base.onEnd();
        monster.damageTakenMods.remove(ref amplifyHandle);
    }

    void endIfNoPatch()
    {
        if (patches.Count == 0) finish();
    }
}
