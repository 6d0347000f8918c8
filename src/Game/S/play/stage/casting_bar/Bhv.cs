using Assets.Lib.ui;
using Assets.S.play.stage.fx;

namespace Assets.S.play.stage.casting_bar;

/// <summary>A small gauge of what a unit charges.</summary>
public sealed class Bhv : EntityBhv
{
    static readonly Color yellow = Color.hex("F5B83D");

    public required Node Back { get; init; }
    public required SimpleScaleProgressBar Gauge { get; init; }

    /// <summary>Without anything in it the bar is unseen.</summary>
    public float Fill
    {
        get => Gauge.Fill;
        set
        {
            Gauge.Fill = value;
            Back.Parent!.Active = value > 0;
        }
    }

    public float Width
    {
        get => Gauge.Node.LocalScale.X;
        set
        {
            Gauge.Size = MathF.Min(value, BarParts.widest);
            Gauge.updateUI();
            Back.LocalScale = Back.LocalScale with { X = Gauge.Size + 4 };
        }
    }

    public Color GaugeColor { set => ((StageSprite)Gauge.Node).Color = value; }

    public static Node build()
    {
        var back = BarParts.back();
        var gauge = BarParts.gauge("Gauge", yellow, 1);
        // It lies at the unit's feet: who stands before him hides it.
        foreach (var part in (ReadOnlySpan<StageSprite>)[back, gauge]) (part.Layer, part.Order) = (SortingLayer.StageUnit, 0);
        return new()
        {
            Children = [new("Con") { LocalPosition = new(0, 0, -1), Children = [back, gauge] }],
            Components = [new Bhv { Back = back, Gauge = gauge.get<SimpleScaleProgressBar>()! }],
        };
    }

    public void recycle() => GaugeColor = yellow;
}
