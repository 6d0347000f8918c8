namespace Assets.S.play.stage.modes;

/// <summary>The curtain closes over a fight that the player has left. Nothing can hurt the hero any more.</summary>
public sealed class ClosingState : ModeState<StageMode>
{
    /// <summary>As long as the curtain takes.</summary>
    const float seconds = 0.5f;

    int invulnerableKey;

    protected override void onBegin()
    {
        base.onBegin();
        stage.Screen.fadeOut(0, 1);
        heroObj.invulnerableFlags.addOrSet(ref invulnerableKey, true);
    }

    protected override void onFixedUpdate(float dt)
    {
        base.onFixedUpdate(dt);
        if (getElapsed() >= seconds) liveMachine.stop();
    }

    protected override void onEnd()
    {
        base.onEnd();
        heroObj.invulnerableFlags.release(ref invulnerableKey);
    }
}
