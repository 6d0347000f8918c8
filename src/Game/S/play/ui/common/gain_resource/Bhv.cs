using Assets.Lib.sound;
using Assets.Lib.text;

namespace Assets.S.play.ui.common.gain_resource;

public enum GainResourceType { none, gold, gem, soul, population, something }

/// <summary>Says beside a counter how much has just come in. What comes in quick succession is summed up.</summary>
public sealed class Bhv : Component, IFrame, ILateFrame
{
    const float mergeTime = 0.12f;

    BigIntShortValue? text;
    BigInt shownAmount;
    float mergeTimer;
    bool amountDirty;

    public override Phase Phase => Phase.Widget;

    public GainResourceType ResourceType { get; init; }

    /// <summary>Its text has a place "v".</summary>
    public required FormatLabel Value { get; init; }

    public string ShowAnimationName { get; init; } = "show";

    Animator ani => field ??= get<Animator>()!;

    /// <summary>"+{v}" that rises from a counter, with its right end at a place. Hidden until something is gained.</summary>
    public static Bhv rising(GainResourceType type, float x, float y)
    {
        var value = Style.title("+{v}", x, y, 15, color(type), TextAlign.Right);
        value.Outline = new(Ink.Edge);
        value.Depth = 30;
        value.Active = false;
        value.add(new Animator(CounterMotion.rise));
        return value.add(new Bhv { ResourceType = type, Value = value.format() });
    }

    /// <summary>Does nothing while the counter isn't shown.</summary>
    public void play(BigInt amount)
    {
        if (Node.Parent is not { ActiveInHierarchy: true }) return;
        if (Node.ActiveInHierarchy && mergeTimer > 0)
        {
            shownAmount += amount;
            amountDirty = true;
            return;
        }
        amountDirty = false;
        write(amount);
        play();
    }

    /// <summary>Draws attention to the amount that is shown already.</summary>
    public void play()
    {
        if (Node.Parent is not { ActiveInHierarchy: true }) return;
        Node.Active = true;
        ani.play(ShowAnimationName);
        mergeTimer = mergeTime;
        if (soundId != 0) SoundManager.Inst.playFx(soundId);
    }

    int soundId => ResourceType switch
    {
        GainResourceType.gold => SoundId.Coins,
        GainResourceType.gem => SoundId.Gems,
        GainResourceType.soul => SoundId.Souls,
        _ => 0,
    };

    void IFrame.frame(float dt)
    {
        mergeTimer = Math.Max(0, mergeTimer - dt);
        if (ani.StateName == ShowAnimationName && ani.NormalizedTime >= 1) Node.Active = false;
    }

    void ILateFrame.lateFrame(float dt)
    {
        if (!amountDirty) return;
        amountDirty = false;
        write(shownAmount);
    }

    void write(BigInt amount)
    {
        shownAmount = amount;
        (text ??= Value.amount("v", "N0")).set(amount);
        Value.updateUI();
    }

    static Color color(GainResourceType type) => Color.hex(type switch
    {
        GainResourceType.gem => "8FF0D8",
        GainResourceType.soul => "D3C2F8",
        _ => "FFD979",
    });
}
