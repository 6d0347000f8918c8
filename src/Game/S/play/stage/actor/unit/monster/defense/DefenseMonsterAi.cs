namespace Assets.S.play.stage.actor.unit.monster.defense;

/// <summary>A monster that walks. A critical hit halts it for a moment.</summary>
public abstract class DefenseMonsterAi : MonsterAi
{
    protected const float HaltSeconds = 0.2f;

    int speedGrade;
    int defenseGrade;
    int rowWeight = 100_000;

    public override BigInt maxHp => defenseStageHp(monster.level, speedGrade, defenseGrade) * special;

    public override float moveSpeed => speedByGrade(speedGrade);

    public override int defense => defenseByLevel(monster.level, defenseGrade);

    public override int weight => monster.isBoss || monster.isChampion ? rowWeight + RateMath.mulPerMille(rowWeight, 200) : rowWeight;

    public override BigInt goldBase => goldByLevel(monster.level) * special;

    public override int goldCoinsPerCount => special;

    public override BigInt soulBase => soulsByLevel(monster.level);

    public override long cxpBase => cxpByLevel(monster.level) * special;

    int special => monster.isSpecial ? SpecialFactor : 1;

    public override void onBuild()
    {
        base.onBuild();
        if (monster.data!.paramRow is { } row) (speedGrade, defenseGrade, rowWeight) = (row.paramA, row.defense, row.paramB);
        else Log.error($"The monster {monster.data.boundRow.id} walks, but its speed and weight are missing.");
    }

    public override void onDamaged(BigInt amount, DamageInfo info)
    {
        base.onDamaged(amount, info);
        if (info is { effectDamage: false, isCritical: true }) monster.stun.applyStun(HaltSeconds);
    }

    /// <summary>Even a walking monster reels before it falls.</summary>
    public override void onDie()
    {
        base.onDie();
        monster.aniCtrl.stop();
        monster.aniCtrl.onDamaged();
    }
}

/// <summary>The usual walker.</summary>
public class WalkerMonsterAi : DefenseMonsterAi
{
    public override void onBuild()
    {
        base.onBuild();
        monster.startMove<LinearMover>().setRunStateOnly(false).moveLeft();
    }

    public override void onRunEnter()
    {
        base.onRunEnter();
        monster.moves.mainMover!.startMoving();
    }
}
