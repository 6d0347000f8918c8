using Assets.Lib.text;

namespace Assets.S.play.ui.common.notice_icon;

/// <summary>A seal on a button or tab: something can be done behind it. It shows how much, or only that.</summary>
public sealed class Bhv : UiBhv
{
    IntValue? count;
    Cost? price;

    public Label? Label { get; init; }

    /// <summary>Marks what the player has never done before.</summary>
    public Node? First { get; init; }

    /// <summary>Hidden until somebody shows it. The colour says what it costs; <see cref="Cost"/> none costs nothing.</summary>
    public static Bhv badge(Cost? cost, float x, float y)
    {
        var seal = Style.badge(cost, "!", x, y);
        var first = Style.piece("badge" + (cost == null ? "" : "_" + cost), new(0, 0, 20, 21));
        first.add(new Animator(new Clip("show", 1.2f) { Loop = true }.scale([(0, 1), (0.9f, 1.7f, Ease.Out), (1.2f, 1.7f)]).alpha([(0, 0.7f), (0.9f, 0, Ease.Out), (1.2f, 0)])));
        (first.Depth, first.Active) = (1019, false);
        seal.addChild(first);
        seal.Active = false;
        return seal.add(new Bhv { Label = seal.find<Label>(), First = first, price = cost });
    }

    /// <summary>What the counted things cost now; none for a gift among them.</summary>
    public void paidIn(Cost? cost)
    {
        if (cost == price) return;
        price = cost;
        ((Image)Node).paidIn(cost);
    }

    /// <summary>False when the seal has no place for a number, or is shown already.</summary>
    public bool show(int amount)
    {
        if (Label == null) return false;
        (count ??= new(new LabelCore(Label))).set(amount);
        return show();
    }

    /// <summary>Seen only when there is something to count.</summary>
    public void showCount(int amount)
    {
        if (amount > 0) show(amount);
        else hide();
    }
}
