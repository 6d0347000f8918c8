using Assets.S.play.stage.fx;

namespace Assets.S.play.stage.shield_bar;

/// <summary>The number of shield points.</summary>
public sealed class Bhv : EntityBhv
{
    public required Node Shield { get; init; }
    public required NumberText ShieldValue { get; init; }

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
        var shield = BarParts.counter("Shield", "icons/shield", out var value);
        return new()
        {
            Children = [new("Con") { Children = [shield] }],
            Components = [new Bhv { Shield = shield, ShieldValue = value }],
        };
    }
}
