namespace Assets.S.play.stage.actor.unit;

/// <summary>A unit whose spells can be taken away: the hero and monsters.</summary>
public interface ISpellCaster
{
    /// <summary>Breaks off what is being cast and forbids more until the answered token is given back.</summary>
    int silence();

    void endSilence(int token);
}

/// <summary>The unit casts no spells. Two silences last until both have ended.</summary>
public sealed class SilenceEffect : StatusEffect
{
    int token;

    public SilenceEffect() => name = "silence";

    protected override void onStart()
    {
        base.onStart();
        if (owner is ISpellCaster caster) token = caster.silence();
    }

    protected override void onEnd()
    {
        base.onEnd();
        if (owner is ISpellCaster caster) caster.endSilence(token);
        token = 0;
    }
}
