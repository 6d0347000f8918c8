using Assets.S.play.stage.actor.unit.monster;

namespace Assets.S.play.ui.common.target_monster;

public enum TargetState { none, idle, dead }

/// <summary>Base of what shows the monster that the hero aims at. It follows the monster's fate and goes with it.</summary>
public abstract class Bhv : UiBhv
{
    public MonsterObj? target { get; private set; }

    public TargetState targetState { get; private set; }

    bool isGone => target is null or { isEmpty: true } or { isDestroyed: true };

    /// <summary>Shows the monster, or nothing for none.</summary>
    public Bhv updateTarget(MonsterObj? monster)
    {
        targetMonster(monster);
        if (monster == null) hide();
        else show();
        return this;
    }

    public Bhv targetMonster(MonsterObj? monster)
    {
        var isNew = monster != target;
        if (isNew)
        {
            target = monster;
            onTargetChanged(monster);
        }
        refreshState(isNew);
        return this;
    }

    protected virtual void onTargetChanged(MonsterObj? monster) { }

    protected virtual void onStateChanged(TargetState state) { }

    protected override void onFrame(float dt)
    {
        refreshState(false);
        if (isGone) hide();
    }

    protected override void onReset()
    {
        target = null;
        changeState(TargetState.none);
    }

    void refreshState(bool force)
    {
        var state = isGone ? TargetState.none : target!.isDead ? TargetState.dead : TargetState.idle;
        // A pool gives the object of a fallen monster to the next one.
        if (!force && state == TargetState.idle && targetState != state) onTargetChanged(target);
        if (force || state != targetState) changeState(state);
    }

    void changeState(TargetState state)
    {
        targetState = state;
        onStateChanged(state);
    }
}
