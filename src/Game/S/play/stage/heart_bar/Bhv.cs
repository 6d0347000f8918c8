using Assets.S.play.stage.fx;

namespace Assets.S.play.stage.heart_bar;

/// <summary>Life as a number, beside the shield points when there are any.</summary>
public sealed class Bhv : EntityBhv
{
    /// <summary>How far each of the two stands from the middle.</summary>
    const float apart = 25;

    public required Node Heart { get; init; }
    public required NumberText HeartValue { get; init; }
    public required Node Shield { get; init; }
    public required NumberText ShieldValue { get; init; }

    public BigInt valueHeart { set => HeartValue.set(value); }

    public long valueShield
    {
        set
        {
            Shield.Active = value > 0;
            if (value > 0) ShieldValue.set(value);
            Heart.X = value > 0 ? -apart : 0;
            Shield.X = apart;
        }
    }

    public static Node build()
    {
        var heart = BarParts.counter("Heart", "icons/heart", out var life);
        var shield = BarParts.counter("Shield", "icons/shield", out var points);
        return new()
        {
            Children = [new("Con") { Children = [heart, shield] }],
            Components = [new Bhv { Heart = heart, HeartValue = life, Shield = shield, ShieldValue = points }],
        };
    }
}
