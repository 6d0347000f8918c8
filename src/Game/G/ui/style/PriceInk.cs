using Assets.game.user;
using Assets.Lib.text;

namespace Assets.G.ui.style;

/// <summary>The one place that compares prices with the purse: it writes a price in red while the player has less.</summary>
/// <param name="enough">The price's colour while it can be paid.</param>
sealed class PriceInk(Cost cost, Color enough) : Component, IValueReader, IAwake, IFrame
{
    static readonly Clip rest = new("rest", 1);

    FormatValue? price;

    public override Phase Phase => Phase.Widget;

    public bool IsShort { get; private set; }

    public void read(FormatValue value) => price = value;

    void IAwake.awake() => Node.add(new Animator(rest, Motion.shake));

    public void frame(float dt)
    {
        IsShort = isShort();
        ((Label)Node).Color = IsShort ? Ink.Short : enough;
    }

    /// <summary>Shakes a price that can't be paid.</summary>
    public void refuse()
    {
        if (IsShort && Node.ActiveInHierarchy) get<Animator>()!.play("shake");
    }

    bool isShort()
    {
        if (UserDataHolder.current?.wallet is not { } purse) return false;
        var owned = cost switch { Cost.gold => purse.getGold(), Cost.gem => purse.getGems(), _ => purse.getSouls() };
        return owned < price switch { FormatValue<BigInt> p => p.value, FormatValue<long> p => p.value, FormatValue<int> p => p.value, _ => 0 };
    }
}
