using Assets.game.user;

namespace Assets.game.hero;

/// <summary>The hero's skills.</summary>
public sealed class SkillBook : GameSection;
