using Assets.Lib.sound;

namespace Assets.S.play.stage.modes.dungeon;

/// <summary>A dungeon whose floors are longer than the view: monsters walk in from afar, and the camera follows the fight.</summary>
public abstract class LongDungeonMode(int id, Director director) : DungeonMode(id, director), ILongField
{
    public bool isFieldOpen { get; private set; }

    public bool autoCamera => dungeonObj.levelComponent.autoCamera;

    /// <summary>The phase between two floors.</summary>
    internal abstract int nextFloorState { get; }

    internal abstract bool isFloorCleared { get; }

    /// <summary>Monsters will come to the present floor.</summary>
    internal void openFloor()
    {
        prepareParts();
        isFieldOpen = true;
    }

    internal void closeFloor() => isFieldOpen = false;

    internal abstract void runParts();

    internal virtual void preloadMonsters() { }

    protected override bool isFarewell => base.isFarewell || stateMch.isCurrent(nextFloorState);

    /// <summary>Puts the parts that bring monsters to rest, ready for the present floor.</summary>
    protected abstract void prepareParts();

    protected override void onRunReset() => closeFloor();
}

public abstract class LongDungeonReadyState<TMode> : DungeonReadyState<TMode> where TMode : LongDungeonMode
{
    protected override float seconds => 2;

    protected override void build()
    {
        stage.loadBg(mode.stageDef!.boundRow.name);
        stage.Screen.fadeIn(0, 1);
        stage.DirCamera.reset(0);
        letHeroWalkIn();
        setupDungeonCompanions();
        setLongField(mode);
        mode.openFloor();
        mode.preloadMonsters();
        SoundManager.Inst.bgm.playMusic("bgm-farming", 0.5f, destroyOld: false);
    }
}

public abstract class LongDungeonBattleState<TMode> : DungeonBattleState<TMode> where TMode : LongDungeonMode
{
    protected override int findNextPhase() => mode.isFloorCleared ? mode.nextFloorState : 0;

    protected override void onBegin()
    {
        base.onBegin();
        mode.runParts();
        applyAutoCamera(mode.autoCamera);
    }

    protected override void onUpdate()
    {
        base.onUpdate();
        applyAutoCamera(mode.autoCamera);
    }

    protected override void onEnd()
    {
        base.onEnd();
        mode.closeFloor();
    }
}

public abstract class LongDungeonNextState<TMode> : DungeonNextState<TMode> where TMode : LongDungeonMode
{
    protected override float seconds => 4;

    protected override void placeHero()
    {
        heroObj.setLocalX(-500);
        heroObj.behaviour.moveTo(100);
    }

    protected override void onFloorOpened()
    {
        stage.DirCamera.setPosition(0);
        mode.openFloor();
    }
}
