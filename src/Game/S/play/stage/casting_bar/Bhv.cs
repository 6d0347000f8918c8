using Assets.Lib.ui;
using Assets.S.play.stage.fx;

namespace Assets.S.play.stage.casting_bar;

/// <summary>A small gauge of what a unit charges.</summary>
public sealed class Bhv : EntityBhv
{
    static readonly Color yellow = Color.hex("F5B83D");

    public required SimpleScaleProgressBar Gauge { get; init; }

    public float Fill { get => Gauge.Fill; set => Gauge.Fill = value; }

    public float Width
    {
        get => Gauge.Node.LocalScale.X;
        set
        {
            Gauge.Size = MathF.Min(value, BarParts.widest);
            Gauge.updateUI();
        }
    }

    public Color GaugeColor { set => ((StageSprite)Gauge.Node).Color = value; }

    public static Node build()
    {
        var gauge = BarParts.gauge("Gauge", yellow, 1);
        return new()
        {
            Children = [new("Con") { Children = [gauge] }],
            Components = [new Bhv { Gauge = gauge.get<SimpleScaleProgressBar>()! }],
        };
    }

    public void recycle() => GaugeColor = yellow;
}
