namespace Assets.Lib.textmp;

/// <summary>Copies one animated opacity onto all stage texts below its object, those that were there when it first appeared.</summary>
public sealed class AnimatedAlpha : Component, IEnable, ILateFrame
{
    List<StageText>? texts;

    public override Phase Phase => Phase.Widget;

    public float alpha { get; set; } = 1;

    public void enable()
    {
        if (texts == null) Node.findAll(texts = [], includeInactive: true);
        apply();
    }

    public void lateFrame(float dt) => apply();

    void apply()
    {
        foreach (var text in texts!) text.Alpha = alpha;
    }
}
