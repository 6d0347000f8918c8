using Assets.game.user;

namespace Assets.game.stage;

/// <summary>The dungeons.</summary>
public sealed class DungeonListSection : GameSection;
