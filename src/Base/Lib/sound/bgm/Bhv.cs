namespace Assets.Lib.sound.bgm;

public enum FadeState { NONE, IN, IN_END, OUT, OUT_END }

/// <summary>Music: it loops, fades in and out, and goes on where it was stopped.</summary>
public sealed class Bhv : SoundBhv
{
    FadeState state;
    float duration, elapsed;
    bool destroyAtEnd;

    public bool isFadeIn => state == FadeState.IN;

    public bool isFadeInEnd => state == FadeState.IN_END;

    public bool isFadeOut => state == FadeState.OUT;

    public bool isFadeOutEnd => state == FadeState.OUT_END;

    /// <summary>Begins to rise from silence. It doesn't start the music.</summary>
    public Bhv fadeIn(float seconds)
    {
        duration = seconds;
        enterState(FadeState.IN);
        return this;
    }

    /// <summary>Falls to silence and stops; at once when nothing plays.</summary>
    public Bhv fadeOut(float seconds, bool destroy)
    {
        (duration, destroyAtEnd) = (seconds, destroy);
        enterState(AudioSrc.IsPlaying ? FadeState.OUT : FadeState.OUT_END);
        return this;
    }

    public override void frame(float dt)
    {
        base.frame(dt);
        updateFade(dt);
    }

    protected override void onSourceReady() => AudioSrc.Loop = AudioSrc.GoesOn = true;

    void updateFade(float dt)
    {
        if (state == FadeState.NONE) return;
        elapsed += dt;
        if (state is FadeState.IN or FadeState.OUT && elapsed >= duration)
        {
            enterState(state + 1);
            return;
        }
        setFadeFactor(state switch
        {
            FadeState.IN => elapsed / duration,
            FadeState.OUT => 1 - elapsed / duration,
            _ => 1,
        });
    }

    void enterState(FadeState next)
    {
        (state, elapsed) = (next, 0);
        switch (next)
        {
            // At once: the music starts before the next frame, and would be heard at full volume until then.
            case FadeState.IN: setFadeFactor(0); break;
            case FadeState.IN_END: setFadeFactor(1); break;
            case FadeState.OUT_END when destroyAtEnd: Node.destroy(); break;
            case FadeState.OUT_END: stop(); break;
        }
    }
}
