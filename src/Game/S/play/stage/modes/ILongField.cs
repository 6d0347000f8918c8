namespace Assets.S.play.stage.modes;

/// <summary>A mode whose field is longer than the view. The player chooses whether the camera follows the fight.</summary>
public interface ILongField
{
    /// <summary>Monsters come, or will in a moment.</summary>
    bool isFieldOpen { get; }

    bool autoCamera { get; }

    void toggleAutoCamera();
}
