using Assets.game.user;
using Assets.Lib.jobs;

namespace Assets.S.play.manager;

/// <summary>Waits for a moment that no window tells of, and explains it.</summary>
public abstract class HelpTriggerJob<TSelf>(int helpId) : Job where TSelf : HelpTriggerJob<TSelf>, new()
{
    protected abstract bool helpCondition { get; }

    protected override void onUpdate(float dt)
    {
        base.onUpdate(dt);
        if (HelpTriggerCtrl.tip(helpId) is not { isExhausted: false }) SingleJob<TSelf>.finish(forget: true);
        else if (helpCondition) PlayBhv.Inst?.HelpTriggerCtrl.triggerOnStage(helpId);
    }
}

/// <summary>After the first steps the player hears what the game is about.</summary>
public sealed class FirstTutorialHelpJob() : HelpTriggerJob<FirstTutorialHelpJob>(10000)
{
    readonly Tutorial? tutorial = UserDataHolder.current?.tutorial.tutorialById(MainTutorial.Id);

    protected override bool helpCondition => tutorial is { isEnded: true };

    protected override void onStart()
    {
        base.onStart();
        if (tutorial == null) SingleJob<FirstTutorialHelpJob>.finish(forget: true);
    }
}
