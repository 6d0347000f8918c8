using Assets.Lib.jobs;

namespace Assets.S.play.stage.fx;

public enum AutoDirCamMode
{
    idle,
    chase_hero,
    chase_closest_monster,
}

/// <summary>Leads the camera: it glides to the hero or to the monster next to it, fast from afar, gently when near.</summary>
public sealed class AutoDirCam(StageBhv stage) : Job
{
    const float holdSeconds = 1.5f;

    float offset;
    float speed;
    float holdTime;

    public AutoDirCamMode mode { get; private set; }

    public bool isIdle => mode == AutoDirCamMode.idle;

    public void idle() => enter(AutoDirCamMode.idle);

    /// <summary>The view's left edge stands <paramref name="offset"/> beside the hero; a speed of 0 jumps there.</summary>
    public void chaseHero(float offset, float speed)
    {
        (this.offset, this.speed) = (offset, speed);
        enter(AutoDirCamMode.chase_hero);
    }

    public void chaseClosestMonster(float offset, float speed)
    {
        (this.offset, this.speed) = (offset, speed);
        enter(AutoDirCamMode.chase_closest_monster);
    }

    /// <summary>The player has moved the camera; it stays there for a moment.</summary>
    public void hold() => holdTime = holdSeconds;

    /// <summary>Puts the camera where it belongs now, between two steps.</summary>
    public void follow() => onUpdate(0);

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        if (holdTime > 0)
        {
            holdTime = MathF.Max(0, holdTime - dt);
            return;
        }
        Entity? target = mode switch
        {
            AutoDirCamMode.chase_hero => stage.HeroObj,
            AutoDirCamMode.chase_closest_monster => stage.MonsterCtrl.active.findXClosest(stage.HeroObj),
            _ => null,
        };
        if (target == null) return;
        var camera = stage.DirCamera;
        var wanted = target.localX + offset;
        var away = wanted - camera.position;
        // Fast from afar, and at an eighth of the speed when nearly there.
        var step = dt * (0.12f * speed + 0.88f * MathF.Abs(away));
        camera.setPosition(speed <= 0 || MathF.Abs(away) <= step ? wanted : camera.position + MathF.CopySign(step, away));
    }

    void enter(AutoDirCamMode next)
    {
        if (mode == next) return;
        holdTime = 0;
        mode = next;
    }
}
