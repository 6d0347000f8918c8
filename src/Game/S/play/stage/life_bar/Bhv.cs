using Assets.Lib.ui;
using Assets.S.play.stage.fx;

namespace Assets.S.play.stage.life_bar;

/// <summary>A gauge of life with a pale one behind it, which shows for a moment what a hit has taken.</summary>
public sealed class Bhv : EntityBhv
{
    /// <summary>Parts of the bar by which the pale gauge shrinks in a second.</summary>
    const float drainSpeed = 1;

    static readonly Color plain = Color.hex("E8503A");

    /// <summary>All of it, which may lie above its place.</summary>
    public required Node Con { get; init; }

    public required Node Back { get; init; }
    public required SimpleScaleProgressBar Gauge { get; init; }
    public required SimpleScaleProgressBar Damaged { get; init; }
    public required Node Shield { get; init; }
    public required NumberText ShieldValue { get; init; }
    public required StageSprite[] SymbolIcons { get; init; }

    public float Width
    {
        get => Back.LocalScale.X;
        set
        {
            var width = MathF.Min(value, BarParts.widest);
            Back.LocalScale = Back.LocalScale with { X = width };
            Gauge.Size = Damaged.Size = width - 4;
            Damaged.updateUI();
            Gauge.updateUI();
            Shield.X = -width * 0.5f - 22;
            for (var i = 0; i < SymbolIcons.Length; i++) SymbolIcons[i].X = width * 0.5f + 20 + 30 * i;
        }
    }

    public float Fill { get => Gauge.Fill; set => Gauge.Fill = value; }

    public Color GaugeColor { set => ((StageSprite)Gauge.Node).Color = value; }

    public long valueShield
    {
        set
        {
            Shield.Active = value > 0;
            if (value > 0) ShieldValue.set(value);
        }
    }

    public static Node build()
    {
        StageSprite back, damaged, gauge;
        Node con;
        StageSprite[] symbols = [symbol(), symbol()];
        var shield = BarParts.counter("Shield", "icons/shield", out var shieldValue);
        return new()
        {
            Children =
            [
                con = new("Con")
                {
                    Children =
                    [
                        back = BarParts.back(),
                        damaged = BarParts.gauge("Damaged", Color.hex("FFF6E3"), 1),
                        gauge = BarParts.gauge("Gauge", plain, 2),
                        shield, .. symbols,
                    ],
                },
            ],
            Components =
            [
                new Bhv
                {
                    Con = con,
                    Back = back,
                    Gauge = gauge.get<SimpleScaleProgressBar>()!,
                    Damaged = damaged.get<SimpleScaleProgressBar>()!,
                    Shield = shield,
                    ShieldValue = shieldValue,
                    SymbolIcons = symbols,
                },
            ],
        };
    }

    public void recycle()
    {
        Con.Y = 0;
        GaugeColor = plain;
        foreach (var icon in SymbolIcons) icon.Active = false;
    }

    /// <param name="index">From the bar outwards.</param>
    /// <param name="size">Length of the longer side.</param>
    public void setSymbol(int index, Sprite? picture, float size)
    {
        var icon = SymbolIcons[index];
        icon.Sprite = picture;
        icon.LocalScale = new(BarParts.fit(picture, size));
        icon.Active = true;
    }

    public void drain(float dt) => Damaged.Fill = Gauge.Fill >= Damaged.Fill ? Gauge.Fill : Damaged.Fill - dt * drainSpeed;

    static StageSprite symbol() => new() { Name = "Symbol", Layer = SortingLayer.StageFx, Order = 3, Active = false };
}
