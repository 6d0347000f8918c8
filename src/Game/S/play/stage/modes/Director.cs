namespace Assets.S.play.stage.modes;

/// <summary>Owns the ways of playing the stage, of which one runs at a time.</summary>
public sealed class Director
{
    /// <summary>The field is full of monsters, so that hits may spread.</summary>
    public bool currentHasTimedSpawnPart => false;

    public bool areaHitsAllowed => true;

    public bool noAreaHits => !currentHasTimedSpawnPart;

    public bool currentPaysSoulDrops => true;

    public bool isTownDefenseMode => false;

    public bool isInBattleState => true;
}
