/*
 * Sets the short grey flash a companion shows when hit and turns events of his skeleton animation
 * into the sounds of his steps.
 */
using Assets.Lib.sound;

namespace Assets.S.play.stage.actor.unit.companion;

/// <summary>What is seen of a companion. His steps are heard.</summary>
public sealed class Bhv : UnitBhv
{
    static readonly Color flash = new(0.3f, 0.3f, 0.3f, 0);

    protected override void onBuild()
    {
        base.onBuild();
        damagedColor(flash).damagedColorTime(0.2f);
        if (FirstSkeletonAni is { } figure) figure.Happened += onAnimationEvent;
    }

    static void onAnimationEvent(string animation, string name)
    {
        // Each foot has its own sound; events of other names pass without one.
        if (name == "footstep_l") SoundManager.Inst.playFx(SoundId.CompanionStepLeft);
        else if (name == "footstep_r") SoundManager.Inst.playFx(SoundId.CompanionStepRight);
    }
}
