using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.stage.modes;

/// <summary>Brings monsters one after another; the last is the boss.</summary>
public abstract class WavePart : ModePart
{
    // They slide in from the right edge of the view, or of a field that is wider.
    static readonly Entrance fromRight = new(0.2f, 50, 0, 800, 680, 780);
    static readonly Entrance fromFarRight = new(0.2f, 50, 0, 1200, 1080, 1180);

    protected WavePart() => setSpawnPos(800, -20);

    protected long monsterLevel { get; set; }

    protected MonsterGrade lastMonsterGrade { get; set; } = MonsterGrade.champion;

    protected override MonsterObj? createMonster()
    {
        if (spawnTable.pickGeneral(rng) is not { } candidate) return null;
        var isLast = spawnCount >= spawnLimit - 1;
        var kind = !isLast && rollRareKind() ? MonsterId.GoldThief : candidate.monsterId;
        var monster = PlayBhv.StageBhv.MonsterCtrl.createNormal(kind);
        monster?.setup(isLast ? lastMonsterGrade : MonsterGrade.normal, monsterLevel);
        if (isLast && monster != null) showFall(monster);
        return monster;
    }

    protected bool spawnFromRight() => spawnWithEntrance(fromRight);

    protected bool spawnFromFarRight() => spawnWithEntrance(fromFarRight);
}

/// <summary>Brings the next monster when the field is empty.</summary>
public abstract class SequentialWavePart : WavePart
{
    protected override void onRunUpdate(float dt)
    {
        base.onRunUpdate(dt);
        if (aliveCount == 0) onFieldEmpty();
    }

    protected abstract void onFieldEmpty();
}
