using Assets.game.user;

namespace Assets.game.archery;

/// <summary>What the hero has learnt about shooting.</summary>
public sealed class ArcherySkillList : GameSection;
