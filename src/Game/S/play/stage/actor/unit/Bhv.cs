using Assets.Framework.res;

namespace Assets.S.play.stage.actor.unit;

public enum LookDirection
{
    right,
    left,
}

/// <summary>What is seen of a unit: it faces left or right, and its motions come from a definition of its look.</summary>
public class Bhv : ActorBhv
{
    /// <summary>Seconds of one breath.</summary>
    const float IdleSeconds = 2;

    /// <summary>Whose feet are higher above the ground hangs.</summary>
    const float hanging = 12;

    /// <summary>Seconds from one habit to the next.</summary>
    const float shortestRest = 4, longestRest = 9;

    LookDirection templateLook;
    float rest = longestRest;
    float idleTime;

    public new UnitObj Obj => (UnitObj)base.Obj;

    /// <summary>None while the unit is parked.</summary>
    public UnitSprDefine? look { get; private set; }

    /// <summary>Small motions of one who only stands there. Chance picks one now and then.</summary>
    public Clip[] Habits { get; init; } = [];

    /// <summary>Where the pictures look when the object isn't mirrored.</summary>
    public LookDirection LookDirection { get; set; }

    /// <summary>Width and height of the figure before any scale.</summary>
    public Vector2 originalSize { get; private set; }

    /// <summary>Its threads carry it, so its feet don't touch the ground.</summary>
    public bool isHanging => look?.clip(UnitAniKind.idle)?.spr_map?.sprites is [var still, ..] && still.Offset.Y * Model.LocalScale.Y > hanging;

    public int LookDirectionCorrectionScale => LookDirection == LookDirection.left ? -1 : 1;

    public bool isLookLeft => Node.LocalScale.X * LookDirectionCorrectionScale < 0;

    public bool isLookRight => Node.LocalScale.X * LookDirectionCorrectionScale > 0;

    /// <summary>-1 to the left, else 1. Setting 0 changes nothing.</summary>
    public float LookDirectionScale
    {
        get => isLookLeft ? -1 : 1;
        set
        {
            if (value > 0) lookRight();
            else if (value < 0) lookLeft();
        }
    }

    public void lookLeft()
    {
        if (isLookRight) turn();
    }

    /// <summary>Turns to where the unit moves.</summary>
    public void lookAhead()
    {
        if (Obj.moves.mainMover is not { } mover) return;
        if (mover.heading.X > 0) lookRight();
        else lookLeft();
    }

    public void lookRight()
    {
        if (isLookLeft) turn();
    }

    /// <summary>Gives the unit its look. Measures of the body follow from it, unless the look brings a model of its own.</summary>
    public Bhv tData(UnitSprDefine? define)
    {
        if (define == null || define == look) return this;
        look = define;
        originalSize = define.size;
        modelOffset(define.offset);
        if (define.isDynamicAsset) return this;
        if (originalSize == Vector2.Zero)
            originalSize = frameSize(UnitAniKind.idle) ?? frameSize(UnitAniKind.move) ?? frameSize(UnitAniKind.casting) ?? Vector2.Zero;
        modelScale(Model.LocalScale);
        updatePhysicsAndCollisionByOriginalInfo(Model.LocalScale.X);
        if (define.look < 0) LookDirection = LookDirection.left;
        return this;
    }

    /// <summary>On top of the scale that the unit's look brings.</summary>
    public override ActorBhv modelScale(Vector2 scale) => base.modelScale(look == null ? scale : scale * look.scale);

    public override void updatePhysicsAndCollisionByOriginalInfo(float scale)
    {
        if (look is not { isDynamicAsset: false })
        {
            base.updatePhysicsAndCollisionByOriginalInfo(scale);
            return;
        }
        Size = originalSize * scale;
        CenterOffset = CenterOffset with { Y = Size.Y * 0.5f };
        CollisionOffset = new(CenterOffset.X, CenterOffset.Y);
        CollisionSize = Size.X * 0.8f;
    }

    public bool containFirstAni(UnitAniKind id) =>
        UnitAniKind.name(id) is { } name && FirstSkeletonAni is { } figure && figure.hasAnimation(name)
        || FirstSprAni != null && look?.has(id) == true;

