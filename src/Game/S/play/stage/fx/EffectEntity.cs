using Assets.S.play.stage.actor;

namespace Assets.S.play.stage.fx;

/// <summary>
/// A hit, an explosion, an aura. It stands at a place, on another entity, or at a point of a figure, and ends with its
/// animation. A manager hands it out hidden; whoever takes it places it and calls <see cref="show"/>.
/// </summary>
public abstract class EffectEntity : ShownEntity
{
    /// <summary>Seconds in which an effect unfolds, and in which it sinks to the ground.</summary>
    const float folding = 0.16f;

    entity_fx.Bhv? found;
    Vector3 basePosition;
    Vector3 offset;
    Entity? followed;
    Node? followedChild;
    SkeletonView? figure;
    SkeletonPoint? point;
    bool followRotation;
    bool finishOnAniEnd;
    float foldTime;
    float fullHeight;
    bool isLeaving;

    /// <summary>Seconds since it was handed out.</summary>
    protected float elapsed { get; private set; }

    protected virtual bool isOver => view.isAniFinished;

    protected entity_fx.Bhv view => found ??= liveObject.get<entity_fx.Bhv>()!;

    public void setColor(Color color) => view.Color = color;

    public void setSortingLayer(SortingLayer layer) => view.SortingLayerName = layer;

    public void setSortingOrder(int order) => view.SortingOrder = order;

    /// <summary>For who keeps an effect that the stage may have taken away and given to somebody else.</summary>
    public bool isFollowing(Entity entity) => isShown && followed == entity;

    /// <summary>Forgets an effect that hung on an entity, and answers it while it is still there.</summary>
    public static T? release<T>(ref T? kept, Entity? entity) where T : EffectEntity
    {
        var effect = entity != null && kept?.isFollowing(entity) == true ? kept : null;
        kept = null;
        return effect;
    }

    public void show()
    {
        if (@object is not { Active: false }) return;
        activate();
        onShow();
    }

    public override void finish()
    {
        if (!isShown) return;
        reset();
        base.finish();
        onFinish();
    }

    /// <summary>Grows to its full height, as a fan opens. Its size must be set before.</summary>
    public void unfold()
    {
        (foldTime, fullHeight) = (folding, liveObject.LocalScale.Y);
        fold(0);
    }

    /// <summary>Sinks to its foot where it stands, and is gone.</summary>
    public void wither()
    {
        if (!isShown || isLeaving) return;
        basePosition = position - offset;
        (followed, followedChild, figure, point) = (null, null, null, null);
        if (foldTime <= 0) fullHeight = liveObject.LocalScale.Y;
        (foldTime, isLeaving) = (folding, true);
    }

    /// <summary>Makes it neutral for its next use.</summary>
    public void reset()
    {
        foldTime = 0;
        isLeaving = false;
        basePosition = offset = Vector3.Zero;
        followed = null;
        followedChild = null;
        figure = null;
        point = null;
        followRotation = false;
        finishOnAniEnd = true;
        elapsed = 0;
        if (@object is not { } node) return;
        node.LocalScale = Vector2.One;
        node.Angle = 0;
        view.reset();
        onReset();
    }

    protected internal override void update(float dt)
    {
        elapsed += dt;
        onUpdate(dt);
        if (foldTime > 0) fold(dt);
        if (isLeaving ? foldTime <= 0 : finishOnAniEnd && isOver) finish();
        else if (point != null || followed != null) refreshPosition();
    }

    protected internal override void onObjectDestroyed()
    {
        found = null;
        base.onObjectDestroyed();
    }

    protected virtual void onReset() { }

    protected virtual void onShow() { }

    protected virtual void onFinish() { }

    protected virtual void onUpdate(float dt) { }

    internal void placeOn(Vector3 position)
    {
        basePosition = position;
        refreshPosition();
    }

    internal void placeBeside(Vector3 way)
    {
        offset = way;
        refreshPosition();
    }

    internal void standOn(Entity entity)
    {
        followed = entity;
        refreshPosition();
    }

    internal void standOnChild(string path)
    {
        if (followed?.@object?.child(path) is { } child) followedChild = child;
    }

    internal void standOnPoint(SkeletonView figure, SkeletonPoint point, bool turns)
    {
        (this.figure, this.point, followRotation) = (figure, point, turns);
        refreshPosition();
    }

    internal void finishesWithAnimation(bool does) => finishOnAniEnd = does;

    void fold(float dt)
    {
        foldTime = MathF.Max(0, foldTime - dt);
        var folded = foldTime / folding;
        liveObject.LocalScale = liveObject.LocalScale with { Y = fullHeight * (isLeaving ? folded : 1 - folded) };
    }

    void refreshPosition()
    {
        if (figure != null && point != null)
        {
            var place = PlayBhv.StageBhv.Ground.toLocal(figure.worldPlaceOf(point));
            setPosition(new Vector3(place, 0) + offset);
            if (followRotation) liveObject.Angle = figure.angleOf(point);
            return;
        }
        setPosition((followed == null ? basePosition : followed.position + new Vector3(followed.aside, 0, 0) + childOffset()) + offset);
    }

    Vector3 childOffset()
    {
        var way = Vector3.Zero;
        for (var node = followedChild; node != null && node != followed!.@object; node = node.Parent)
            way += node.LocalPosition with { Z = 0 };
        return way;
    }
}

/// <summary>Settings that answer the effect, so that the chain keeps its class.</summary>
public static class EffectChain
{
    extension<T>(T effect) where T : EffectEntity
    {
        public T placeAt(float x, float y, float lane) => effect.placeAt(new Vector3(x, y, lane));

        public T placeAt(Vector3 position)
        {
            effect.placeOn(position);
            return effect;
        }

        /// <summary>Added to whatever the effect stands on.</summary>
        public T setOffset(Vector3 offset)
        {
            effect.placeBeside(offset);
            return effect;
        }

        public T setOffset(float x, float y, float lane) => effect.setOffset(new Vector3(x, y, lane));

        public T follow(Entity entity)
        {
            effect.standOn(entity);
            return effect;
        }

        /// <summary>Follows an object inside the followed entity's, given by its path; nothing changes without it.</summary>
        public T followChild(string path)
        {
            effect.standOnChild(path);
            return effect;
        }

        /// <summary>Follows an attachment point of a figure.</summary>
        public T attachToPoint(SkeletonView figure, SkeletonPoint point, bool followRotation)
        {
            effect.standOnPoint(figure, point, followRotation);
            return effect;
        }

        public T setScale(float x, float y)
        {
            effect.liveObject.LocalScale = new(x, y);
            return effect;
        }

        /// <summary>Puts it into the actor's layer, before his body.</summary>
        public T sortWith(ActorObj actor)
        {
            effect.setSortingLayer(actor.liveBhv.SortingLayerName ?? SortingLayer.StageUnit);
            effect.setSortingOrder(actor.liveBhv.SortingOrderMax);
            return effect;
        }

        /// <summary>Degrees.</summary>
        public T setRotation(float angle)
        {
            effect.liveObject.Angle = angle;
            return effect;
        }

        /// <summary>Off, it stays until somebody finishes it.</summary>
        public T setFinishOnAniEnd(bool on)
        {
            effect.finishesWithAnimation(on);
            return effect;
        }
    }
}
