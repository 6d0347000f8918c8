using Assets.game.stage;

namespace Assets.S.play.stage.actor.unit.monster;

/// <summary>What makes a kind of monster: its numbers, what it does while it runs, and what it is worth.</summary>
public abstract partial class MonsterAi : OwnedObj<MonsterObj>
{
    /// <summary>How much stronger and richer champions and bosses are.</summary>
    protected const int SpecialFactor = 6;

    static readonly BigInt usualAttack = 1000, specialAttack = 3000;

    // Read at the start of each run. Hit points and damage are thousandths.

    public abstract BigInt maxHp { get; }

    /// <summary>Units of the stage per second.</summary>
    public abstract float moveSpeed { get; }

    /// <summary>Shield points.</summary>
    public abstract int defense { get; }

    /// <summary>In thousandths.</summary>
    public virtual int weight => 100_000;

    /// <summary>In thousandths; 1000 stands firm.</summary>
    public virtual int knockbackResist => 0;

    /// <summary>What it does to those whom it touches.</summary>
    public virtual BigInt attackDamage => monster.isSpecial ? specialAttack : usualAttack;

    /// <summary>Shield points that its touch takes.</summary>
    public virtual int defenseDamage => 1;

    protected MonsterObj monster => liveOwner;

    /// <summary>Both sides live and the hero fights.</summary>
    protected bool canAct => monster.isRunningAlive && PlayBhv.StageBhv.HeroObj is { isRunningAlive: true, behaviour.isBattle: true };

    /// <summary>Gives the model the size of its kind and grade; champions and bosses are darker, with golden lights.</summary>
    public void onSetup()
    {
        var isBig = monster.isChampion || monster.isBoss;
        var scale = monster.data!.boundRow.modelScale * 0.001f * (isBig ? 1.2f : 1);
        var view = monster.liveBhv;
        view.SwapColor = isBig ? 1 : 0;
        view.modelScale(scale, scale);
        // The model's own scale has the size of its pictures in it.
        view.updatePhysicsAndCollisionByOriginalInfo(view.Model.LocalScale.X);
        onScaled();
    }

    public virtual void onBuild() { }

    public virtual void onRunEnter() { }

    public virtual void onRunExit() { }

    /// <summary>Each step of the run, with the seconds that it lasts already.</summary>
    public virtual void updateRun(float dt, float stateTime) { }

    public virtual void onFinishEnter() { }

    public virtual void onFinishExit() { }

    public virtual void updateFinish(float dt, float stateTime) { }

    /// <summary>A hit or an effect took hit points.</summary>
    public virtual void onDamaged(BigInt amount, DamageInfo info)
    {
        if (BigInt.isPositive(amount) && info is { effectDamage: false, dropsGold: true }) giveGold(1, 1, 0);
    }

    public virtual void onDie() { }

    protected virtual void onScaled() { }

    protected static BigInt hpByLevel(long level) => MonsterGrowthCurves.curveValue(level);

    protected static BigInt goldByLevel(long level) => StageValues.goldOfStage(level);

    protected static BigInt soulsByLevel(long level) => StageValues.soulsOfStage(level);

    protected static long cxpByLevel(long level) => level;

    /// <summary>Fast and well defended monsters have fewer hit points; a sum of 6 keeps those of the level.</summary>
    protected static BigInt defenseStageHp(long level, int speedGrade, int defense) =>
        hpByLevel(level) * (10_000 / Math.Max(1, speedGrade + defense + 4)) / 1000;

    protected static float speedByGrade(int speedGrade) => (speedGrade + 4) * 12f;

    /// <summary>One more of the kind's defense every 50 levels, up to ten times.</summary>
    protected static int defenseByLevel(long level, int defense) => defense * (int)Math.Min(10, level / 50 + 1);
}
