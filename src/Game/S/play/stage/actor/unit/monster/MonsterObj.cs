using Assets.Framework.res;
using Assets.game.hero;
using Assets.game.tables;
using Assets.game.user;
using Assets.S.play.stage.actor.unit.monster.spell;

namespace Assets.S.play.stage.actor.unit.monster;

/// <summary>
/// A monster on the stage. What its kind does, and all its numbers, come from its <see cref="MonsterAi"/>. Those of the
/// shared pools are built anew for each use; those with a model of their own are built once.
/// </summary>
public abstract partial class MonsterObj : UnitObj, ISpellCaster
{
    const int badSouls = 1201874435;

    bool recyclable;

    protected MonsterObj(MonsterType monType)
    {
        this.monType = monType;
        textBuffer = new(this);
        aniCtrl = new(this);
        speed = new(this);
        castSpeed = new(this);
        spells = new(this);
        slow = new(this);
        freeze = new(this);
        stun = new(this);
        disable = new(this);
        daze = new(this);
    }

    public override ActorKind Kind => ActorKind.monster;

    /// <summary>True for monsters of the shared pools.</summary>
    public override bool IsRecyclable => recyclable;

    public MonsterType monType { get; }

    public MonsterGrade grade { get; private set; }

    public long level { get; private set; }

    /// <summary>None while the monster is parked.</summary>
    public MonsterRowHandle? data { get; private set; }

    /// <summary>None until the monster was built.</summary>
    public MonsterAi ai { get; private set; } = null!;

    public MonsterBhv? monsterBhv => Bhv as MonsterBhv;

    public new MonsterBhv liveBhv => (MonsterBhv)base.liveBhv;

    public MonsterTargetMark targetMark { get; } = new();

    public MonsterRunLimits runLimits { get; } = new();

    public MonsterFinishTimes finishTimes { get; } = new();

    /// <summary>What it does to those whom it touches.</summary>
    public DamageInfo damage { get; } = new();

    public DamageTextBatcher textBuffer { get; }

    public MonsterSpellList spells { get; }

    public MonsterStateDriver aniCtrl { get; }

    public MonsterMoveSpeed speed { get; }

    public MonsterCastSpeed castSpeed { get; }

    public MonsterSlow slow { get; }

    public MonsterFreeze freeze { get; }

    public MonsterStun stun { get; }

    public MonsterDisable disable { get; }

    public MonsterDaze daze { get; }

    public SoulKind soulDropKind { get; private set; }

    public bool hasSoulDrop => soulDropKind != SoulKind.none;

    public bool isNormalGrade => grade == MonsterGrade.normal;

    public bool isChampion => grade == MonsterGrade.champion;

    public bool isElite => grade == MonsterGrade.elite;

    public bool isBoss => grade == MonsterGrade.boss;

    public bool isFinalBoss => grade == MonsterGrade.final_boss;

    /// <summary>Stronger and richer than the others: champions and both kinds of boss.</summary>
    public bool isSpecial => isChampion || isBoss || isFinalBoss;

    public bool isNormalType => monType == MonsterType.normal;

    public bool isDefenseType => monType == MonsterType.defense;

    internal static HeroStats heroStats => UserDataHolder.user.hero.statsView;

    /// <summary>Lists what fights with monsters will show, for the loading screen.</summary>
    public static void registerPreloadAssets() => MonsterSpellList.registerPreloadAssets();

    public MonsterObj setRecyclable(bool on)
    {
        recyclable = on;
        return this;
    }

    /// <summary>Makes a parked monster one of this kind; its scene object must exist. Then it waits.</summary>
    public bool build(MonsterRowHandle data, MonsterSprDefine? model)
    {
        if (!isEmpty && !isNone) return false;
        this.data = data;
        if (!data.isValid) return false;
        liveObject.Name = data.boundRow.name;
        ai = createAi();
        ai.setOwner(this);
        aniCtrl.setModel(model);
        ai.onBuild();
        liveBhv.build();
        damage.reset();
        return toWait();
    }

    /// <summary>Gives a waiting monster its strength.</summary>
    public bool setup(MonsterGrade grade, long level)
    {
        if (!isWait) return false;
        (this.grade, this.level) = (grade, level);
        ai.onSetup();
        return true;
    }

    /// <summary>Only a boss may carry other souls than before, and only where monsters carry any.</summary>
    public void setSoulDropKind(SoulKind kind)
    {
        if (kind == soulDropKind) return;
        if (hasSoulDrop && !PlayBhv.StageBhv.Director.currentPaysSoulDrops) Log.error(badSouls, false, 0);
        else if (hasSoulDrop && !isBoss && !isFinalBoss) Log.error(badSouls, false, 1);
        else soulDropKind = kind;
    }

    public void clearSoulDropKind() => soulDropKind = SoulKind.none;

    /// <summary>Replaces what moved the monster before. The new mover keeps to the monster's speed.</summary>
    public T startMove<T>() where T : Mover, new() => moves.setMainMover<T>().setSpeed(speed.speed);

    public override void refreshStats()
    {
        base.refreshStats();
        var maximum = ai.maxHp;
        if (heroStats.monsterHpCut.secondary is > 0 and var cut) maximum -= RateMath.mulPerMille(maximum, cut);
        hitPoints.setMaximum(maximum < 1000 ? 1000 : maximum);
        shieldGauge.setMax(ai.defense);
        mass = ai.weight;
        knockbackResist = ai.knockbackResist;
        speed.initSpeed();
        damage.setBaseDamage(ai.attackDamage).setShieldDamage(ai.defenseDamage).recalculate();
    }

    public override bool recycle()
    {
        if (!base.recycle()) return false;
        soulDropKind = SoulKind.none;
        data = null;
        targetMark.reset();
        runLimits.reset();
        finishTimes.reset();
        textBuffer.reset();
        speed.reset();
        castSpeed.reset();
        slow.reset();
        freeze.reset();
        stun.reset();
        daze.reset();
        aniCtrl.reset();
        return true;
    }

    /// <summary>Being disabled also breaks off what it casts.</summary>
    int ISpellCaster.silence() => disable.flags.hold();

    void ISpellCaster.endSilence(int token) => disable.flags.release(token);

    /// <summary>The behaviour of the kind that <see cref="data"/> names.</summary>
    protected abstract MonsterAi createAi();

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        textBuffer.update(dt);
        stun.update(dt);
        daze.update(dt);
        aniCtrl.update(dt);
    }

    protected override ActorState newEmptyState() => new MonsterEmptyState();
    protected override ActorState newWaitState() => new MonsterWaitState();
    protected override ActorState newEnterState() => new MonsterEnterState();
    protected override ActorState newRunState() => new MonsterRunState();
    protected override ActorState newFinishState() => new MonsterFinishState();
}
