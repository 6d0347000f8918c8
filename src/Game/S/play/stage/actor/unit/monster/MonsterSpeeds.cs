namespace Assets.S.play.stage.actor.unit.monster;

/// <summary>How fast a monster walks: its kind's speed times what slows or drives it.</summary>
public sealed class MonsterMoveSpeed : OwnedObj<MonsterObj>
{
    int baseSpeedHandle;

    public MonsterMoveSpeed(MonsterObj owner) : base(owner) => speedFactors.anyChange += onSpeedChanged;

    /// <summary>Whoever adds a factor keeps its handle and removes it.</summary>
    public FactorSet speedFactors { get; } = new();

    /// <summary>Units of the stage per second.</summary>
    public float speed => speedFactors.product;

    public void initSpeed() => speedFactors.addOrSet(ref baseSpeedHandle, liveOwner.ai.moveSpeed);

    public void reset()
    {
        baseSpeedHandle = 0;
        speedFactors.clear();
    }

    void onSpeedChanged()
    {
        if (liveOwner.moves.mainMover is { } mover) mover.speed = speed;
        liveOwner.aniCtrl.decide();
    }
}

/// <summary>How fast a monster's casts go on: 1 as usual, 0 not at all.</summary>
public sealed class MonsterCastSpeed(MonsterObj owner) : OwnedObj<MonsterObj>(owner)
{
    public FactorSet castSpeedFactors { get; } = new();

    public float castRate => castSpeedFactors.product;

    public void reset() => castSpeedFactors.clear();
}

public sealed class MonsterSlow(MonsterObj owner) : UnitSlow<MonsterObj>(owner, owner.speed.speedFactors, owner.castSpeed.castSpeedFactors);

/// <summary>Holds a monster still while somebody holds its flag.</summary>
public sealed class MonsterFreeze : OwnedObj<MonsterObj>
{
    int slowHandle;

    public MonsterFreeze(MonsterObj owner) : base(owner) => flags.anyChange += refresh;

    public event Callback? changed;

    public FlagSet flags { get; } = new();

    public bool isFrozen => flags.isSet;

    public void reset()
    {
        changed = null;
        liveOwner.slow.factors.remove(ref slowHandle);
        flags.clear();
    }

    void refresh()
    {
        if (slowHandle == 0 && !isFrozen || !liveOwner.slow.factors.addOrSet(ref slowHandle, isFrozen ? 0 : 1)) return;
        liveOwner.aniCtrl.decide();
        changed?.Invoke();
    }
}
