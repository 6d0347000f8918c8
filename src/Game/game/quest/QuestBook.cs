using Assets.game.user;

namespace Assets.game.quest;

/// <summary>All quests and how far they are.</summary>
public sealed class QuestBook : GameSection;
