namespace Assets.S.play.stage;

/// <summary>
/// Something with a place on the stage: x, the height y above its lane, and the lane, which is its depth on the
/// ground. It may own one scene object, which follows it.
/// </summary>
public class Entity
{
    public const float NearestLane = -150, FarthestLane = 60;

    Vector3 place;
    float bias;

    event Action<Entity>? objectDestroyed;

    /// <summary>What is seen of it, or none.</summary>
    public Node? @object { get; private set; }

    /// <summary>As <see cref="@object"/>, for everything that only runs while there is one.</summary>
    public Node liveObject => @object ?? throw new InvalidOperationException($"{GetType().Name} has no scene object.");

    /// <summary>Where the scene object was put last, relative to the ground.</summary>
    public Vector3 renderPosition { get; private set; }

    public float x
    {
        get => place.X;
        set => put(place with { X = value });
    }

    public float y
    {
        get => place.Y;
        set => put(place with { Y = value });
    }

    public float lane
    {
        get => place.Z;
        set => put(place with { Z = clampLane(value) });
    }

    /// <summary>x, y and lane.</summary>
    public Vector3 position => place;

    /// <summary>x and height at which it is seen, with what its motions add.</summary>
    public virtual Vector2 seenAt => new(place.X + aside, place.Y);

    /// <summary>Width of what its shadow falls from; none while there is nothing.</summary>
    public virtual float? shadowWidth => null;

    /// <summary>How far beside its place along x it is drawn.</summary>
    public float aside
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            put(place);
        }
    }

    /// <summary>Puts it further back than others of its lane, 0 to 100.</summary>
    public float depthBias => bias;

    public void setPosition(float x, float y, float lane) => put(new(x, y, clampLane(lane)));

    public void setPosition(Vector3 position) => setPosition(position.X, position.Y, position.Z);

    public void setXY(float x, float y) => put(new(x, y, place.Z));

    public void setDepthBias(float value)
    {
        if (value == bias) return;
        bias = Math.Clamp(value, 0, 100);
        put(place);
    }

    public void moveX(float dx) => put(place with { X = place.X + dx });

    public void moveXY(float dx, float dy) => put(place + new Vector3(dx, dy, 0));

    /// <summary>The lane may leave its bounds.</summary>
    public void move(float dx, float dy, float dlane) => put(place + new Vector3(dx, dy, dlane));

    public void move(Vector3 way) => put(place + way);

    public float distanceX(float x) => MathF.Abs(place.X - x);

    public float distanceX(Entity entity) => distanceX(entity.x);

    /// <summary>In x and y.</summary>
    public float distance(Entity entity) => distance(entity.x, entity.y);

    public float distance(float x, float y) => Vector2.Distance(new(place.X, place.Y), new(x, y));

    /// <summary>The one nearer along x; a when both are as near.</summary>
    public static Entity? closerOf(Entity reference, Entity? a, Entity? b) =>
        a == null || b != null && reference.distanceX(a) > reference.distanceX(b) ? b : a;

    /// <summary>Makes the scene object. False without a template and when there is one already.</summary>
    public bool build(Func<Node>? template)
    {
        if (template == null || @object != null) return false;
        var node = template();
        node.LocalScale = Vector2.One;
        node.get<EntityBhv>()!.Entity = this;
        @object = node;
        put(place);
        PlayBhv.StageBhv.Ground.addChild(node);
        onBuilt();
        return true;
    }

    public bool build(string path) => build(World.Current.Resources.template(path));

    public void destroy()
    {
        if (@object is not { } node) return;
        node.destroy();
        node.get<EntityBhv>()!.unlink();
    }

    public void addOnDestroyed(Action<Entity> handler) => objectDestroyed += handler;

    protected virtual void onBuilt() { }

    /// <summary>Also when somebody else ended the scene object.</summary>
    protected internal virtual void onObjectDestroyed()
    {
        @object = null;
        objectDestroyed?.Invoke(this);
    }

    static float clampLane(float lane) => Math.Clamp(lane, NearestLane, FarthestLane);

    void put(Vector3 position)
    {
        place = position;
        if (@object == null) return;
        renderPosition = new(place.X + aside, place.Y + place.Z, bias + place.Z * 100);
        @object.LocalPosition = renderPosition;
    }
}

/// <summary>Settings that answer the entity, so that the chain keeps its class.</summary>
public static class EntityChain
{
    public static T at<T>(this T entity, float x, float y, float lane) where T : Entity
    {
        entity.setPosition(x, y, lane);
        return entity;
    }
}
