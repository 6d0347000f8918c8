namespace Assets.S.play.stage;

/// <summary>Links a scene object back to the entity that it shows. On the root of every entity's template.</summary>
public class EntityBhv : Component, IEnable, IDestroy
{
    /// <summary>None once the object is ending.</summary>
    public Entity? Entity { get; internal set; }

    /// <summary>What appears is drawn where it is, not on the way from where it was last.</summary>
    public virtual void enable() => Node.snap();

    /// <summary>Runs at the object's end, whoever ended it.</summary>
    public virtual void destroyed() => unlink();

    internal void unlink()
    {
        var entity = Entity;
        Entity = null;
        entity?.onObjectDestroyed();
    }
}
