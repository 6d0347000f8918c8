using Assets.game.user;
using Assets.Lib.sound;
using Assets.S.play.stage.actor;

namespace Assets.S.play.stage.modes.town_defense;

/// <summary>The town is built, and its defenders walk to their posts.</summary>
public sealed class TownDefenseReadyState : ReadyState<TownDefenseMode>
{
    const int townGuard = 10001;

    /// <summary>How far to the left of their posts the guards come in.</summary>
    const float guardWay = 300;

    // x in the camera's coordinates, and the lane.
    static readonly Vector2[] posts = [new(280, 30), new(255, -20), new(230, -70)];

    protected override float seconds => 2;

    protected override void build()
    {
        stage.loadBg(mode.stageDef!.boundRow.name);
        stage.Screen.fadeIn(0, 1);
        stage.DirCamera.reset(0);
        letHeroWalkIn();
        setupCompanions(CompanionPlace.summonPlaced);
        for (var i = 0; i < posts.Length; i++) placeGuard(posts[i], i + 1);
        mode.clearDecorations();
        mode.addDecoration("deco/town", 182, 39);
        setLongField(mode);
        mode.mainPart.toWait();
        mode.mainPart.prepareWave();
        SoundManager.Inst.bgm.playMusic("bgm-defense", 0.5f, destroyOld: false);
        SoundManager.Inst.playFx(SoundId.DefenseBegins);
        TownDefenseMode.townDefense.countRun();
    }

    static void placeGuard(Vector2 post, int face)
    {
        var guard = stage.MercenPool.takeEmpty(createIfNone: true)!;
        if (!guard.setup(townGuard, face)) return;
        guard.setLocalX(post.X - guardWay);
        guard.lane = post.Y;
        guard.toRun();
        if (guard.moves.mainMoverAs<LinearMover>() is not { } mover) return;
        mover.moveToX(stage.DirCamera.toStage(post.X));
        mover.startMoving();
    }
}

public sealed class TownDefenseBattleState : BattleState<TownDefenseMode>
{
    protected override int findNextPhase() => mode.mainPart.isFinished ? ModeStateId.Victory : 0;

    protected override void onBegin()
    {
        base.onBegin();
        mode.mainPart.toRun();
        applyAutoCamera(mode.autoCamera);
    }

    protected override void onUpdate()
    {
        base.onUpdate();
        applyAutoCamera(mode.autoCamera);
    }
}

/// <summary>The victory is recorded and paid; then comes the next defence, or the road again.</summary>
public sealed class TownDefenseVictoryState : ModeState<TownDefenseMode>
{
    public TownDefenseVictoryState() => beginBuild()
        .addTrigger(2.5f, () => stage.Screen.fadeOut(0, 1))
        .addTrigger(3, goOn)
        .endBuild();

    protected override void onBegin()
    {
        base.onBegin();
        PlayBhv.Current.setActiveMinimap(false);
        if (TownDefenseMode.townDefense.tryWin(mode.defenseLevel)) reward();
        stage.DirCamera.setDragEnabled(false);
        stage.AutoDirCam.chaseHero(-heroObj.localX, StageBhv.Width);
    }

    void reward()
    {
        var gold = mode.victoryGold;
        var user = UserDataHolder.user;
        user.wallet.addGold(gold);
        mode.screen?.won(new(gold, influence: 1));
        user.requestSave(SaveReason.TownDefended);
    }

    void goOn()
    {
        if (mode.autoContinue)
        {
            mode.prepareDefense();
            change(ModeStateId.Ready);
            return;
        }
        mode.returnToProgressMode();
        liveMachine.stop();
    }
}

public sealed class TownDefenseDefeatState : DefeatState<TownDefenseMode>
{
    protected override void onBegin()
    {
        base.onBegin();
        UserDataHolder.user.requestSave(SaveReason.TownLost);
    }
}
