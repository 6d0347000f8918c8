/*
 * Steers a drop to its owner with a TweenMover. doShoot restarts the mover, and each fixed step
 * aims it again at the owner's current centre, until it arrives and the projectile finishes.
 */
namespace Assets.S.play.stage.actor.projectile.companion_skill.bhv;

/// <summary>A drop of blood on its way to the vampire, wherever he goes. It touches nobody.</summary>
public sealed class vampire_bloodsucking : Bhv
{
    TweenMover tween = null!;

    public override void buildObject() => tween = CpnSkillObj.moves.setMainMover<TweenMover>().setEaseOut(3).setRunStateOnly(true);

    public override bool doShoot(Vector3 direction)
    {
        tween.resetMover();
        tween.startMoving();
        followOwner();
        return true;
    }

    public override void onHit(ActorObj target, Vector3 position) { }

    public override void fixedStep(float dt)
    {
        base.fixedStep(dt);
        if (Entity != null) followOwner();
    }

    void followOwner()
    {
        // Both doShoot and fixedStep come through here, so this one check covers them.
        if (!CpnSkillObj.isRunning) return;
        // Set anew on each call because the owner may have moved since the last.
        tween.setDestination(CpnObj.CenterPos).setDuration(CpnSkillObj.ownerSkill.fireTime);
        if (tween.isArrived) CpnSkillObj.toFinish();
    }
}
