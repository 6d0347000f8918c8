namespace Assets.S.play.stage.actor.unit.monster;

// What a monster adds to the states of a unit: the stage's lists, its behaviour, and a timed end.

public sealed class MonsterEmptyState : UnitEmptyState
{
    protected override void onBegin()
    {
        base.onBegin();
        ((MonsterObj)owner).aniCtrl.stop();
        ((MonsterObj)owner).spells.toWaitAll();
    }
}

public sealed class MonsterWaitState : UnitWaitState
{
    protected override void onBegin()
    {
        base.onBegin();
        ((MonsterObj)owner).aniCtrl.stop();
        ((MonsterObj)owner).spells.toWaitAll();
    }
}

public sealed class MonsterEnterState : UnitEnterState
{
    MonsterObj monster => (MonsterObj)owner;

    protected override void onBegin()
    {
        base.onBegin();
        monster.aniCtrl.decide();
        PlayBhv.StageBhv.MonsterCtrl.addAppearing(monster);
    }

    protected override void onEnd()
    {
        base.onEnd();
        PlayBhv.StageBhv.MonsterCtrl.removeAppearing(monster);
    }
}

public sealed class MonsterRunState : UnitRunState
{
    MonsterObj monster => (MonsterObj)owner;

    protected override void onBegin()
    {
        base.onBegin();
        monster.refreshStats();
        monster.hitPoints.fill();
        monster.shieldGauge.fill();
        monster.spells.toWaitAll();
        monster.ai.onRunEnter();
        monster.aniCtrl.decide();
        MonsterRunningCount.setRunningCount(MonsterRunningCount.runningCount + 1);
        PlayBhv.StageBhv.MonsterCtrl.addRunning(monster);
    }

    protected override void onFixedUpdate(float dt)
    {
        base.onFixedUpdate(dt);
        // A contact or an effect may have ended the run.
        if (!monster.isRunning) return;
        monster.ai.updateRun(dt, getElapsed());
        monster.spells.update(dt);
        var (limits, field) = (monster.runLimits, PlayBhv.StageBhv.BF);
        if (limits.keepInside && field.isActive && monster.battlefieldX > field.width) monster.setBattlefieldX(field.width);
        if (limits.lifeTime > 0 && getElapsed() >= limits.lifeTime
            || limits.edge.enabled && field.isActive && monster.battlefieldX <= limits.edge.x) monster.toFinish();
    }

    protected override void onEnd()
    {
        base.onEnd();
        PlayBhv.StageBhv.MonsterCtrl.removeRunning(monster);
        monster.ai.onRunExit();
        MonsterRunningCount.setRunningCount(MonsterRunningCount.runningCount - 1);
    }
}

public sealed class MonsterFinishState : UnitFinishState
{
    /// <summary>Behind the living of its lane.</summary>
    const float depth = 50;

    readonly TimeTrigger endAction;
    readonly TimeTrigger fadeAction;

    public MonsterFinishState()
    {
        endAction = new(0, returnToPool);
        fadeAction = new(0, leave);
    }

    MonsterObj monster => (MonsterObj)owner;

    float finishTime => monster.isDead ? monster.finishTimes.deadFinish : monster.finishTimes.aliveFinish;

    float fadeTime => monster.isDead ? monster.finishTimes.deadFade : monster.finishTimes.aliveFade;

    protected override void onBegin()
    {
        base.onBegin();
        monster.setDepthBias(depth);
        monster.spells.toNilAll();
        monster.statusEffects.clear();
        endAction.setTime(finishTime).reset();
        fadeAction.setTime(finishTime - fadeTime).reset();
        monster.ai.onFinishEnter();
        PlayBhv.StageBhv.MonsterCtrl.addEnding(monster);
    }

    protected override void onFixedUpdate(float dt)
    {
        base.onFixedUpdate(dt);
        monster.ai.updateFinish(dt, getElapsed());
        // Those of the stages have no time to fade, and are seen falling all the same.
        if (fadeTime > 0 || monster.isDead && monster.isNormalType) fadeAction.update(getElapsed());
        endAction.update(getElapsed());
    }

    protected override void onEnd()
    {
        base.onEnd();
        PlayBhv.StageBhv.MonsterCtrl.removeEnding(monster);
        monster.setDepthBias(0);
        if (monster.Bhv is { } view) view.Transparent = 1;
        monster.ai.onFinishExit();
    }

    void leave() => PlayBhv.StageBhv.showDeparture(monster);

    void returnToPool()
    {
        if (monster.IsRecyclable) monster.toEmpty();
        else monster.toWait();
    }
}
