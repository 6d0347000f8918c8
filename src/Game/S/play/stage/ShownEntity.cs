namespace Assets.S.play.stage;

/// <summary>
/// An entity that is only seen, such as a number or a coin. While its scene object is active it is in use and moves
/// at the end of each of the stage's steps, when the actors stand where they will be drawn.
/// </summary>
public abstract class ShownEntity : Entity
{
    public bool isShown => @object is { Active: true };

    /// <summary>Gives it back to its pool.</summary>
    public virtual void finish()
    {
        if (@object is { } node) node.Active = false;
    }

    /// <summary>One step of the stage, in the scene's time.</summary>
    protected internal virtual void update(float dt) { }

    protected void activate()
    {
        if (@object is { } node) node.Active = true;
    }
}
