using Assets.Lib.sound;

namespace Assets.S.play.stage.screen;

public enum ScreenState
{
    none,
    fade_in,
    fade_out,
    /// <summary>The stage is shown.</summary>
    turn_on,
    /// <summary>The stage is hidden.</summary>
    turn_off,
    hero_damaged,
    flash,
    flash_fade_out,
}

/// <summary>A sheet over the whole stage: it fades to black and back, and flashes.</summary>
public sealed class Bhv : Component, IAwake, IFrame
{
    /// <summary>Real seconds. Flashes of one body that follow each other faster than this hurt sensitive eyes.</summary>
    public const double FlashPause = 0.4;

    /// <summary>The same for the whole picture. One wave through a crowd flashes once.</summary>
    const double wholePause = 1.5;

    float timer;
    double flashedAt = double.NegativeInfinity;
    Color flashColor = Color.White;
    float flashTime = 0.15f;
    float onAlpha;
    bool hasClosed;
    bool isSwitchedOff;
    float offAlpha = 1;

    /// <summary>Hangs before the sheet, or none.</summary>
    public Curtain? Curtain { get; init; }

    /// <summary>Seconds.</summary>
    public float FadeTime { get; init; } = 0.5f;

    public Color HeroDamagedColor { get; init; } = new(1, 0, 0);

    /// <summary>Seconds.</summary>
    public float HeroDamagedTime { get; init; } = 0.1f;

    public ScreenState state { get; private set; }

    public Color Color { get => sheet.Color; set => sheet.Color = value; }

    /// <summary>The opacity.</summary>
    public float Transparent { get => Color.A; set => Color = Color.withAlpha(MathF.Max(0, value)); }

    /// <summary>Real seconds have passed since the last flash, and no fade would be broken off.</summary>
    public bool canFlash => isOpen && World.Current.Time.Total >= flashedAt + wholePause;

    /// <summary>The stage is seen, and stays so.</summary>
    public bool isOpen => state is not (ScreenState.fade_in or ScreenState.fade_out or ScreenState.turn_off);

    /// <summary>The stage is hidden as a whole, or about to be.</summary>
    public bool isClosing => offAlpha == 1 && state is (ScreenState.fade_out or ScreenState.turn_off);

    StageSprite sheet => (StageSprite)Node;

    /// <summary>It covers the widest picture with a margin, for shakes.</summary>
    public void awake()
    {
        Node.LocalScale = new Vector2(StageBhv.Width, StageBhv.Height) * 1.5f;
        Curtain?.close(1);
    }

    // Opacities while the stage is shown and while it is hidden: (0, 1) is full black, (0, 0.7) dims.

    public void fadeIn(float onAlpha, float offAlpha) => cover(ScreenState.fade_in, onAlpha, offAlpha);

    public void fadeOut(float onAlpha, float offAlpha) => cover(ScreenState.fade_out, onAlpha, offAlpha);

    public void turnOn(float onAlpha, float offAlpha) => cover(ScreenState.turn_on, onAlpha, offAlpha);

    public void turnOff(float onAlpha, float offAlpha) => cover(ScreenState.turn_off, onAlpha, offAlpha);

    public void heroDamaged() => enter(ScreenState.hero_damaged);

    public void flash(Color color, float duration) => flash(ScreenState.flash, color, duration);

    public void flashFadeOut(Color color, float duration) => flash(ScreenState.flash_fade_out, color, duration);

    public void frame(float _)
    {
        // The stage opens with all that stands on it.
        if (state == ScreenState.fade_in && timer == 0 && !World.Current.Resources.PicturesAreReady()) return;
        timer += PlayBhv.Current.deltaTime;
        // Before the state may change: the curtain reaches the end of its way.
        moveCurtain();
        switch (state)
        {
            case ScreenState.fade_in:
                Transparent = float.Lerp(offAlpha, onAlpha, timer / FadeTime);
                if (FadeTime <= timer) enter(ScreenState.turn_on);
                break;
            case ScreenState.fade_out:
                Transparent = float.Lerp(onAlpha, offAlpha, timer / FadeTime);
                if (FadeTime <= timer) enter(ScreenState.turn_off);
                break;
            case ScreenState.hero_damaged when timer >= HeroDamagedTime:
            case ScreenState.flash or ScreenState.flash_fade_out when timer >= flashTime:
                enter(ScreenState.none);
                break;
            case ScreenState.flash_fade_out:
                Transparent = (flashTime - timer) / flashTime * flashColor.A;
                break;
        }
    }

    /// <summary>It closes and opens with the fades that hide the whole stage; those that only dim it do without.</summary>
    void moveCurtain()
    {
        if (Curtain == null) return;
        if (offAlpha < 1 || isSwitchedOff) Curtain.hide();
        else if (state == ScreenState.fade_out) Curtain.close(MathF.Min(timer / FadeTime, 1));
        else if (state == ScreenState.turn_off) Curtain.close(1);
        else if (state == ScreenState.fade_in) Curtain.open(MathF.Min(timer / FadeTime, 1));
        else Curtain.hide();
    }

    void cover(ScreenState next, float onAlpha, float offAlpha)
    {
        (this.onAlpha, this.offAlpha) = (onAlpha, offAlpha);
        // Where the light went out at once, it also goes up without the curtain.
        isSwitchedOff = next == ScreenState.turn_off || next == ScreenState.fade_in && isSwitchedOff && state == ScreenState.turn_off;
        if (offAlpha == 1 && Curtain is { hasFlat: false }) soundCurtain(next);
        enter(next);
    }

    /// <summary>It is heard opening only when it was heard closing.</summary>
    void soundCurtain(ScreenState next)
    {
        if (next == ScreenState.fade_out) SoundManager.Inst.playFx(SoundId.CurtainCloses);
        else if (next == ScreenState.fade_in && hasClosed) SoundManager.Inst.playFx(SoundId.CurtainOpens);
        hasClosed = next == ScreenState.fade_out;
    }

    void flash(ScreenState next, Color color, float duration)
    {
        (flashColor, flashTime, flashedAt) = (color, duration, World.Current.Time.Total);
        enter(next);
    }

    void enter(ScreenState next)
    {
        timer = 0;
        state = next;
        Color = next switch
        {
            ScreenState.fade_in or ScreenState.turn_off => Color.Black.withAlpha(offAlpha),
            ScreenState.fade_out or ScreenState.turn_on => Color.Black.withAlpha(onAlpha),
            ScreenState.hero_damaged => HeroDamagedColor,
            ScreenState.flash or ScreenState.flash_fade_out => flashColor,
            _ => Color,
        };
        Node.Active = next != ScreenState.none;
        moveCurtain();
    }
}
