namespace Assets.S.play.stage.modes.dungeon.gold;

public enum RouletteStep
{
    none,
    /// <summary>The wheel spins until the player touches it, or for three seconds.</summary>
    rolling,
    /// <summary>The prize is shown.</summary>
    rewarded,
    exit,
    /// <summary>There is no gold to multiply.</summary>
    skip,
}

/// <summary>The wheel multiplies the gold of the run, which then is over.</summary>
public sealed class GoldDungeonRouletteState : ModeState<GoldDungeonMode>
{
    public const int Id = 1000001;

    const float stepSeconds = 3, exitSeconds = 0.5f;

    /// <summary>Behind an open window the wheel goes on turning, so that its prize is seen.</summary>
    const float coveredSeconds = 30;
    const float dimmed = 0.7f;

    float stepTime;

    public RouletteStep step { get; private set; }

    internal void stopWheel()
    {
        if (step == RouletteStep.rolling) setStep(RouletteStep.rewarded);
    }

    protected override void onBegin()
    {
        base.onBegin();
        if (!BigInt.isPositive(mode.earnedGold))
        {
            setStep(RouletteStep.skip);
            return;
        }
        stage.Screen.fadeOut(0, dimmed);
        mode.lockGold(true);
        setStep(RouletteStep.rolling);
    }

    protected override void onFixedUpdate(float dt)
    {
        base.onFixedUpdate(dt);
        // Real seconds: at double speed nobody could press or read in time.
        if (dt > 0) stepTime += GameTime.FixedStep;
        switch (step)
        {
            case RouletteStep.rolling when stepTime >= (mode.isCovered ? coveredSeconds : stepSeconds):
                setStep(RouletteStep.rewarded);
                break;
            case RouletteStep.rewarded when stepTime >= stepSeconds:
                setStep(RouletteStep.exit);
                break;
            case RouletteStep.exit or RouletteStep.skip when stepTime >= exitSeconds:
                setStep(RouletteStep.none);
                mode.returnToProgressMode();
                liveMachine.stop();
                break;
        }
    }

    void setStep(RouletteStep next)
    {
        if (next == step) return;
        step = next;
        stepTime = 0;
        switch (next)
        {
            case RouletteStep.rewarded:
                mode.grantRoulette();
                break;
            case RouletteStep.exit:
                stage.Screen.fadeOut(dimmed, 1);
                break;
            case RouletteStep.skip:
                stage.Screen.fadeOut(0, 1);
                break;
        }
    }
}
