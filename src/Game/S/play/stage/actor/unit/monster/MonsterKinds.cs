namespace Assets.S.play.stage.actor.unit.monster;

public enum MonsterType
{
    none,
    /// <summary>Stands before the hero and casts.</summary>
    normal,
    /// <summary>Walks towards the left.</summary>
    defense,
}

public enum MonsterGrade
{
    none,
    normal,
    champion,
    elite,
    boss = 101,
    final_boss = 102,
}

/// <summary>Which souls a monster carries.</summary>
public enum SoulKind
{
    none,
    /// <summary>Wait for the next life.</summary>
    reincarnation,
    /// <summary>Go straight into the wallet.</summary>
    wallet,
}
