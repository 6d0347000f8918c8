namespace Assets.S.play.stage.actor.unit.monster.normal;

/// <summary>A monster that stands where it came in and fights with spells.</summary>
public sealed class NormalMonsterObj() : MonsterObj(MonsterType.normal)
{
    protected override MonsterAi createAi()
    {
        collisionShape(CollisionShape.line, true);
        return new PatternCasterAi();
    }
}
