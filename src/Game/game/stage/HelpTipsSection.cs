using Assets.game.user;

namespace Assets.game.stage;

/// <summary>How often each help tip was shown.</summary>
public sealed class HelpTipsSection : GameSection;
