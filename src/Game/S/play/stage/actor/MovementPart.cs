namespace Assets.S.play.stage.actor;

/// <summary>
/// Moves an actor: the main mover carries it where it goes, side movers add short shifts at the same time, such as a
/// push.
/// </summary>
public sealed class MovementPart(ActorObj owner) : OwnedObj<ActorObj>(owner)
{
    readonly List<Mover> sideMovers = [];

    public Mover? mainMover { get; private set; }

    /// <summary>Replaces the main mover, whose listeners go with it. A dead unit doesn't move on.</summary>
    public T setMainMover<T>() where T : Mover, new()
    {
        var mover = new T();
        mover.setOwner(this);
        mover.addGuard(() => mover.actor.isAvailable);
        mainMover = mover;
        return mover;
    }

    public T addSideMover<T>() where T : Mover, new()
    {
        var mover = new T();
        mover.setOwner(this);
        sideMovers.Add(mover);
        return mover;
    }

    /// <summary>None when the main mover is of another class.</summary>
    public T? mainMoverAs<T>() where T : Mover => mainMover as T;

    public void clearSideMovers() => sideMovers.Clear();

    public void clearMovers()
    {
        sideMovers.Clear();
        mainMover = null;
    }

    public void update(float dt)
    {
        mainMover?.update(dt);
        for (var i = 0; i < sideMovers.Count;)
        {
            var mover = sideMovers[i];
            mover.update(dt);
            // Who listens for the arrival may have cleared the list.
            if (i < sideMovers.Count && sideMovers[i] == mover && mover.isArrived) sideMovers.RemoveAt(i);
            else i++;
        }
    }
}
