using Assets.data.table;
using Assets.game.user.companion;

namespace Assets.game.quest;

/// <summary>Let a companion begin new lives.</summary>
public sealed class CompanionReincarnationQuest(int id, int companionId) : IntTargetQuest(id, ResNames.companionIcon)
{
    /// <summary>Known from the start of the game on.</summary>
    public Companion? Companion { get; private set; }

    protected override int counted => Companion?.getReincarnationCount() ?? 0;

    protected override bool barFromLastTarget => true;

    public override int targetOfStep(int step) => step + 1;

    protected override void subscribe()
    {
        Companion ??= root.companions.findCompanion(companionId);
        if (Companion != null) Companion.traitLevelled += onTraitLevelled;
    }

    protected override void unsubscribe()
    {
        if (Companion != null) Companion.traitLevelled -= onTraitLevelled;
    }

    void onTraitLevelled(Companion companion, CompanionTrait trait) => markDirty();
}
