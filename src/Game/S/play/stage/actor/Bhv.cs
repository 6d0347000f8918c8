namespace Assets.S.play.stage.actor;

/// <summary>
/// What is seen of an actor: a model of sprites, figures and particles below the children root, model and skeleton,
/// with its measures. It moves in the actor's own time, in the steps, because rules ask how far an animation has come.
/// </summary>
public partial class Bhv : EntityBhv, IFixedStep, ILateFrame
{
    InputInfo input;

    /// <summary>The body's middle, from the actor's place: x, y and lane.</summary>
    public Vector3 CenterOffset { get; set; }

    /// <summary>Width and height of the body.</summary>
    public Vector2 Size { get; set; }

    /// <summary>Middle of what touches others, from the actor's place.</summary>
    public Vector2 CollisionOffset { get; set; }

    /// <summary>How wide and how high the actor touches others.</summary>
    public float CollisionSize { get; set; }

    public ActorObj Obj => (ActorObj)Entity!;

    public float deltaTime => Obj.deltaTime;

    public float fixedDeltaTime => Obj.fixedDeltaTime;

    /// <summary>Called by the actor when it has got its object, and again when it shows something else.</summary>
    public void build()
    {
        if (Root == null!)
        {
            saveInputInfo();
            findParts();
            onPartsFound();
        }
        onBuild();
    }

    public virtual void fixedStep(float dt)
    {
        if (Entity == null) return;
        dt = fixedDeltaTime;
        foreach (var ani in SprAnis)
            if (ani.Node.ActiveInHierarchy) ani.updateAni(dt);
        updateDamagedColor(dt);
        updateDisappearing(dt);
    }

    public virtual void lateFrame(float dt) => applyColors();

    /// <summary>Makes the object look as its template does, for its next use.</summary>
    public virtual void recycle()
    {
        restoreInputInfo();
        foreach (var node in (ReadOnlySpan<Node>)[Node, Root, Model, Skeleton])
        {
            node.LocalPosition = Vector3.Zero;
            node.LocalScale = Vector2.One;
        }
        Node.Angle = 0;
        recycleColors();
        removeDynamicSkeletonAnis();
    }

    public Bhv modelScale(float x, float y) => modelScale(new Vector2(x, y));

    public virtual Bhv modelScale(Vector2 scale)
    {
        if (Model.LocalScale == scale) return this;
        Model.LocalScale = scale;
        onModelScaleChanged();
        return this;
    }

    public Bhv modelOffset(float x, float y) => modelOffset(new Vector2(x, y));

    public Bhv modelOffset(Vector2 offset)
    {
        Model.LocalPosition = new(offset, 0);
        return this;
    }

    /// <summary>Takes colours and measures back to those of the template.</summary>
    public virtual void restoreInputInfo()
    {
        (Color, AddColor) = (input.Color, input.AddColor);
        setMeasures(1);
    }

    /// <summary>Measures for another size of the model than the template's.</summary>
    public virtual void updatePhysicsAndCollisionByOriginalInfo(float scale) => setMeasures(scale);

    public virtual void onActorBeginWait() { }

    public virtual void onActorBeginFinish() { }

    protected virtual void saveInputInfo() => input = new(Color, AddColor, CenterOffset, Size, CollisionOffset, CollisionSize);

    protected virtual void onPartsFound() { }

    protected virtual void onBuild() { }

    protected virtual void onModelScaleChanged() { }

    void setMeasures(float scale)
    {
        CenterOffset = input.CenterOffset * scale;
        Size = input.Size * scale;
        CollisionOffset = input.CollisionOffset * scale;
        CollisionSize = input.CollisionSize * scale;
    }

    /// <summary>What the template says.</summary>
    readonly record struct InputInfo(Color Color, Color AddColor, Vector3 CenterOffset, Vector2 Size, Vector2 CollisionOffset, float CollisionSize);
}
