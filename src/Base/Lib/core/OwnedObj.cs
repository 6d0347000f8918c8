namespace Assets.Lib.core;

/// <summary>An object that belongs to another one and knows it. An owner that was destroyed reads as none.</summary>
public abstract class OwnedObj<TOwner> where TOwner : class
{
    TOwner? link;

    protected OwnedObj() { }

    protected OwnedObj(TOwner? owner) => setOwner(owner);

    public TOwner? owner => OwnerLink.read(link);

    /// <summary>As <see cref="owner"/>, for everything that only runs while there is one.</summary>
    public TOwner liveOwner => owner ?? throw new InvalidOperationException($"{GetType().Name} has no live {typeof(TOwner).Name} any more.");

    public void setOwner(TOwner? newOwner)
    {
        var old = owner;
        link = newOwner;
        onOwnerChanged(old, owner);
    }

    /// <summary>Runs at every <see cref="setOwner"/>, also when the owner stays the same, and from the constructor.</summary>
    protected virtual void onOwnerChanged(TOwner? oldOwner, TOwner? newOwner) { }
}

/// <summary>An object that belongs to two others.</summary>
public abstract class OwnedObj2<TOwner1, TOwner2>(TOwner1? owner1, TOwner2? owner2)
    where TOwner1 : class where TOwner2 : class
{
    TOwner1? link1 = owner1;
    TOwner2? link2 = owner2;

    public TOwner1? owner1 => OwnerLink.read(link1);

    public TOwner2? owner2 => OwnerLink.read(link2);

    public void setOwner1(TOwner1? newOwner)
    {
        var old = owner1;
        link1 = newOwner;
        onOwner1Changed(old, owner1);
    }

    public void setOwner2(TOwner2? newOwner)
    {
        var old = owner2;
        link2 = newOwner;
        onOwner2Changed(old, owner2);
    }

    protected virtual void onOwner2Changed(TOwner2? oldOwner, TOwner2? newOwner) { }

    protected virtual void onOwner1Changed(TOwner1? oldOwner, TOwner1? newOwner) { }
}

static class OwnerLink
{
    public static T? read<T>(T? link) where T : class =>
        link is Node { IsDestroyed: true } or Component { IsDestroyed: true } ? null : link;
}

public delegate void Callback();
