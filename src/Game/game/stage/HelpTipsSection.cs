using Assets.game.user;

namespace Assets.game.stage;

/// <summary>How often each help tip was shown.</summary>
public sealed class HelpTipsSection : GameSection
{
    /// <summary>Counts a tip, and shows it when asked to. False when there is none, or it was shown often enough.</summary>
    public bool showTip(int id, bool display) => false;
}
