using Assets.game.user;

namespace Assets.game.stage;

/// <summary>Battles for the town.</summary>
public sealed class TownDefense : GameSection;
