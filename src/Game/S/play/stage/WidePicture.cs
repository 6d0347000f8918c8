using Assets.S.play.stage.fx;

namespace Assets.S.play.stage;

/// <summary>
/// How the picture differs from the camera's place in the rules. Where the camera follows a fight on a long field, the
/// picture is wider, so that it holds the hero, his town and the attackers for as long as it can.
/// </summary>
public sealed class WidePicture(StageBhv stage)
{
    /// <summary>From the hero at one end of a long field to who falls at the other.</summary>
    const float widest = 1.65f;

    /// <summary>The bars of the interface hide what lies above and below the scenery up to this width.</summary>
    const float fullScenery = 1.25f;

    /// <summary>Room beside the hero and his widest costume, more where a blow has thrown him back, and for the monster next to him with the one behind it.</summary>
    const float heroRoom = 84, fallenRoom = 118, monsterRoom = 180;

    /// <summary>
    /// How fast it glides, in parts of the way left a second. It soon holds who comes, and stays wide for a while: the
    /// next one comes from where the last one fell.
    /// </summary>
    const float pace = 1.6f, widenPace = 2.5f, narrowPace = 0.5f;

    /// <summary>
    /// On the road the picture is a little wider for some seconds after a monster has fallen at the right edge, before it had
    /// come: the next ones will fall there too.
    /// </summary>
    const float hastyWidth = 1.13f, edge = 700, hastySeconds = 5;

    float widthBefore = 1;
    float left;
    float haste;

    /// <summary>From the camera's place to the picture's left edge.</summary>
    public float shift { get; private set; }

    /// <summary>In widths of the view.</summary>
    public float width { get; private set; } = 1;

    /// <summary>What lies between the bars of the interface stays there.</summary>
    public float y => 40 * (1 - width) + 160 * MathF.Max(0, width - fullScenery);

    /// <summary>The scenery is so much higher than painted.</summary>
    public float stretch => MathF.Max(1, width / fullScenery);

    /// <summary>The width at the drawn moment, between two steps.</summary>
    public float drawnWidth => float.Lerp(widthBefore, width, World.Current.Time.Mix);

    public void reset()
    {
        (shift, left) = (0, stage.DirCamera.position);
        width = widthBefore = haste > 0 ? hastyWidth : 1;
    }

    /// <summary>False when nothing has changed.</summary>
    internal bool update(float dt)
    {
        var (place, shiftBefore) = (stage.DirCamera.position, shift);
        widthBefore = width;
        var part = MathF.Min(1, pace * dt);
        if (stage.AutoDirCam.mode == AutoDirCamMode.chase_closest_monster && stage.BF.isActive)
        {
            var (wantedLeft, wantedWidth) = wanted();
            // The camera may run ahead: the picture glides on its own.
            shift = left + part * (wantedLeft - left) - place;
            width += MathF.Min(1, dt * (wantedWidth > width ? widenPace : narrowPace)) * (wantedWidth - width);
        }
        else
        {
            var usual = isHasty(dt) ? hastyWidth : 1;
            shift = MathF.Abs(shift) < 0.1f ? 0 : shift * (1 - part);
            width = MathF.Abs(width - usual) < 0.0005f ? usual : float.Lerp(width, usual, part);
        }
        left = place + shift;
        return shift != shiftBefore || width != widthBefore;
    }

    bool isHasty(float dt)
    {
        haste = MathF.Max(0, haste - dt);
        var fallen = stage.MonsterCtrl.ending.items;
        for (var i = 0; i < fallen.Count; i++)
            if (fallen[i].isDead && fallen[i].localX - stage.DirCamera.position is > edge and < StageBhv.Width) haste = hastySeconds;
        return haste > 0;
    }

    /// <summary>The wanted left edge and width. Without a monster it shows the hero's end of the field.</summary>
    (float Left, float Width) wanted()
    {
        var home = stage.BF.left;
        if (stage.MonsterCtrl.active.findXClosest(stage.HeroObj) is not { } monster) return (home, 1);
        var left = MathF.Max(home, stage.HeroObj.localX - (stage.HeroObj.isAlive ? heroRoom : fallenRoom));
        var right = monster.localX + monsterRoom;
        var width = Math.Clamp((right - left) / StageBhv.Width, 1, widest);
        return (MathF.Max(left, right - width * StageBhv.Width), width);
    }
}
