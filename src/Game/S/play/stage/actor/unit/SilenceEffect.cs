using Assets.S.play.stage.fx;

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
    /// <summary>Over the unit's foot, in parts of its height.</summary>
    const float Height = 1.1f;

    int token;
    SpriteEffect? sign;

    public SilenceEffect() => name = "silence";

    protected override void onStart()
    {
        base.onStart();
        var unit = owner!;
        if (unit is ISpellCaster caster) token = caster.silence();
        sign = PlayBhv.StageBhv.SprFx.play("status_effect/silence").setFinishOnAniEnd(false)
            .follow(unit).setOffset(0, unit.liveBhv.Size.Y * Height, -1).sortWith(unit);
        sign.show();
    }

    protected override void onEnd()
    {
        base.onEnd();
        EffectEntity.release(ref sign, owner)?.wither();
        if (owner is ISpellCaster caster) caster.endSilence(token);
        token = 0;
    }
}
