/*
 * Drives a floor of the gold dungeon from the loading of its place to the spin of the wheel. The
 * ready state builds the stage and puts both monster parts to wait; the battle state runs them
 * side by side and polls them for the end of the fight. A cleared floor goes on to the next-floor
 * state, while defeat and leaving are separate timed states that both end in the roulette. The
 * states hand nothing to each other directly: they share the mode, its two parts and the
 * battlefield bounds, which the battle sets and the next-floor state releases.
 */
using Assets.Lib.sound;

namespace Assets.S.play.stage.modes.dungeon.gold;

public sealed class GoldDungeonReadyState : DungeonReadyState<GoldDungeonMode>
{
    protected override void build()
    {
        // The place must be chosen before this state begins, as stageDef is used here without a
        // null check.
        var place = mode.stageDef!;
        stage.loadBg(place.boundRow.name);
        stage.Screen.fadeIn(0, 1);
        preload(place.firstList);
        stage.BgCtrl?.DefaultPos = Rand.next(GoldDungeonNextFloorState.BackgroundRange);
        setupStage(0, 100, -20);
        setupCompanions(CompanionPlace.summonPlaced);
        mode.part.toWait();
        mode.timedPart.toWait();
        mode.timedPart.spawnTable.preloadChosen();
        SoundManager.Inst.bgm.playMusic("bgm-farming", 0.5f, destroyOld: false);
    }
}

public sealed class GoldDungeonBattleState : DungeonBattleState<GoldDungeonMode>
{
    protected override void onBegin()
    {
        base.onBegin();
        mode.setBattlefieldAroundCamera(0, StageBhv.Width);
        mode.part.toWait();
        mode.part.toRun();
        mode.timedPart.toWait();
        // The spawn position is set between wait and run, so that it is in place before the timed
        // part starts.
        mode.timedPart.setSpawnPos(StageBhv.Width);
        mode.timedPart.toRun();
    }

    /// <summary>
    /// 0 keeps the fight going. With the main part finished and two timed monsters left, the sum is
    /// 2 and the state stays; once both are dead it returns 23.
    /// </summary>
    protected override int findNextPhase()
    {
        var (part, timedPart) = (mode.part, mode.timedPart);
        if (!part.isFinished) return 0;
        // Nobody new comes; those who are here are still fought.
        if (timedPart.isRunning) timedPart.toFinish();
        return part.aliveCount + timedPart.aliveCount == 0 ? GoldDungeonNextFloorState.Id : 0;
    }
}

public sealed class GoldDungeonNextFloorState : DungeonNextState<GoldDungeonMode>
{
    public const int Id = 23;

    protected override float seconds => 3;

    protected override void onBegin()
    {
        mode.releaseBattlefield();
        base.onBegin();
    }

    protected override void placeHero() => heroObj.setLocalX(100);

    /// <summary>The sign must not show the new floor as cleared.</summary>
    protected override void onFloorOpened() => mode.part.toWait();
}

/// <summary>The hero lies there in slow motion; then the wheel is spun.</summary>
public sealed class GoldDungeonDefeatState : ModeState<GoldDungeonMode>
{
    public GoldDungeonDefeatState() => beginBuild()
        .addTrigger(1.2f, () => stage.cheer(monsters: true))
        .addTrigger(3, () => change(GoldDungeonRouletteState.Id))
        .endBuild();

    protected override void onBegin()
    {
        base.onBegin();
        PlayBhv.Current.timeScaleJob(0.25f, 2);
        SoundManager.Inst.bgm.stopMusic(0.3f, destroyOld: false);
    }
}

/// <summary>The hero backs out of the mine, and nothing can hurt him any more.</summary>
public sealed class GoldDungeonLeaveState : ModeState<GoldDungeonMode>
{
    public const int Id = 3;

    /// <summary>
    /// Filled in through the ref when invulnerability is granted, and needed again to release that
    /// same grant.
    /// </summary>
    int invincibleKey;

    public GoldDungeonLeaveState() => beginBuild()
        .addTrigger(0.4f, () => stage.cheer(monsters: true))
        .addTrigger(1.5f, takeHeroAway)
        .addTrigger(3, () => change(GoldDungeonRouletteState.Id))
        .endBuild();

    protected override void onBegin()
    {
        base.onBegin();
        SoundManager.Inst.bgm.stopMusic(0.3f, destroyOld: false);
        stage.AutoDirCam.idle();
        heroObj.behaviour.toIdle();
        heroObj.behaviour.walkBack();
        heroObj.invulnerableFlags.addOrSet(ref invincibleKey, true);
    }

    protected override void onEnd()
    {
        base.onEnd();
        // Called again in case the state ends before the trigger at 1.5 seconds, or the hero would
        // keep his invulnerability. In a full run takeHeroAway therefore happens twice.
        takeHeroAway();
    }

    void takeHeroAway()
    {
        heroObj.invulnerableFlags.release(ref invincibleKey);
        heroObj.toWait();
    }
}