    /// <summary>
    /// Starts a motion on the model's first figure and its first sprite; false when neither has it. The sprites loop as
    /// their look says, or as told.
    /// </summary>
    public bool changeFirstAni(UnitAniKind id, bool useDataLoop, bool loop)
    {
        var changed = false;
        if (UnitAniKind.name(id) is { } name && FirstSkeletonAni is { } figure && figure.hasAnimation(name))
        {
            figure.Loop = loop;
            figure.AnimationName = name;
            changed = true;
        }
        if (FirstSprAni is not { } sprites || look?.clip(id) is not { } clip) return changed;
        switch (clip.idle_ani)
        {
            case IdleVariant.idle: playAniCtrl_Idle(); break;
            case IdleVariant.idle_breath: playAniCtrl_IdleBreath(); break;
            case IdleVariant.idle_float: playAniCtrl_IdleFloat(); break;
        }
        sprites.changeSprAni(clip);
        if (!useDataLoop) sprites.SprAni.setLoop(loop);
        Obj.aniSpeed.pushSpriteAnimSpeed();
        return true;
    }

    /// <summary>Starts the first of these motions that the unit has, else the quietest one.</summary>
    public void changeFirstAniOf(params ReadOnlySpan<UnitAniKind> choice)
    {
        foreach (var id in choice)
            if (changeFirstAni(id, useDataLoop: true, loop: true)) return;
        changeFirstAniIdle();
    }

    /// <summary>Starts the quietest motion that the unit has.</summary>
    public bool changeFirstAniIdle()
    {
        foreach (var id in (ReadOnlySpan<UnitAniKind>)[UnitAniKind.idle, UnitAniKind.move, UnitAniKind.casting])
            if (containFirstAni(id)) return changeFirstAni(id, useDataLoop: true, loop: true);
        return false;
    }

    public void playAniCtrl_Idle() => SkeletonAniCtrl?.play("idle");

    public void playAniCtrl_IdleBreath() => playIdle("idleBreath");

    public void playAniCtrl_IdleFloat() => playIdle("idleFloat");

    public override void fixedStep(float dt)
    {
        base.fixedStep(dt);
        if (Entity != null && Habits.Length > 0 && isAtEase && (rest -= fixedDeltaTime) < 0) act(Habits[World.Current.Random.next(Habits.Length)].Name);
        if (Entity == null || SkeletonAniCtrl is not { Speed: > 0, StateName: "idleBreath" or "idleFloat" } animator) return;
        idleTime += fixedDeltaTime / IdleSeconds * animator.Speed;
        if (idleTime > 1) idleTime -= MathF.Truncate(idleTime);
        animator.setFloat("idle_et", idleTime);
    }

    public override void recycle()
    {
        base.recycle();
        look = null;
        LookDirection = LookDirection.right;
        originalSize = Vector2.Zero;
        idleTime = 0;
    }

    public override void restoreInputInfo()
    {
        base.restoreInputInfo();
        LookDirection = templateLook;
    }

    protected virtual bool isAtEase => Obj.isRunningAlive && Obj.moves.mainMover is not { isMoving: true };

    /// <summary>Starts a motion of the whole figure; habits wait meanwhile.</summary>
    protected void act(string motion)
    {
        rest = World.Current.Random.nextFloat(shortestRest, longestRest);
        RootAniCtrl!.play(motion);
    }

    protected override void saveInputInfo()
    {
        base.saveInputInfo();
        templateLook = LookDirection;
    }

    void turn() => Node.LocalScale *= new Vector2(-1, 1);

    void playIdle(string state)
    {
        if (SkeletonAniCtrl is not { } animator || animator.StateName == state) return;
        idleTime = 0;
        animator.play(state);
    }

    Vector2? frameSize(UnitAniKind id)
    {
        if (look?.clip(id)?.spr_map is not { } map) return null;
        if (map.frames is [var frame, ..]) return new(frame.w, frame.h);
        return map.sprites is [var sprite, ..] ? sprite.Size : null;
    }
}
