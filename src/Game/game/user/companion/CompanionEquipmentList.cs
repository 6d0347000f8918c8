namespace Assets.game.user.companion;

/// <summary>What one companion wears or could wear.</summary>
public sealed class CompanionEquipmentList : GameSection
{
    readonly List<CompanionEquipment> pieces = [];

    public CompanionEquipmentList()
    {
        var first = new CompanionEquipment501();
        registerEquipment(first);
        if (first.info.row != null) hourglass = first;
    }

    public event Action<CompanionEquipment>? equipmentChanged;

    /// <summary>Every companion has it first. None without a row.</summary>
    public CompanionEquipment501? hourglass { get; }

    public Companion getCompanion() => (Companion)parent!;

    public IReadOnlyList<CompanionEquipment> getEquipment() => pieces;

    /// <summary>As <see cref="CompanionTraitList.register"/>.</summary>
    public CompanionEquipmentList registerEquipment(CompanionEquipment piece)
    {
        if (!isNew || hasChild(piece.id)) return this;
        if (piece.info.row == null) addLegacyKey(piece.id);
        else pieces.Add(own(piece.id, piece));
        return this;
    }

    public CompanionEquipment? findEquipmentById(int id) => pieces.find(id, static (piece, id) => piece.id == id);

    public int countBuyable()
    {
        var count = 0;
        foreach (var piece in pieces)
            if (piece.canBuyNow) count++;
        return count;
    }

    public void refreshEquipment()
    {
        foreach (var piece in pieces) piece.notifyChanged();
    }

    internal void raiseEquipmentChanged(CompanionEquipment piece) => equipmentChanged?.Invoke(piece);
}
