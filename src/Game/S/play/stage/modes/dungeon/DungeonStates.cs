using Assets.Framework.res;
using Assets.game.tables;

namespace Assets.S.play.stage.modes.dungeon;

public abstract class DungeonReadyState<TMode> : ReadyState<TMode> where TMode : DungeonMode
{
    /// <summary>Brings the companions who were chosen for the dungeon, and those whom a spell has called.</summary>
    protected void setupDungeonCompanions()
    {
        var ids = mode.entry.companionIds ?? [];
        for (var i = 0; i < ids.Count; i++)
            if (stage.CompanionCtrl.add(ids[i], CompanionPlace.dungeonPlaced) is { } companion) companion.formation.slot = i;
        setupCompanions(CompanionPlace.all);
    }

    protected static void preload(IReadOnlyList<GroupEntry>? monsters)
    {
        foreach (var entry in monsters ?? []) NamedResCache<MonsterSprDefine>.get(entry.monster!.modelName!);
    }
}

public abstract class DungeonBattleState<TMode> : BattleState<TMode> where TMode : DungeonMode;

/// <summary>The hero walks on into the dark, and out of it onto the next floor.</summary>
public abstract class DungeonNextState<TMode> : ModeState<TMode> where TMode : DungeonMode
{
    /// <summary>The background of each floor begins anywhere.</summary>
    internal const int BackgroundRange = 20000;

    protected DungeonNextState() => beginBuild()
        .addTrigger(1, leaveFloor)
        .addTrigger(2, openFloor)
        .endBuild();

    protected abstract float seconds { get; }

    /// <summary>Where the hero begins.</summary>
    protected abstract void placeHero();

    protected virtual void onFloorOpened() { }

    protected override void onBegin()
    {
        base.onBegin();
        mode.isFloorWon = true;
        heroObj.behaviour.walkForward();
    }

    protected override void onFixedUpdate(float dt)
    {
        base.onFixedUpdate(dt);
        if (getElapsed() >= seconds) change(ModeStateId.Battle);
    }

    protected override void onEnd()
    {
        base.onEnd();
        heroObj.behaviour.toIdle();
    }

    void leaveFloor()
    {
        stage.Screen.Curtain?.prepareFlat(mode.stageDef!.boundRow.name);
        stage.Screen.fadeOut(0, 1);
    }

    void openFloor()
    {
        mode.clearFloor(mode.currentFloor);
        StageReset.finishCoins();
        StageReset.finishTexts();
        StageReset.finishEffects();
        stage.PjtMonSpellPools.sendAllToWait();
        stage.BgCtrl?.DefaultPos = Rand.next(BackgroundRange);
        placeHero();
        stage.CompanionCtrl.waitAll(CompanionPlace.all);
        stage.CompanionCtrl.enterAll(CompanionPlace.all);
        stage.CompanionCtrl.arrange();
        stage.CompanionCtrl.placeAtHero(snap: true);
        onFloorOpened();
        stage.AutoDirCam.follow();
        stage.Screen.fadeIn(0, 1);
    }
}
