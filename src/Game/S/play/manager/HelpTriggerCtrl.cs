namespace Assets.S.play.manager;

/// <summary>Explains things when the player first meets them.</summary>
public sealed class HelpTriggerCtrl
{
    /// <summary>False when there is nothing to explain any more.</summary>
    public bool trigger(int id) => false;
}
