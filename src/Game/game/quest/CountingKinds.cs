using Assets.data.table;
using Assets.game.archery;
using Assets.game.arrow;
using Assets.game.hero;

namespace Assets.game.quest;

/// <summary>Gain levels of archery.</summary>
public sealed class ArcheryLevelQuest(int id) : IntCountingQuest(id, null)
{
    public override int targetOfStep(int step) => step < 0 ? 0 : 10 * step + 10;

    protected override void subscribe() => root.hero.archery.skillLevelGained += onLevelGained;

    protected override void unsubscribe() => root.hero.archery.skillLevelGained -= onLevelGained;

    void onLevelGained(ArcherySkill skill, long levels) => addProgress(levels);
}

/// <summary>Burst monsters' energy balls with the energy wave.</summary>
public sealed class EnergyBallHitQuest(int id) : IntCountingQuest(id, ResNames.energyBallQuestIcon)
{
    public override int targetOfStep(int step) => step + 1;

    public void countHit() => addProgress(1);
}

/// <summary>Improve the bow.</summary>
public sealed class BowImproveQuest(int id) : IntCountingQuest(id, ResNames.bowQuestIcon)
{
    public override int targetOfStep(int step) => step < 0 ? 0 : 25 * step + 100;

    protected override void subscribe() => root.hero.bow.improved += onImproved;

    protected override void unsubscribe() => root.hero.bow.improved -= onImproved;

    void onImproved(BowSection bow) => addProgress(1);
}

/// <summary>Gain levels of arrows.</summary>
public sealed class ArrowLevelUpQuest(int id) : IntCountingQuest(id, ResNames.arrowQuestIcon)
{
    public override int targetOfStep(int step) => step < 0 ? 0 : step == 0 ? 100 : 500 * step;

    protected override void subscribe() => root.hero.arrows.levelGained += onLevelGained;

    protected override void unsubscribe() => root.hero.arrows.levelGained -= onLevelGained;

    void onLevelGained(ArrowSection arrow, long levels) => addProgress(levels);
}

/// <summary>Kill monsters.</summary>
public sealed class MonsterKillQuest(int id) : LongCountingQuest(id, ResNames.killQuestIcon)
{
    public override long targetOfStep(int step) => step < 0 ? 0 : step == 0 ? 100 : 500L * step;
}

/// <summary>Kill bosses.</summary>
public sealed class BossKillQuest(int id) : LongCountingQuest(id, ResNames.killQuestIcon)
{
    public override long targetOfStep(int step) => step < 0 ? 0 : step == 0 ? 10 : 50L * step;
}

/// <summary>Kill the special monster of the gold mine.</summary>
public sealed class SpecialMonsterQuest(int id) : LongCountingQuest(id, ResNames.dungeonIcon)
{
    public override long targetOfStep(int step) => step < 0 ? 0 : 3L * step + 3;
}

/// <summary>Earn gold.</summary>
public sealed class GoldEarnedQuest(int id) : BigCountingQuest(id, null)
{
    static readonly int[] firstTargets = [1000, 5000, 10_000, 50_000, 100_000, 500_000];

    public override BigInt targetOfStep(int step) =>
        step < 0 ? 0 : step < firstTargets.Length ? firstTargets[step] : (step - 4) * 500_000L;

    protected override void subscribe() => root.wallet.goldGained += addProgress;

    protected override void unsubscribe() => root.wallet.goldGained -= addProgress;
}

/// <summary>Earn souls.</summary>
public sealed class SoulGainQuest(int id) : BigCountingQuest(id, null)
{
    static readonly int[] firstTargets = [100, 500, 1000, 5000, 10_000, 50_000];

    public override BigInt targetOfStep(int step) =>
        step < 0 ? 0 : step < firstTargets.Length ? firstTargets[step] : (step - 4) * 50_000L;

    protected override void subscribe() => root.wallet.soulsGained += addProgress;

    protected override void unsubscribe() => root.wallet.soulsGained -= addProgress;
}
