using Assets.Lib.text;

namespace Assets.S.play.ui.common.basic.label_value;

/// <summary>Shows a big number of the player's data on the label of its object and follows it.</summary>
public abstract class AbsNumber : Component, IEnable, IFrame
{
    float timeLeft;

    public override Phase Phase => Phase.Widget;

    /// <summary>Seconds between two looks at the data.</summary>
    public float UpdateItvTime
    {
        get;
        set
        {
            field = value;
            timeLeft = Math.Min(timeLeft, value);
        }
    } = 0.1f;

    protected BigIntShortValue number => field ??= ((Label)Node).amount();

    protected abstract BigInt numberValue { get; }

    public virtual void updateValue() => number.set(numberValue);

    void IEnable.enable() => updateValue();

    void IFrame.frame(float dt)
    {
        timeLeft -= dt;
        if (timeLeft > 0) return;
        updateValue();
        timeLeft = UpdateItvTime;
    }
}
