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

    GameUserData? find()
    {
        UserDataObject? above = parent;
        while (above is not (null or GameUserData)) above = above.parent;
        return above as GameUserData;
    }
}
