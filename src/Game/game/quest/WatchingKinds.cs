using Assets.data.table;
using Assets.game.arrow;
using Assets.game.hero;

namespace Assets.game.quest;

// Quests that look at a number kept elsewhere. They listen only to know when it has changed.

/// <summary>Reach a stage.</summary>
public sealed class StageProgressQuest(int id) : LongTargetQuest(id, ResNames.stageQuestIcon)
{
    protected override long counted => root.stage.stageProgress.bestStage;

    protected override bool barFromLastTarget => true;

    public override long targetOfStep(int step) => step < 0 ? 0 : 10L * step + 10;

    protected override void subscribe() => root.stage.stageProgress.bestStageChanged += onChanged;

    protected override void unsubscribe() => root.stage.stageProgress.bestStageChanged -= onChanged;

    void onChanged(long stage) => markDirty();
}

/// <summary>Begin new lives.</summary>
public sealed class ReincarnationCountQuest(int id) : LongTargetQuest(id, ResNames.reincarnationQuestIcon)
{
    protected override long counted => root.reincarnation.reincarnationCount;

    protected override bool barFromLastTarget => true;

    public override long targetOfStep(int step) => step < 0 ? 0 : 5L * step + 5;

    protected override void subscribe() => root.reincarnation.eventReincarnated += markDirty;

    protected override void unsubscribe() => root.reincarnation.eventReincarnated -= markDirty;
}

/// <summary>Fill the town.</summary>
public sealed class PopulationQuest(int id) : BigTargetQuest(id, ResNames.townQuestIcon)
{
    protected override BigInt counted => root.town.population;

    public override BigInt targetOfStep(int step) => 15L * Math.Max(0, step) + 100;

    protected override void subscribe() => root.town.eventPopulationChanged += markDirty;

    protected override void unsubscribe() => root.town.eventPopulationChanged -= markDirty;
}

/// <summary>Raise the town's influence.</summary>
public sealed class TownInfluenceQuest(int id) : LongTargetQuest(id, ResNames.townQuestIcon)
{
    protected override long counted => root.town.influence;

    public override long targetOfStep(int step) => Math.Max(-1, step) + 2L;

    protected override string formatCounted(long value) => value.ToString();

    protected override void subscribe() => root.town.eventInfluenceChanged += markDirty;

    protected override void unsubscribe() => root.town.eventInfluenceChanged -= markDirty;
}

/// <summary>Evolve the bow. It has a step for each grade.</summary>
public sealed class BowEvolveQuest(int id) : IntTargetQuest(id, ResNames.bowQuestIcon)
{
    public override int stepCount => root.hero.bow.getMaxEvolveLevel();

    protected override int counted => root.hero.bow.getEvolveLevel();

    protected override bool barFromLastTarget => true;

    public override int targetOfStep(int step) => step + 1;

    protected override string formatCounted(int value) => value.ToString();

    protected override void subscribe() => root.hero.bow.evolved += onEvolved;

    protected override void unsubscribe() => root.hero.bow.evolved -= onEvolved;

    void onEvolved(BowSection bow, BigInt gain) => markDirty();
}

/// <summary>Have levels of enchantments.</summary>
public sealed class ArrowEnchantQuest(int id) : IntTargetQuest(id, ResNames.enchantQuestIcon)
{
    protected override int counted => root.hero.arrows.enchanting.totalEnchantLevel();

    protected override bool barFromLastTarget => true;

    public override int targetOfStep(int step) => step + 1;

    protected override string formatCounted(int value) => value.ToString();

    protected override void subscribe() => root.hero.arrows.enchanting.enchantCompleted += onCompleted;

    protected override void unsubscribe() => root.hero.arrows.enchanting.enchantCompleted -= onCompleted;

    void onCompleted(EnchantSlot slot) => markDirty();
}

/// <summary>Have legendary levels of arrows.</summary>
public sealed class ArrowLegendaryQuest(int id) : LongTargetQuest(id, ResNames.arrowQuestIcon)
{
    protected override long counted => root.hero.arrows.totalLegendaryLevels();

    protected override bool barFromLastTarget => true;

    public override long targetOfStep(int step) => step < 0 ? 0 : 100L * step + 100;

    protected override void subscribe() => root.hero.arrows.legendaryLevelGained += onLevelGained;

    protected override void unsubscribe() => root.hero.arrows.legendaryLevelGained -= onLevelGained;

    void onLevelGained(ArrowSection arrow, long levels) => markDirty();
}
