using Assets.game.user;

namespace Assets.game.stage;

/// <summary>The dungeons.</summary>
public sealed class DungeonListSection : GameSection
{
    /// <summary>The player's best floor in a dungeon; 0 before the first.</summary>
    public int highestCleared(int dungeonId) => 0;
}
