using Assets.Lib.text;

namespace Assets.S.play.ui.common.basic.label_value;

/// <summary>Shows a whole number of the player's data on the label of its object and follows it.</summary>
public abstract class Long : Component, IEnable, IFrame
{
    LongValue? text;

    public override Phase Phase => Phase.Widget;

    public string ValueFormat { get; init; } = "N0";

    protected abstract long longValue { get; }

    public void updateValue() => (text ??= ((Label)Node).number(ValueFormat)).set(longValue);

    void IEnable.enable() => updateValue();

    void IFrame.frame(float dt) => updateValue();
}
