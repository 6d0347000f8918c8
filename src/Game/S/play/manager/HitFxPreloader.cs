using Assets.Framework.res;
using Assets.game.core;
using Assets.Lib.jobs;
using Assets.S.play.stage.actor.projectile.arrow;

namespace Assets.S.play.manager;

/// <summary>Loads the pictures of hits when the player switches them on during play, and lets go of them when he switches them off.</summary>
public sealed class HitFxPreloader : Job
{
    /// <summary>Loaded when it is first shown.</summary>
    const string seldom = "hit/boomerang";

    static readonly string[] particles = ["hit/FireBall_Explosion", "companion_skill/Priest_Healing", "companion_skill/Transfusion_Explosion"];

    protected override void onStart()
    {
        base.onStart();
        GameOptions.Inst.hitFxChanged += onChanged;
    }

    protected override void onEnd()
    {
        base.onEnd();
        GameOptions.Inst.hitFxChanged -= onChanged;
    }

    static void onChanged(bool isOn)
    {
        if (isOn)
        {
            foreach (var name in ArrowLook.HitEffects) NamedResCache<FxSprDefine>.get(name);
            return;
        }
        foreach (var name in ArrowLook.HitEffects) NamedResCache<FxSprDefine>.remove(name);
        NamedResCache<FxSprDefine>.remove(seldom);
        if (PlayBhv.Director == null) return;
        foreach (var name in particles) PlayBhv.StageBhv.ParticleFx.unload(name);
    }
}
