using Assets.data.user;

namespace Assets.game.user;

/// <summary>A section of this game's saved state. It reaches the other sections through the root.</summary>
public abstract class GameSection : UserDataNode
{
    GameUserData? found;

    /// <summary>None while the section hangs in no player's data, so never in a constructor.</summary>
    public GameUserData? userRoot => found ??= find();

    /// <summary>As <see cref="userRoot"/>, for everything that runs from <c>onBuild</c> on.</summary>
    public GameUserData root => userRoot ?? throw new InvalidOperationException($"{GetType().Name} belongs to no player yet.");

    /// <summary>
    /// For setters of levels and the like: false when nothing changes or there is no such level. One above the highest
    /// becomes the highest, if the caller clamps.
    /// </summary>
    protected static bool canChange<T>(ref T next, T now, T highest, bool clamp, T lowest = default) where T : struct, IComparable<T>
    {
        if (next.CompareTo(highest) > 0)
        {
            if (!clamp) return false;
            next = highest;
        }
        return next.CompareTo(lowest) >= 0 && next.CompareTo(now) != 0;
    }

    GameUserData? find()
    {
        UserDataObject? above = parent;
        while (above is not (null or GameUserData)) above = above.parent;
        return above as GameUserData;
    }
}
