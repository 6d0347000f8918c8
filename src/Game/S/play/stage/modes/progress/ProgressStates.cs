/*
 * Plays the main road stage by stage: ready, battle, victory, and the walk to the next stage.
 * Victory records the clear and pays for it, but the mode's progressIndex moves on only when the
 * walk ends. Until then the walking state compares the current stage with the one after it to
 * choose between the next battle and a new place. A defeat leaves the index alone and goes back to
 * ready.
 */
using Assets.game.user;
using Assets.S.play.stage.actor;
using Assets.S.play.stage.screen;

namespace Assets.S.play.stage.modes.progress;

public sealed class ProgressReadyState() : RoadReadyState<ProgressMode, ProgressWavePart>("bgm-normal")
{
    protected override void build()
    {
        base.build();
        // Needs the background in place after base.build(), as BgCtrl is not checked for null.
        // Stage 6 gives hour 0, stage 15 gives 1.
        stage.BgCtrl!.Light.Hour = ProgressMode.hourOf(mode.progressIndex);
    }
}

public sealed class ProgressBattleState : BattleState<ProgressMode>
{
    /// <summary>A help.</summary>
    const int newPeople = 20001;

    protected override int findNextPhase() => mode.mainPart.isFinished ? ModeStateId.Victory : 0;

    protected override void onBegin()
    {
        base.onBegin();
        mode.setBattlefieldAroundCamera(0, StageBhv.Width);
        mode.mainPart.toRun();
        if (mode.isPopulationStage) PlayBhv.Current.HelpTriggerCtrl.triggerOnStage(newPeople);
    }

    protected override void onEnd()
    {
        base.onEnd();
        mode.releaseBattlefield();
    }
}

/// <summary>The clear is recorded and paid.</summary>
public sealed class ProgressVictoryState : ModeState<ProgressMode>
{
    const float seconds = 0.1f;

    /// <summary>A notice and a help.</summary>
    const int townIsFull = 80002, fullTown = 20005;

    protected override void onBegin()
    {
        base.onBegin();
        // When the record refuses the clear, nothing is paid, shown or saved, yet the state still
        // moves on after its 0.1 seconds.
        if (!ProgressMode.record.clearStage(mode.progressIndex)) return;
        var user = UserDataHolder.user;
        var gold = mode.goldReward;
        // wasFull is read before people are added, so that the notice and the help come just when
        // this clear fills the town, not on each clear of a full one.
        var (town, wasFull) = (user.town, user.town.isPopulationFull);
        user.wallet.addGold(gold);
        var people = town.addPopulation(mode.populationReward);
        mode.screen?.won(new(gold, people));
        user.requestSave(SaveReason.StageCleared);
        if (wasFull || !town.isPopulationFull) return;
        mode.screen?.notice(townIsFull);
        PlayBhv.Current.HelpTriggerCtrl.triggerOnStage(fullTown);
    }

    protected override void onFixedUpdate(float dt)
    {
        base.onFixedUpdate(dt);
        if (getElapsed() >= seconds) change(ModeStateId.Next);
    }
}

/// <summary>Afterwards the same stage begins again.</summary>
public sealed class ProgressDefeatState : DefeatState<ProgressMode>
{
    protected override void onBegin()
    {
        base.onBegin();
        UserDataHolder.user.requestSave(SaveReason.HeroDefeated);
    }

    protected override void goOn()
    {
        // A finished mode stops its machine here; going to ready would begin the stage once more.
        if (mode.isFinished) liveMachine.stop();
        else change(ModeStateId.Ready);
    }
}

/// <summary>The hero walks on: straight into the next fight, or out into the dark when another place follows.</summary>
public sealed class ProgressNextStageState : ModeState<ProgressMode>
{
    const float walk = 1.5f, walkOut = 2.5f;

    // Kind, x before the hero, and lane.
    static readonly (int Id, float X, float Lane)[] townsfolk =
        [(10101, 800, 20), (10102, 850, -50), (10102, 900, 50), (10101, 950, -30), (10101, 1000, 30)];

    /// <summary>
    /// Leaving a place takes longer: the fade starts at 1.5 seconds and the state changes at 2.5,
    /// so the screen has a second to go dark.
    /// </summary>
    public ProgressNextStageState() => beginBuild()
        .addTrigger(walk, () => { if (mode.isPlaceEnding) leavePlace(); })
        .endBuild();

    protected override void onBegin()
    {
        base.onBegin();
        heroObj.behaviour.walkForward();
        // progressIndex still names the cleared stage, hence the + 1. From stage 6 to 7 the light
        // just moves on; from 5 to 6 the segment changes from 0 to 1 and the place ends.
        if (!mode.isPlaceEnding) stage.BgCtrl?.Light.Hour = ProgressMode.hourOf(mode.progressIndex + 1);
        else if (mode.isKnownRoad) Curtain.expectFlat(mode.nextPlaceName);
        // At most five people are shown, however many move in. A reward of 3 brings the first
        // three, and the reward of 0 on other stages brings nobody.
        for (var i = 0; i < townsfolk.Length && i < mode.populationReward; i++) letCome(townsfolk[i]);
    }

    protected override void onFixedUpdate(float dt)
    {
        base.onFixedUpdate(dt);
        if (mode.isPlaceEnding)
        {
            if (getElapsed() >= walkOut) change(ModeStateId.Ready);
        }
        else if (getElapsed() >= walk) change(ModeStateId.Battle);
    }

    protected override void onEnd()
    {
        base.onEnd();
        // finishStage takes the next index from the recorded clear, so it has to come after the
        // victory state. It also puts the wave part back to wait before another battle runs it.
        mode.finishStage();
        heroObj.behaviour.toIdle();
    }

    /// <summary>The curtain closes before what is new. To a place that he knows the hero runs past its painted sign.</summary>
    void leavePlace()
    {
        if (mode.isKnownRoad) stage.Screen.Curtain?.prepareFlat(mode.nextPlaceName);
        stage.Screen.fadeOut(0, 1);
    }

    /// <summary>Who moves into the town passes the hero on the road.</summary>
    static void letCome((int Id, float X, float Lane) person)
    {
        var walker = stage.MercenPool.takeEmpty(createIfNone: true)!;
        // If the setup fails, this person is left out and the others still come.
        if (!walker.setup(person.Id)) return;
        walker.setPosition(heroObj.x + person.X, 0, person.Lane);
        walker.toRun();
        walker.moves.mainMoverAs<LinearMover>()!.moveLeft();
    }
}
