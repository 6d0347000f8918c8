using Assets.Lib.sound;

namespace Assets.S.play.stage.modes.dungeon;

/// <summary>A dungeon whose floors are longer than the view: monsters walk in from afar, and the camera follows the fight.</summary>
public abstract class LongDungeonMode(int id, Director director) : DungeonMode(id, director)
{
    /// <summary>The phase between two floors.</summary>
    internal abstract int nextFloorState { get; }

    internal abstract bool isFloorCleared { get; }

    /// <summary>Puts the parts that bring monsters to rest, ready for the present floor.</summary>
    internal abstract void prepareParts();

    internal abstract void runParts();

    internal virtual void preloadMonsters() { }

    /// <summary>Shows or hides what only matters while monsters come.</summary>
    internal virtual void showFloorPanels(bool on)
    {
        if (PlayBhv.UIBhv is not { } ui) return;
        if (on) ui.Top.AutoCamera.onButtonClicked(toggleAutoCamera).show();
        else ui.Top.AutoCamera.hide();
    }

    protected override bool isFarewell => base.isFarewell || stateMch!.isCurrent(nextFloorState);

    public override void refreshUI()
    {
        base.refreshUI();
        PlayBhv.UIBhv?.Top.AutoCamera.activate(dungeonObj.levelComponent.autoCamera);
    }

    protected override void onEndRun()
    {
        base.onEndRun();
        PlayBhv.UIBhv?.Top.AutoCamera.onButtonClicked(null);
    }
}

public abstract class LongDungeonReadyState<TMode> : DungeonReadyState<TMode> where TMode : LongDungeonMode
{
    protected override float seconds => 2;

    protected override void build()
    {
        stage.loadBg(mode.stageDef!.row!.name);
        stage.Screen.fadeIn(0, 1);
        stage.DirCamera.reset(0);
        letHeroWalkIn();
        setupDungeonCompanions();
        setLongField(mode);
        mode.prepareParts();
        mode.preloadMonsters();
        mode.showFloorPanels(true);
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
        applyAutoCamera(mode.dungeonObj.levelComponent.autoCamera);
    }

    protected override void onUpdate()
    {
        base.onUpdate();
        applyAutoCamera(mode.dungeonObj.levelComponent.autoCamera);
    }

    protected override void onEnd()
    {
        base.onEnd();
        mode.showFloorPanels(false);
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
        mode.prepareParts();
        mode.showFloorPanels(true);
    }
}
