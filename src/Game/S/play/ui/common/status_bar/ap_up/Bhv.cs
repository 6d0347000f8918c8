using Assets.Lib.text;

namespace Assets.S.play.ui.common.status_bar.ap_up;

/// <summary>Says beside the attack power by how much it has just grown. Amounts are thousandths; those of one frame are summed up.</summary>
public sealed class Bhv : Component, IFrame, ILateFrame
{
    /// <summary>From here on only whole points are shown.</summary>
    static readonly BigInt firstWhole = 100_000;

    BigIntShortValue? whole;
    MilliValue? fine;
    BigInt? pendingSum;

    /// <summary>Where the layout has put it.</summary>
    float? left;

    public override Phase Phase => Phase.Widget;

    /// <summary>Its text has a place "v".</summary>
    public required FormatLabel Value { get; init; }

    Animator ani => field ??= get<Animator>()!;

    /// <summary>How wide it may get to the right. What is longer begins farther left.</summary>
    public required float Room { get; init; }

    /// <summary>"+{v}" that rises from a counter. Hidden until something grows.</summary>
    public static Bhv rising(float x, float y, float width)
    {
        var value = Style.title("+{v}", x, y, 14, Color.hex("A8E06A"));
        value.Outline = new(Ink.Edge);
        value.Depth = 30;
        value.Active = false;
        value.add(new Animator(CounterMotion.rise));
        return value.add(new Bhv { Value = value.format(), Room = width });
    }

    public void play(BigInt amount, Color color)
    {
        if (Node.Parent is not { ActiveInHierarchy: true }) return;
        Value.Label.Color = color;
        play(amount);
    }

    /// <summary>Does nothing while the counter isn't shown.</summary>
    public void play(BigInt amount)
    {
        if (Node.Parent is not { ActiveInHierarchy: true }) return;
        var sum = amount + (pendingSum ?? 0);
        pendingSum = sum;
        // The two write into the same place, so neither knows what stands there.
        if (sum >= firstWhole)
        {
            whole ??= Value.amount("v", "N0");
            whole.invalidate();
            whole.set(sum / BigIntConst.Thousand);
        }
        else
        {
            fine ??= Value.thousandths("v", 3);
            fine.invalidate();
            fine.set(sum.clampToInt64());
        }
        Value.updateUI();
        // The counter on its right grows in the same moment.
        Node.X = (left ??= Node.X) - Math.Max(0, Value.Label.PrintedWidth - Room);
        Node.Active = true;
        ani.play("show");
    }

    void IFrame.frame(float dt)
    {
        if (ani is { StateName: "show", NormalizedTime: >= 1 }) Node.Active = false;
    }

    void ILateFrame.lateFrame(float dt) => pendingSum = null;
}
