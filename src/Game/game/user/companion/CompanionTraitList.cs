namespace Assets.game.user.companion;

/// <summary>The traits of one companion.</summary>
public sealed class CompanionTraitList : GameSection
{
    readonly List<CompanionTrait> traits = [];

    public Companion getCompanion() => (Companion)parent!;

    public IReadOnlyList<CompanionTrait> getTraits() => traits;

    /// <summary>
    /// Gives the companion a trait, while the player's data is being built. One without a row is left out, and one that
    /// he has already.
    /// </summary>
    public CompanionTraitList register(CompanionTrait trait)
    {
        if (!isNew || hasChild(trait.id)) return this;
        if (trait.info.row == null) addLegacyKey(trait.id);
        else if (own(trait.id, trait).isOpen) traits.Add(trait);
        return this;
    }

    public CompanionTrait? find(int id) => traits.find(id, static (trait, id) => trait.id == id);

    public bool contains(CompanionTrait trait) => traits.Contains(trait);

    public bool isAllMax => traits.TrueForAll(trait => trait.isMaxLevel);

    public int countUpgradable()
    {
        var count = 0;
        foreach (var trait in traits)
            if (trait.canLevelUp) count++;
        return count;
    }

    public void notifyAll()
    {
        foreach (var trait in traits) trait.notifyTraitChanged();
    }
}
