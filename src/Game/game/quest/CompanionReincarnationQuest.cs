using Assets.data.table;
using Assets.game.user.companion;

namespace Assets.game.quest;

/// <summary>Let a companion begin new lives.</summary>
public sealed class CompanionReincarnationQuest(int id, int companionId) : IntTargetQuest(id, ResNames.companionIcon)
{
    Companion? companion;

    protected override int counted => companion?.getReincarnationCount() ?? 0;

    protected override bool barFromLastTarget => true;

    public override int targetOfStep(int step) => step + 1;

    protected override void subscribe()
    {
        companion ??= root.companions.findCompanion(companionId);
        if (companion != null) companion.traitLevelled += onTraitLevelled;
    }

    protected override void unsubscribe()
    {
        if (companion != null) companion.traitLevelled -= onTraitLevelled;
    }

    void onTraitLevelled(Companion companion, CompanionTrait trait) => markDirty();
}
