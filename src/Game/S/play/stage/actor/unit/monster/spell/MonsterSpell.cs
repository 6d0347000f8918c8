using Assets.game.tables;
using Assets.Lib.statemch;

namespace Assets.S.play.stage.actor.unit.monster.spell;

public enum MonsterSpellState
{
    none,
    /// <summary>The monster isn't there.</summary>
    nil,
    /// <summary>Can be cast.</summary>
    wait,
    cast,
    /// <summary>Takes effect.</summary>
    run,
    finish,
    cancel,
    max,
}

/// <summary>
/// A spell of a monster: it is cast for some time, then takes effect, then waits for its next use. What it does comes
/// from its modules. The kinds differ in their times and modules.
/// </summary>
public abstract class MonsterSpell : OwnedObj<MonsterSpellList>
{
    const float longestCast = 15, shortestCast = 5, secondsPerLevel = 0.04f;

    readonly MonsterSpellRowHandle record = new();
    readonly IntStateMch stateMachine = new();
    readonly List<SpellModule> modules = [];
    float runTime;

    protected MonsterSpell(MonsterSpellList owner, int id) : base(owner)
    {
        record.bindById(id);
        change(MonsterSpellState.nil);
        stateMachine.eventEntered += onStateEnter;
        stateMachine.eventExited += onStateExit;
    }

    public int id => record.boundRow.id;

    /// <summary>In the player's language.</summary>
    public string? name => record.textRow?.name;

    /// <summary>Seconds.</summary>
    public float castRemaining { get; private set; }

    public float castTotal { get; private set; }

    /// <summary>1 when the cast begins, 0 at its end.</summary>
    public float castProgress => castTotal > 0 ? castRemaining / castTotal : 0;

    public bool isWaiting => state == MonsterSpellState.wait;

    public bool isCasting => state == MonsterSpellState.cast;

    public bool isRunning => state == MonsterSpellState.run;

    public bool isActive => isCasting || isRunning;

    public MonsterObj monster => liveOwner.liveOwner;

    /// <summary>What its projectile can take.</summary>
    public virtual int projectileStrength => 2;

    /// <summary>Of the shield that it may bring.</summary>
    public virtual int shieldPoints => (int)Math.Clamp(monster.level / 25, 1, 30);

    /// <summary>Seconds; 0 takes effect at once.</summary>
    protected abstract float castTime { get; }

    /// <summary>Seconds; 0 for an effect of a moment.</summary>
    protected abstract float runSeconds { get; }

    /// <summary>Monsters of high levels cast faster.</summary>
    protected float standardCastTime => MathF.Max(shortestCast, longestCast - secondsPerLevel * monster.level);

    protected MonsterCastRequest castRequest => monster.aniCtrl.castRequest;

    MonsterSpellState state => (MonsterSpellState)stateMachine.currentId;

    public void toWait() => change(MonsterSpellState.wait);

    public void toNil() => change(MonsterSpellState.nil);

    public void cancel() => change(MonsterSpellState.cancel);

    /// <summary>False while the monster can't cast.</summary>
    public bool tryCast()
    {
        if (!isWaiting || !liveOwner.canCastNow) return false;
        castRemaining = castTotal = castTime;
        runTime = runSeconds;
        change(castTotal > 0 ? MonsterSpellState.cast : MonsterSpellState.run);
        return true;
    }

    public void update(float dt)
    {
        if (!isActive) return;
        stateMachine.update(dt);
        if (isCasting) updateCast(dt);
        else if (stateMachine.elapsed >= runTime) change(MonsterSpellState.finish);
    }

    /// <summary>The monster dies; an active spell is cancelled right after.</summary>
    public virtual void onOwnerDie() { }

    public void onBlockBreak()
    {
        foreach (var module in modules) module.onBlockBreak();
    }

    protected virtual void onCastBegin() { }

    protected virtual void onCastEnd() { }

    protected virtual void onRunBegin() { }

    protected virtual void onRunEnd() { }

    protected void addModule(SpellModule module) => modules.Add(module);

    /// <summary>The hero's skills may lengthen casts.</summary>
    protected static float castTimeModifier(float seconds) =>
        seconds + MonsterObj.heroStats.statusEffectTimeBonus.secondary * seconds * 0.001f;

    void updateCast(float dt)
    {
        var step = dt * monster.castSpeed.castRate;
        castRemaining = MathF.Max(castRemaining - step, 0);
        if (castRemaining == 0) change(MonsterSpellState.run);
        // Also the step that ended the cast counts for those who heal by its length.
        foreach (var module in modules) module.onCastUpdate(step);
    }

    void change(MonsterSpellState next) => stateMachine.changeState((int)next);

    void onStateEnter(int id)
    {
        switch ((MonsterSpellState)id)
        {
            case MonsterSpellState.nil:
                foreach (var module in modules) module.onNil();
                break;
            case MonsterSpellState.wait:
                castRemaining = castTotal = runTime = 0;
                break;
            case MonsterSpellState.cast:
                onCastBegin();
                foreach (var module in modules) module.onCastBegin();
                break;
            case MonsterSpellState.run:
                onRunBegin();
                foreach (var module in modules) module.onRunBegin();
                if (runTime == 0) change(MonsterSpellState.finish);
                break;
            case MonsterSpellState.finish or MonsterSpellState.cancel:
                toWait();
                break;
        }
    }

    void onStateExit(int id)
    {
        switch ((MonsterSpellState)id)
        {
            case MonsterSpellState.cast:
                onCastEnd();
                foreach (var module in modules) module.onCastEnd();
                break;
            case MonsterSpellState.run:
                onRunEnd();
                break;
        }
    }
}
